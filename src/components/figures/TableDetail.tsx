import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { numbered } from '@/components/list/usePages';
import { ScrolledTable, useTable } from '@/components/table';
import { WordButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, radius, space } from '@/components/ui/theme';
import { windowWidth } from '@/platform/windowWidth';
import { downloadTable } from '@/services/files';
import { usePageParams } from '@/services/navigation';
import { miniColumns, type MiniTableConfig } from './MiniTable';

const none: never[] = [];

/** All rows of a ranking, to read and to take along as a workbook. */
export default function TableDetail() {
  const params = usePageParams<MiniTableConfig>();
  // An address can't hold them, whatever it says.
  const columns = Array.isArray(params.columns) ? params.columns : none;
  const rows = Array.isArray(params.rows) ? params.rows : none;
  const { fileName = '表格' } = params;
  const table = useTable(
    useMemo(() => miniColumns({ columns, rows }, windowWidth - 2 * edge.card), [columns, rows]),
    useMemo(() => numbered(rows), [rows]),
    { containerItemHeight: 42 },
  );
  const save = () =>
    downloadTable({
      tableData: [...rows],
      header: columns.map(({ name }) => name),
      bodyKeys: columns.map(({ key }) => key),
      fileName,
    });
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text kind="blockTitle" role="heading">
          全部排名
        </Text>
        {rows.length > 0 && <WordButton title="下载表格" onPress={save} />}
      </View>
      <ScrolledTable table={table} isEmpty />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    margin: edge.card,
    borderRadius: radius.lg,
    overflow: 'hidden',
    backgroundColor: AppColor.ColorW,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingLeft: edge.inside,
    paddingRight: edge.inside - space.sm,
  },
});
