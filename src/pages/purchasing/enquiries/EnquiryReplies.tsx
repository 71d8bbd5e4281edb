import { useCallback, useMemo } from 'react';
import { ClearSell, CustomColumns } from '@/components/layout';
import { arrange, arrangementOf, useArranged } from '@/components/layout/arrangement';
import { HeaderRight } from '@/components/list/FilterMainRoute';
import { getParams } from '@/components/list/listRequest';
import { usePages } from '@/components/list/usePages';
import { useHeaderRight } from '@/components/pageHeader';
import { BillActionSheet } from '@/components/record/BillActionSheet';
import {
  copyCell,
  createTableColumn,
  linkCell,
  rightCells,
  PagedTable,
  type CellsByKey,
  type TableRow,
} from '@/components/table';
import { px2dp } from '@/components/ui/theme';
import { useOpen } from '@/components/useOpen';
import { ask, formOf, write } from '@/services/ask';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import { openPage, usePageParams } from '@/services/navigation';
import type { BillRecord } from '@/services/rows';
import { readItem, remove_Ls, setItem_Ls } from '@/services/storage';
import { replyColumns } from './columns';
import { handler, newestFirst } from './requests';

export interface RepliesParams {
  id: string;
  /** The enquiry line as its table has it; a page that was loaded anew has only the id. */
  dataItem?: TableRow;
}

/** The list has no filter; the server expects its criteria all the same. */
const criteria = {
  DetailField: 'PartNo',
  DetailField_text: '型号',
  DetailFieldValue: '',
  BillDateType: 'all',
  BillDateType_text: '所有日期',
  VendorID: '',
  CompanyName: '',
  ImpValueF: '',
  YeWuXJ_PENO: '',
  StartBillDate: '',
  EndBillDate: '',
  leftlike: 'on',
  CompanyType: 'CompanyID',
  CompanyType_text: '按公司',
  CompanyTypeValue: '',
  CompanyTypeValue_text: '',
  OwnerType: 'OwnerID',
  OwnerType_text: '拥有人',
  OwnerTypeValue: '',
  OwnerTypeValue_text: '',
  GroupID: '',
  GroupID_text: '',
  DeliveryDate: 'all',
  DeliveryDate_text: '报价',
  StartDeliveryDate: '',
  EndDeliveryDate: '',
  Supplier: '',
  CusVenType: '',
};

async function send({ CaiGouBJDetail, id }: TableRow) {
  const query = { BillPage: 'CaiGouBJ', CaiGouBJDetail: CaiGouBJDetail as string, id: id as string };
  const sent = await write<BillRecord>(`${handler}HuiFu`, { query, body: formOf() }, '发送失败，请重试');
  if (textOf(sent?.BillID)) $ShowToast({ type: 'success', text: '发送成功.' });
}

const cells: CellsByKey = {
  id: linkCell('发送', (row) => void send(row)),
  Supplier: ({ row }) => textOf(row.Supplier) || '--',
  PartNo: copyCell('PartNo', '型号已复制成功'),
  ...rightCells(
    'Qty',
    'CurrencyID',
    'InPrice',
    'InPriceTax',
    'InPrice2',
    'InPrice3',
    'Amount',
    'Tax',
    'Profit',
    'QuotePrice',
    'SPQ',
    'MOQ',
  ),
};

const arranged = 'CGBJHFSTORETABLEDSL';

/** What buyers have answered to one line of an enquiry. */
export default function EnquiryReplies() {
  const { id, dataItem } = usePageParams<RepliesParams>();
  const para = textOf(id ?? dataItem?.id);
  const request = useCallback(
    (pageindex: number) =>
      ask(`${handler}CaiGouBJ_HuiFu`, {
        query: { para, ...newestFirst(pageindex) },
        body: getParams(criteria),
      }),
    [para],
  );
  const layout = useArranged(replyColumns, arranged);
  const columns = useMemo(() => createTableColumn(layout, cells), [layout]);

  const sheet = useOpen();
  const { onOpen } = sheet;
  useHeaderRight(() => <HeaderRight createOpen more={onOpen} />, [onOpen]);
  const openSettings = () => {
    sheet.onClose();
    openPage('CustomTable', { component: ReplyColumns });
  };
  return (
    <>
      <PagedTable
        pages={usePages<TableRow>(request, { changes: [handler] })}
        columns={columns}
        containerItemHeight={Math.round(px2dp(55))}
      />
      <BillActionSheet
        isOpen={sheet.isOpen}
        onClose={sheet.onClose}
        BillID={0}
        actions={[{ text: '自定义明细表格', onPress: openSettings }]}
      />
    </>
  );
}

const ReplyColumns = () => (
  <CustomColumns
    columns={replyColumns}
    load={async () => arrange(replyColumns, await readItem(arranged))}
    save={(columns) => setItem_Ls(arranged, arrangementOf(columns))}
    restore={async () => {
      await ClearSell('CaiGouBJ_HuiFu');
      await remove_Ls(arranged);
      return replyColumns;
    }}
  />
);
