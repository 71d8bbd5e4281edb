import { memo } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '../ui/Text';
import { AppColor, edge, finger, fontSizeMap, keepsSwipes, radius, space } from '../ui/theme';

interface BillFormTabProps {
  tabs: readonly { name: string; count?: number }[];
  /** Position of the selected tab. */
  inFront: number;
  onSelect: (position: number) => void;
}

/** The tabs of a record's page. */
export function BillFormTab({ tabs, inFront, onSelect }: BillFormTabProps) {
  return (
    <View style={styles.bar}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} role="tablist" style={styles.tabs}>
        {tabs.map(({ name, count = 0 }, index) => (
          <Tab key={name} {...{ name, count, index, onSelect }} selected={index === inFront} />
        ))}
      </ScrollView>
    </View>
  );
}

interface TabProps extends Pick<BillFormTabProps, 'onSelect'> {
  name: string;
  count: number;
  index: number;
  selected: boolean;
}

const Tab = memo(function Tab({ name, count, index, selected, onSelect }: TabProps) {
  return (
    <Pressable role="tab" aria-selected={selected} onPress={() => onSelect(index)} style={styles.tab}>
      <View style={styles.title}>
        <Text tone={selected ? 'blue' : 'plain'} style={styles.name}>
          {name}
        </Text>
        {count > 0 && <Text style={styles.count}>{count > 98 ? '99+' : count}</Text>}
      </View>
      <View style={[styles.mark, selected && styles.selectedMark]} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  bar: { zIndex: 1, height: 36, backgroundColor: AppColor.ColorW },
  // A finger needs more than the bar shows: the tabs reach over its edges.
  tabs: {
    ...keepsSwipes,
    position: 'absolute',
    top: (36 - finger) / 2,
    right: 0,
    left: 0,
    height: finger,
    // The name of the first tab begins where the texts above it do.
    paddingHorizontal: edge.text - 11,
  },
  tab: {
    alignItems: 'center',
    justifyContent: 'flex-end',
    minWidth: 50,
    height: finger,
    paddingHorizontal: space.xs,
    paddingBottom: (finger - 36) / 2,
  },
  title: { flexDirection: 'row', alignItems: 'flex-start', gap: 2, marginBottom: 4 },
  name: { fontWeight: 'bold' },
  count: { fontSize: fontSizeMap['2xs'], fontWeight: 'bold', color: AppColor.colorRed },
  mark: { width: 15, height: 4, borderRadius: radius.pill },
  selectedMark: { backgroundColor: AppColor.MianColor },
});
