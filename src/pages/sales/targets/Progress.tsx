import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text';
import { AppColor, ink, radius, space } from '@/components/ui/theme';

/** A bar from 0 to 1, and its percentage. */
export function Progress({ value, tone = 'blue' }: { value: number; tone?: 'blue' | 'white' }) {
  const percent = `${Math.round(value * 100)}%`;
  return (
    <View style={styles.row}>
      <View
        role="progressbar"
        aria-label="完成进度"
        aria-valuenow={Math.round(value * 100)}
        style={styles.bar}
      >
        <View style={[styles.part, { width: percent, backgroundColor: ink[tone] }]} />
      </View>
      <Text kind="note" tone={tone}>
        {percent}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  bar: {
    flex: 1,
    height: 6,
    borderRadius: radius.pill,
    overflow: 'hidden',
    backgroundColor: AppColor.LightGrey,
  },
  part: { height: '100%', borderRadius: radius.pill },
});
