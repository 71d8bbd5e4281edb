/** Handlers of the ERP server that several places call. Whoever calls one alone names its address himself. */
export const ApiNext = {
  BillView: 'comm/bill.ashx?action=View',
  FormView: 'comm/form.ashx?action=View_Comm',
  SH_ShenQingPast: 'comm/shenhe.ashx?action=ShenQingPast',
  Uploader_Files: 'uploader/uploader_files.ashx',
  StockList: 'stock/stock.ashx?action=List',
  ConfigSearchTop: 'search/stock_config.ashx?',
  GyskcSearchTop: 'search/stock_gyskc.ashx?',
  XsHouQinList: 'houqin/houqinxs.ashx?action=List',
  CgHouQinList_Detail: 'houqin/houqincg.ashx?action=List_Detail',
  ScanCodeProce: 'houqin/houqinxs.ashx?action=Proce',
  CgScanCodeProce: 'houqin/houqincg.ashx?action=Proce',
  ScanCodeBill: 'buy/rukutz.ashx?action=ScanCodeBill',
  /** The name of a figure follows. */
  MoFangHome: 'home/mofang/mofang.ashx?action=',
};

/** What a change of a stock row begins with; the field follows. */
export const stockEdits = 'stock/stock.ashx?action=Edit_';

/** Every form-encoded body begins with this flag. */
export const GlobalApiParams = { appCookie: true } as const;

type FieldValue = string | number | boolean | null | undefined | FieldValue[] | { [key: string]: FieldValue };
export type Fields = Record<string, FieldValue>;

function encode(text: string) {
  return encodeURIComponent(text).replace(
    /[!'()*]/g,
    (c) => `%${c.charCodeAt(0).toString(16).toUpperCase()}`,
  );
}

function pairs(name: string, value: FieldValue): string[] {
  if (value === undefined) return [];
  if (value === null) return [`${encode(name)}=`];
  if (typeof value === 'object') {
    return Object.entries(value).flatMap(([key, item]) => pairs(`${name}[${key}]`, item));
  }
  return [`${encode(name)}=${encode(String(value))}`];
}

/** Form encoding: absent fields are left out, null is sent empty. */
export function formEncode(fields: Fields): string {
  return Object.entries(fields)
    .flatMap(([name, value]) => pairs(name, value))
    .join('&');
}

/** Query fields to append to a path that already holds a "?". */
export function GlobalApiQueryString(fields: Fields = {}): string {
  return `&${formEncode(fields)}`;
}

/** What a step or a place of goods is reported to. */
export const goodsMoves: readonly string[] = ['houqin/', ApiNext.ScanCodeBill];

/** What changes a document while it shows: its approval, and the steps of its goods. */
export const documentMoves: readonly string[] = [ApiNext.SH_ShenQingPast, ...goodsMoves];
