/*
 * Lists the lines of sales orders with the quantity each still needs, and starts allocating them
 * or undoing it. The outer component gets the columns and wraps the list in filters; Lines then
 * loads the pages and handles search and the button in each row. A line that needs nothing more
 * leads to the page of its allocations, and the others open the dialog. That dialog shares deal
 * with the list, so both work on the same rows by id.
 */
import { useCallback, useMemo, useState } from 'react';
import { GetCell } from '@/components/layout';
import type { DslColumn } from '@/components/layout/layout';
import type { Criteria } from '@/components/list/criteria';
import { FilteredList } from '@/components/list/FilteredList';
import { billNumber, customer, FilterDateSelect, FilterOwner, row } from '@/components/list/filters/presets';
import { alone, opposites } from '@/components/list/filters/toggles';
import type { Drawer } from '@/components/list/filters/types';
import { getParams } from '@/components/list/listRequest';
import { MenuSearch } from '@/components/list/MenuSearch';
import { useDealtWith } from '@/components/list/useDealtWith';
import { usePages } from '@/components/list/usePages';
import {
  buttonCell,
  createTableColumn,
  rightCells,
  ownColumns,
  PagedTable,
  useServerColumns,
  withOwnColumns,
  type TableRow,
} from '@/components/table';
import { EmptyState } from '@/components/ui/EmptyState';
import { ask, showFailure } from '@/services/ask';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import { askFromHere, openPage } from '@/services/navigation';
import { searchFields } from '@/services/options';
import { AllocationDialog } from './AllocationDialog';
import { allocationsOf, handler } from './requests';

/**
 * The full set of keys the drawer may edit, since its type is built from them. Keys ending in
 * _text go with the key of the same name without it, as 型号 goes with PartNo, and the pair has to
 * change together.
 */
const criteria = {
  BillDateType: 'all',
  BillDateType_text: '所有日期',
  DetailField_text: '型号',
  DetailField: 'PartNo',
  DetailFieldValue: '',
  VendorID: '',
  CompanyName: '',
  StartBillDate: '',
  EndBillDate: '',
  PENO: '',
  Descr: '',
  DescrDetail: '',
  BankID: '',
  BankID_text: '',
  OwnerType: '',
  OwnerType_text: '拥有人',
  OwnerTypeValue_text: '',
  OwnerTypeValue: '',
  CompanyType: '',
  CompanyType_text: '按公司',
  CompanyTypeValue_text: '',
  CompanyTypeValue: '',
  fenpei: false,
  nofenpei: false,
  onlyself: false,
  searchData_More: '',
};

const drawer: Drawer<keyof typeof criteria> = {
  sqliteName: 'DDFenPeiState',
  blocks: [
    {
      kind: 'toggles',
      chips: [...opposites(['仅未分配', 'nofenpei'], ['仅已分配', 'fenpei']), alone('仅自己', 'onlyself')],
    },
    row(
      { kind: 'choice', key: 'DetailField_text', placeholder: '品牌', options: searchFields('FenPei') },
      { kind: 'text', key: 'DetailFieldValue', placeholder: '请输入' },
    ),
    row(customer),
    FilterDateSelect,
    row(billNumber, { kind: 'text', key: 'DescrDetail', title: '销售备注', placeholder: '请输入销售备注' }),
    FilterOwner,
  ],
};

/**
 * The key 操作 has to equal the one given to createTableColumn in Lines, or the column would have no
 * button.
 */
const actionColumn = ownColumns([['操作', '操作', 60]], 1);

/** As long as the server keeps none. */
const fewColumns = ownColumns(
  [
    ['PartNo', '型号', 150],
    ['Qty', '订单数量'],
    ['NeedQty', '待分配数量'],
  ],
  1,
);

/**
 * Falls back only on null or undefined; an empty list of columns from GetCell would be kept as it
 * is.
 */
const loadColumns = async (tablename: string) => (await GetCell(tablename)) ?? fewColumns;

/** Lines of sales orders, and how much of each a buyer still has to get. */
export default function Allocations() {
  const { columns, retry, openSettings } = useServerColumns({
    tablename: 'FenPei',
    load: loadColumns,
  });
  return (
    <FilteredList
      name="客户"
      drawerName="CusListBottomDrawer"
      criteria={criteria}
      drawer={drawer}
      more={openSettings}
    >
      {(params) => {
        // Columns come first, so retry matters only as long as there are none. With neither,
        // nothing is drawn yet. Lines can thus rely on kept being there from its first render.
        if (columns) return <Lines params={params} kept={columns} />;
        return retry ? <EmptyState onPress={retry} /> : <></>;
      }}
    </FilteredList>
  );
}

/** Pieces are whole. */
const arrange = (rows: TableRow[]) =>
  rows.map((line) => ({ ...line, Qty: parseInt(textOf(line.Qty).replaceAll(',', ''), 10) || 0 }));

/**
 * Reads the same id that AllocationDialog passes to deal, which is how a line is matched to the
 * work done for it.
 */
const idOf = ({ id }: TableRow) => id;

/** Not a number where the server doesn't say. */
const neededOf = ({ NeedQty }: TableRow) => parseFloat(textOf(NeedQty));

/**
 * Looks whether there are allocations before opening their page, so that a line without any gives
 * a short warning and not an empty screen. The page loads them again by itself from the id.
 */
async function openAllocations({ id, PartNo, Qty }: TableRow) {
  // Has to be taken before the await, as it is asked afterwards whether the answer still matters.
  // If not, neither the page nor a message appears, and a failure stays silent as well.
  const isWanted = askFromHere();
  try {
    const allocations = await allocationsOf(textOf(id));
    if (!isWanted()) return;
    // The parameters of that page are declared as text, hence textOf around each value.
    if (allocations.length)
      openPage('DDFenPeiCancel', { id: textOf(id), PartNo: textOf(PartNo), Qty: textOf(Qty) });
    else $ShowToast({ type: 'warning', text: '暂无可用分配' });
  } catch (reason) {
    if (isWanted()) showFailure(reason, '加载失败，请重试');
  }
}

function Lines({ params, kept }: { params: Criteria; kept: DslColumn[] }) {
  const [text, setText] = useState('');
  /** In force until another one takes its place, or the box is emptied. */
  const [searched, setSearched] = useState({ text: '' });
  // searched is an object for a reason: a search for the same word creates a new one, so request
  // changes its identity and the search counts as a new request. A plain string would compare
  // equal and nothing would happen.
  const request = useCallback(
    (pageindex: number) => {
      // A search by part number takes the place of the drawer's criteria and isn't combined with
      // them. A box holding only spaces is trimmed to '' and so leaves params in force.
      const part = { DetailField_text: '型号', DetailField: 'PartNo', DetailFieldValue: searched.text };
      return ask(`${handler}List_Detail`, {
        query: { pageindex },
        body: getParams(searched.text ? part : params),
      });
    },
    [params, searched],
  );
  // arrange cleans Qty on the way in, so '1,200' becomes 1200 and unreadable text 0. changes names
  // the handler that the writes for allocating and withdrawing go through.
  const [pages, deal] = useDealtWith(usePages<TableRow>(request, { arrange, changes: [handler] }), idOf);

  // The line being allocated. The dialog exists only while this is set, so each opening starts
  // with an empty search and no choice.
  const [line, setLine] = useState<TableRow>();
  const columns = useMemo(() => {
    // A need of 0 goes to the existing allocations, a need of 5 to the dialog. NaN <= 0 is false,
    // so a line whose NeedQty can't be read opens the dialog too.
    const open = (chosen: TableRow) =>
      neededOf(chosen) <= 0 ? void openAllocations(chosen) : setLine(chosen);
    return createTableColumn(withOwnColumns(actionColumn, kept), {
      操作: buttonCell('分配', open, (row) => neededOf(row) > 0),
      ...rightCells('Qty', 'NeedQty'),
    });
  }, [kept]);
  return (
    <>
      <PagedTable pages={pages} columns={columns}>
        <MenuSearch
          text={text}
          placeholder="请输入型号"
          setText={(typed) => {
            setText(typed);
            // Emptying the box brings the drawer's criteria back at once. The check on
            // searched.text avoids a new object, and with it a new request, when no search was in
            // force.
            if (!typed && searched.text) setSearched({ text: '' });
          }}
          onSearch={() => setSearched({ text: text.trim() })}
        />
      </PagedTable>
      {line && <AllocationDialog {...{ line, deal }} onClose={() => setLine(undefined)} />}
    </>
  );
}
