/*
 * Shows a paged table of shipped stock inside a list that can be filtered by date and warehouse.
 * The criteria chosen in the drawer reach the inner component as params, which go into the request
 * for each page. The column titles serve twice: they lay out the table on the screen and set the
 * header and field order of the downloaded one.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Criteria } from '@/components/list/criteria';
import { FilteredList } from '@/components/list/FilteredList';
import type { Drawer } from '@/components/list/filters/types';
import { getParams } from '@/components/list/listRequest';
import { numbered, usePages } from '@/components/list/usePages';
import { createTableColumn, ownColumns, PagedTable, rightCells } from '@/components/table';
import { WordButton } from '@/components/ui/Press';
import { AppColor, px2dp } from '@/components/ui/theme';
import { ask, formOf } from '@/services/ask';
import { downloadTable } from '@/services/files';
import { optionsOf, GetStockSelect } from '@/services/options';

/** All four have room side by side. */
const titles: [key: string, name: string, width?: number][] = [
  ['PartNo', '型号', px2dp(145)],
  ['KuWei', '库位', px2dp(75)],
  ['StockQty', '库存量', px2dp(75)],
  ['DC', '批号', px2dp(70)],
];
/**
 * Built once when the module loads, so each render passes the same columns. The keys given to
 * rightCells have to be spelled as in the titles.
 */
const columns = createTableColumn(ownColumns(titles, 1), rightCells('StockQty', 'DC'));

/**
 * Blank strings mean that nothing is chosen, which the request relies on. The keys also type the
 * drawer below, so a new filter field starts here.
 */
const criteria = { StartBillDate: '', EndBillDate: '', WareHouse: '' };

const drawer: Drawer<keyof typeof criteria> = {
  blocks: [
    {
      kind: 'fields',
      title: '出货日期',
      rows: [
        [
          { kind: 'date', key: 'StartBillDate', placeholder: '请输入开始日期' },
          { kind: 'date', key: 'EndBillDate', placeholder: '请输入结束日期' },
        ],
      ],
    },
    {
      kind: 'fields',
      title: '仓库',
      rows: [
        [
          {
            kind: 'choice',
            key: 'WareHouse',
            placeholder: '仓库',
            options: optionsOf(GetStockSelect, 'Name'),
          },
          null,
        ],
      ],
    },
  ],
};

/** What the stock still holds of the parts that were shipped. */
export const ShippedStock = () => (
  <FilteredList name="统计详情" drawerName="AnalyseDetailBottomDrawer" criteria={criteria} drawer={drawer}>
    {(params) => <Lines params={params} />}
  </FilteredList>
);

function Lines({ params }: { params: Criteria }) {
  // Keeps its identity until params is another object. With all three criteria blank the body is a
  // bare formOf(); a single filled one, say only WareHouse, sends the whole set through getParams.
  const request = useCallback(
    (pageindex: number) =>
      ask('data/stock/chuhuodan.ashx?action=WareHouse', {
        query: { pageindex },
        body: Object.values(params).some(Boolean) ? getParams(params) : formOf(),
      }),
    [params],
  );
  const pages = usePages(request, { arrange: numbered, changes: [] });
  // Takes the rows that the pages hold at the moment of the press and requests no further ones
  // itself. Header and keys are both mapped from the titles, so 型号 stays above PartNo even when
  // columns are reordered.
  const save = () =>
    downloadTable({
      tableData: pages.rows,
      header: titles.map(([, name]) => name),
      bodyKeys: titles.map(([key]) => key),
      fileName: '出货库存盘点',
    });
  return (
    <View style={styles.page}>
      <PagedTable pages={pages} columns={columns} containerItemHeight={42}>
        <WordButton title="表格下载" tone="quiet" onPress={save} style={styles.save} />
      </PagedTable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.ColorW },
  save: { alignSelf: 'center' },
});
