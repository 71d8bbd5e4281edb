/*
 * Lets the user tick options in a bottom sheet and hands them back as one text. The sheet shows a
 * waiting sign until there are options, and only then mounts Ticks, which keeps its own list of
 * ticked values. That list starts from the given value and reaches the caller on confirmation
 * alone, so closing the sheet in any other way drops the changes.
 */
import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { BottomSheet, useSheetScroll } from '@/components/ui/BottomSheet';
import { Btn } from '@/components/ui/Btn';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { Waiting } from '@/components/ui/Waiting';
import type { Option } from '@/services/options';

interface MultiPickerProps {
  /** Absent as long as they are on their way. */
  options?: Option[];
  /** The values that are ticked, joined by ",". */
  value: string;
  onChange: (value: string) => void;
  onClose: () => void;
}

/**
 * Splits at "," if there is one and at "、" otherwise: "3,8" and "3、8" both give 3 and 8. The empty
 * text needs its own case, as splitting it would give one empty value that counts as ticked.
 */
const partsOf = (text: string) => (text === '' ? [] : text.split(text.includes(',') ? ',' : '、'));

/** Ticks several options. They count once they are confirmed, in the order in which they were ticked. */
export function FilterMultiPickerSheet({ options, ...props }: MultiPickerProps) {
  return (
    <BottomSheet height={370} drag="anywhere" onClose={props.onClose}>
      {options ? <Ticks options={options} {...props} /> : <Waiting />}
    </BottomSheet>
  );
}

function Ticks({ options, value, onChange, onClose }: MultiPickerProps & { options: Option[] }) {
  // Read once, when the options are first shown; a later change of value doesn't touch the ticks.
  const [ticked, setTicked] = useState(() => partsOf(value));
  const scroll = useSheetScroll();
  // A new tick goes to the end: with 3 and 8 ticked, tapping 3 twice leaves 8, 3. A new array is
  // made each time, which is also how the list notices through extraData that its rows must be
  // redrawn.
  const toggle = (option: string) =>
    setTicked(ticked.includes(option) ? ticked.filter((other) => other !== option) : [...ticked, option]);
  const confirm = () => {
    // Joined with "," whichever separator the value came with. Ticked values that are not among
    // the options are passed on too, and no ticks give the empty text.
    onChange(ticked.join(','));
    onClose();
  };
  return (
    <>
      <FlatList
        data={options}
        extraData={ticked}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => {
          // Compared by value and not by label, so options that read the same can be ticked
          // separately if their values differ.
          const isTicked = ticked.includes(item.value);
          return (
            <Pressable
              role="checkbox"
              aria-checked={isTicked}
              onPress={() => toggle(item.value)}
              style={styles.row}
            >
              <View style={[styles.mark, isTicked && styles.marked]}>
                {isTicked && <Icon name="ion/checkmark" size={14} color="#fff" />}
              </View>
              <Text numberOfLines={1} style={[styles.label, isTicked && styles.ticked]}>
                {item.label}
              </Text>
            </Pressable>
          );
        }}
        {...scroll}
      />
      <Btn title="确认" onPress={confirm} btnStyle={styles.confirm} />
    </>
  );
}

const blue = '#3b82f6';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10, paddingHorizontal: 20 },
  mark: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#999',
    borderRadius: 11,
  },
  marked: { borderColor: blue, backgroundColor: blue },
  label: { flex: 1, fontSize: 16, color: '#333' },
  ticked: { color: blue },
  confirm: { marginHorizontal: 16, marginBottom: 12 },
});
