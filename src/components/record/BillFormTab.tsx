import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '../ui/Text';
import { AppColor, fontSizeMap, radius, space } from '../ui/theme';

interface BillFormTabProps {
  data: readonly { name: string; count: number }[];
  /** Position of the selected tab, as text. */
  SelectType: string;
  setSelectType: (position: string) => void;
}

export function BillFormTab({ data, SelectType, setSelectType }: BillFormTabProps) {
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.bar} role="tablist">
      {data.map(({ name, count }, index) => {
        const selected = SelectType === String(index);
        return (
          <Pressable
            key={name}
            role="tab"
            aria-selected={selected}
            onPress={() => setSelectType(String(index))}
            style={[styles.tab, name === '审核人相关' && styles.wide]}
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
  tab: { alignItems: 'center', justifyContent: 'flex-end', minWidth: 50, height: 36 },
  wide: { minWidth: 70 },
  title: { flexDirection: 'row', alignItems: 'flex-start', gap: 2, marginBottom: 4 },
  name: { fontSize: fontSizeMap.sm, fontWeight: 'bold' },
  selected: { color: AppColor.MianColor },
  count: { fontSize: fontSizeMap['2xs'], fontWeight: 'bold', color: AppColor.colorRed },
  mark: { width: 15, height: 4, borderRadius: radius.pill },
  selectedMark: { backgroundColor: AppColor.MianColor },
});
