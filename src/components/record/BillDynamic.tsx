import { StyleSheet, View } from 'react-native';
import { Text } from '../ui/Text';
import { AppColor, edge, space } from '../ui/theme';

/** Samples: the server has no such entries yet, and no document type shows the tab. */
const entries = [
  { title: '示例：审核通过', date: '2024-01-03', content: '审核人：示例用户\n备注：这里显示单据的动态' },
  { title: '示例：提交审核', date: '2024-01-02', content: '提交人：示例用户' },
];

/** What has happened around a document. */
export const BillDynamic = () => (
  <View style={styles.page}>
    {entries.map(({ title, date, content }, index) => (
      <View key={index} style={styles.entry}>
        <View style={styles.marker}>
          <View style={styles.dot} />
          {index < entries.length - 1 && <View style={styles.line} />}
        </View>
        <View style={styles.texts}>
          <View style={styles.head}>
            <Text style={styles.title}>{title}</Text>
            <Text kind="note">{date}</Text>
          </View>
          <Text>{content}</Text>
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { padding: edge.inside, backgroundColor: AppColor.ColorW },
  entry: { flexDirection: 'row', gap: space.sm },
  marker: { alignItems: 'center', width: 8 },
  dot: { width: 8, height: 8, marginTop: 6, borderRadius: 4, backgroundColor: AppColor.colorRed },
  line: { flex: 1, width: 1, marginBottom: -6, backgroundColor: AppColor.LightGrey },
  texts: { flex: 1, gap: space.xs, paddingBottom: space.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  title: { color: '#e08527' },
});
