import { GetCell } from '@/components/layout';
import type { DslColumn } from '@/components/layout/layout';
import { ownColumns } from '@/components/table';
import { readItem, setItem_Ls } from '@/services/storage';

/** Whatever columns the server sends: the form for a reply has no other entry. */
export const replyColumn = ownColumns([['操作', '操作', 60]], 1);

export const enquiryColumns = ownColumns(
  [
    ['PartNo', '型号', 120],
    ['HuiFu', '回复状态', 120],
    ['Brand', '品牌', 120],
    ['Pack', '封装'],
    ['DC', '批号'],
    ['Type', '品名'],
    ['Qty', '询价数量'],
    ['PENO', '询价单号'],
    ['EnquiryUser', '业务员'],
    ['UserName', '采购员'],
    ['TargetPrice', '客接受价'],
    ['CurrencyID', '币种'],
    ['Tax', '税点'],
    ['LT', '货期'],
    ['SPQ', '标准包装'],
    ['NewOld', '新旧程度'],
    ['Descr', '备注1'],
    ['Descr2', '备注2'],
    ['ImpValueF', '重要程度'],
    ['CreateTime', '时间'],
    ['CusType', '客户类型'],
  ],
  1,
);

export const enquiryTable = 'CaiGouBJ';
const storedCopy = 'CGBJSTORETABLEDSL';

export const keepCopy = (columns: DslColumn[]) => void setItem_Ls(storedCopy, columns).catch(() => undefined);

/** The server's columns look and stand as ours, until a copy of them is kept: from then on, as the server sends them. */
export async function loadEnquiryColumns(): Promise<DslColumn[]> {
  const sent = await GetCell(enquiryTable);
  if (!sent) return enquiryColumns;
  const copy = await readItem<DslColumn[]>(storedCopy);
  const columns = Array.isArray(copy) && copy.length ? sent : likeOurs(sent);
  keepCopy(columns);
  return columns;
}

function likeOurs(sent: DslColumn[]): DslColumn[] {
  const placeOf = ({ name }: DslColumn) => enquiryColumns.findIndex((column) => column.name === name);
  const known = enquiryColumns.flatMap((column) => {
    const same = sent.find(({ name }) => name === column.name);
    return same ? [{ ...same, ...column }] : [];
  });
  return [...known, ...sent.filter((column) => placeOf(column) < 0)];
}

/** A reply shows what a supplier offers. These columns live on the phone alone. */
export const replyColumns = ownColumns(
  [
    ['id', '操作', 40],
    ['UserName', '回复人', 60],
    ['Supplier', '供应商', 120],
    ['Type', '品名', 80],
    ['PartNo', '型号', 120],
    ['Brand', '品牌', 80],
    ['Pack', '封装', 80],
    ['DC', '批号', 80],
    ['Qty', '数量', 80],
    ['CurrencyID', '币种', 60],
    ['InPrice', '供方未税价', 75],
    ['InPriceTax', '供方含税价', 75],
    ['InPrice2', '供方价2', 80],
    ['InPrice3', '供方价3', 80],
    ['Amount', '总金额', 80],
    ['Tax', '采购税点', 60],
    ['Profit', '利润率', 60],
    ['QuotePrice', '参考报价', 80],
    ['LT', '货期', 60],
    ['SPQ', '标准包装', 80],
    ['MOQ', '起订量', 80],
    ['NewOld', '新旧程度', 80],
    ['Descr', '备注1', 80],
    ['Descr2', '备注2', 80],
    ['CreateTime', '回复时间', 130],
    ['LevelCode', '评级代码', 80],
    ['CompanyType', '供应商类型', 80],
  ],
  1,
);
