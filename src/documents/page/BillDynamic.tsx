import { StyleSheet, View } from 'react-native';
import { AppColor, edge } from '@/components/ui/theme';
import { Timeline } from '@/components/record/Timeline';

/** Samples: the server has no such entries yet, and no document type shows the tab. */
const entries = [
  { title: '示例：审核通过', date: '2024-01-03', content: '审核人：示例用户\n备注：这里显示单据的动态' },
  { title: '示例：提交审核', date: '2024-01-02', content: '提交人：示例用户' },
];

/** What has happened around a document. */
export const BillDynamic = () => (
  <View style={styles.page}>
    <Timeline entries={entries} color={AppColor.colorRed} titleColor="#e08527" />
  </View>
);

const styles = StyleSheet.create({
  page: { padding: edge.inside, backgroundColor: AppColor.ColorW },
});
