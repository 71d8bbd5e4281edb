import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useNewest } from '@/components/useNewest';
import { $ShowToast } from '@/services/events';
import { loadRegions, type RegionsIn } from '@/services/regions';
import { BottomSheet } from '../BottomSheet';
import { ChoiceList } from '../ChoiceList';
import { Text } from '../Text';
import { AppColor, finger, space } from '../theme';
import { Waiting } from '../Waiting';

interface RegionsProps {
  /** Names to begin with, from the province down. */
  address?: readonly string[];
  /** Gets the names of the province, the city and the district. */
  onChoose: (names: string[]) => void;
  onClose: () => void;
}

const levels = ['省份', '城市', '区县'];

/** Lets a province, then a city in it, then a district be chosen. */
export function PickerViewAddress(props: RegionsProps) {
  const { height } = useWindowDimensions();
  return (
    <BottomSheet height={height * 0.6} drag="anywhere" onClose={props.onClose}>
      <Regions {...props} />
    </BottomSheet>
  );
}

function Regions({ address = [], onChoose, onClose }: RegionsProps) {
  const [regionsIn, setRegionsIn] = useState<RegionsIn>();
  const [names, setNames] = useState<string[]>([]);
  const [level, setLevel] = useState(0);
  const newest = useNewest();
  useEffect(() => {
    void newest(
      loadRegions,
      (loaded) => {
        // An address that was typed may name places that the list doesn't know.
        const known = address.filter((name, depth) => loaded(address.slice(0, depth)).includes(name));
        setRegionsIn(() => loaded);
        setNames(known);
        setLevel(Math.min(known.length, levels.length - 1));
      },
      () => {
        onClose();
        $ShowToast({ type: 'error', text: '地区加载失败，请重试' });
      },
    );
    // The names that the picker opened with.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [newest]);

  const above = names.slice(0, level);
  const choose = (name: string) => {
    const chosen = [...above, name];
    if (chosen.length === levels.length) {
      onClose();
      return onChoose(chosen);
    }
    setNames(chosen);
    setLevel(chosen.length);
  };
  if (!regionsIn) return <Waiting />;
  const options = regionsIn(above);
  return (
    <>
      <View role="tablist" style={styles.tabs}>
        {levels.slice(0, names.length + 1).map((title, depth) => (
          <Pressable
            key={title}
            role="tab"
            aria-selected={depth === level}
            onPress={() => setLevel(depth)}
            style={[styles.tab, depth === level && styles.selected]}
          >
            <Text
              kind="title"
              numberOfLines={1}
              strong={!!names[depth]}
              tone={names[depth] ? 'plain' : 'blue'}
            >
              {names[depth] ?? `请选择${title}`}
            </Text>
          </Pressable>
        ))}
      </View>
      <ChoiceList
        key={above.join()}
        label={levels[level]}
        options={options}
        chosen={names[level]}
        onChoose={(position) => choose(options[position])}
      />
    </>
  );
}

const styles = StyleSheet.create({
  tabs: {
    flexDirection: 'row',
    gap: space.lg,
    paddingHorizontal: space.lg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColor.borderColor,
  },
  tab: {
    flexShrink: 1,
    justifyContent: 'center',
    minHeight: finger,
    borderBottomWidth: 2,
    borderBottomColor: AppColor.TP,
  },
  selected: { borderBottomColor: AppColor.MianColor },
});
