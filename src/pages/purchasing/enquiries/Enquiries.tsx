import { useCallback, useMemo } from 'react';
import type { DslColumn } from '@/components/layout/layout';
import type { Criteria } from '@/components/list/criteria';
import { FilteredList } from '@/components/list/FilteredList';
import { FilterDateSelect } from '@/components/list/filters/presets';
import { alone, opposites } from '@/components/list/filters/toggles';
import type { Drawer } from '@/components/list/filters/types';
import { getParams } from '@/components/list/listRequest';
import { usePages } from '@/components/list/usePages';
import {
  copyCell,
  createTableColumn,
  linkCell,
  rightCells,
  PagedTable,
  statusCell,
  useServerColumns,
  withOwnColumns,
  type CellsByKey,
  type TableRow,
} from '@/components/table';
import { AppColor, ink, px2dp } from '@/components/ui/theme';
import { ask } from '@/services/ask';
import { textOf } from '@/services/format';
import { openPage } from '@/services/navigation';
import { enquiryColumns, enquiryTable, keepCopy, loadEnquiryColumns, replyColumn } from './columns';
import { handler, newestFirst } from './requests';

const criteria = {
  nobaojia: false,
  baojia: false,
  onlyself: false,
  BillDateType: 'all',
  BillDateType_text: '所有日期',
  DetailField_text: '型号',
  DetailField: 'PartNo',
  StartBillDate: '',
  EndBillDate: '',
};

const drawer: Drawer<keyof typeof criteria> = {
  sqliteName: 'CaiGouBJState',
  blocks: [
    {
      kind: 'toggles',
      chips: [...opposites(['未回复', 'nobaojia'], ['已回复', 'baojia']), alone('仅自己', 'onlyself')],
    },
    FilterDateSelect,
  ],
};

const replied = { text: '已回复', color: ink.green };
const statuses: Record<string, ReturnType<Parameters<typeof statusCell>[0]>> = {
  '0': { text: '未回复', color: AppColor.Color6 },
  '1': replied,
  '-1': replied,
};

const answer = ({ id }: TableRow) => openPage('CaiGouBJ_Reply', { BillID: textOf(id) });

const cells: CellsByKey = {
  操作: linkCell('回复', answer),
  PartNo: copyCell('PartNo', '型号已复制成功'),
  HuiFu: statusCell(({ HuiFu }) => statuses[textOf(HuiFu)]),
  ...rightCells('Qty', 'TargetPrice', 'Tax', 'SPQ'),
};

const keysByName: Record<string, string> = { 操作: '操作', 型号: 'PartNo', 回复状态: 'HuiFu' };

/** The server may give these columns other keys. */
const byName = (column: DslColumn) => ({ ...column, key: keysByName[column.name] ?? column.key });

const isOpen = ({ HuiFu }: TableRow) => textOf(HuiFu) === '0';

/** What has been answered is greyed, and nothing else. Some lines are not for the user's eyes. */
const arrange = (rows: TableRow[]) =>
  rows
    .filter(({ HideTrindex }) => textOf(HideTrindex) === '')
    .map((row) => ({ ...row, bg: isOpen(row) ? AppColor.ColorW : AppColor.MainGrey }));

/** The answers to a line, or the form for the first one. */
const openLine = (_: number, row: TableRow) =>
  isOpen(row) ? answer(row) : openPage('CaiGouBJ_HuiFu', { id: textOf(row.id), dataItem: row });

/** What customers ask for, line by line, and whether a buyer has answered. */
export default function Enquiries() {
  const { columns: kept, openSettings } = useServerColumns({
    tablename: enquiryTable,
    load: loadEnquiryColumns,
    otherwise: async () => enquiryColumns,
    onSave: keepCopy,
  });
  const columns = useMemo(
    () => kept && createTableColumn(withOwnColumns(replyColumn, kept.map(byName)), cells),
    [kept],
  );
  return (
    <FilteredList
      name="采购报价"
      drawerName="CaiGouBJBottomDrawer"
      animation="default"
      criteria={criteria}
      drawer={drawer}
      more={openSettings}
    >
      {(params) => (columns ? <Lines params={params} columns={columns} /> : <></>)}
    </FilteredList>
  );
}

type Columns = ReturnType<typeof createTableColumn>;

function Lines({ params, columns }: { params: Criteria; columns: Columns }) {
  const request = useCallback(
    (pageindex: number) =>
      ask(`${handler}List_Detail`, { query: newestFirst(pageindex), body: getParams(params) }),
    [params],
  );
  const pages = usePages(request, { arrange, changes: [handler] });
  return (
    <PagedTable
      pages={pages}
      columns={columns}
      containerItemHeight={Math.round(px2dp(45))}
      onItemPress={openLine}
    />
  );
}
