import { StyleSheet, View } from 'react-native';
import { Text } from '../ui/Text';
import { AppColor, space } from '../ui/theme';

/** In place of a list's rows: blank until the list has been judged empty. */
export function BillSkeleton({ judgeEmptyData = false }: { judgeEmptyData?: boolean }) {
  return <View style={styles.area}>{judgeEmptyData && <Text style={styles.text}>暂无数据</Text>}</View>;
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 200 },
  text: { marginTop: space.sm, color: AppColor.ColorGrey },
});
