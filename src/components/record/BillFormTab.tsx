import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '../ui/Text';
import { AppColor, fontSizeMap, radius, space } from '../ui/theme';

interface BillFormTabProps {
  tabs: readonly { name: string; count?: number }[];
  /** Position of the selected tab. */
  inFront: number;
  onSelect: (position: number) => void;
}

/** The tabs of a record's page. */
export function BillFormTab({ tabs, inFront, onSelect }: BillFormTabProps) {
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.bar} role="tablist">
      {tabs.map(({ name, count = 0 }, index) => {
        const selected = index === inFront;
        return (
          <Pressable
            key={name}
            role="tab"
            aria-selected={selected}
            onPress={() => onSelect(index)}
            style={styles.tab}
          >
            <View style={styles.title}>
              <Text style={[styles.name, selected && styles.selected]}>{name}</Text>
              {count > 0 && <Text style={styles.count}>{count}</Text>}
            </View>
            <View style={[styles.mark, selected && styles.selectedMark]} />
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, paddingHorizontal: space.sm, backgroundColor: AppColor.ColorW },
  tab: {
    alignItems: 'center',
    justifyContent: 'flex-end',
    minWidth: 50,
    height: 36,
    paddingHorizontal: space.xs,
  },
  title: { flexDirection: 'row', alignItems: 'flex-start', gap: 2, marginBottom: 4 },
  name: { fontSize: fontSizeMap.sm, fontWeight: 'bold' },
  selected: { color: AppColor.MianColor },
  count: { fontSize: fontSizeMap['2xs'], fontWeight: 'bold', color: AppColor.colorRed },
  mark: { width: 15, height: 4, borderRadius: radius.pill },
  selectedMark: { backgroundColor: AppColor.MianColor },
});
