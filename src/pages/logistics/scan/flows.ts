import { hasPage } from '@/documents/catalogue';
import { formOf } from '@/services/ask';
import { ApiNext } from '@/services/endpoints';
import { AppEvents } from '@/services/events';
import { textOf } from '@/services/format';
import type { ScanFlow, ScanParams } from './useScan';

/** A document's code is its type and its id. */
export const partsOf = (code: string) => {
  const [BillPage = '', BillID = ''] = code.split(';');
  return { BillPage, BillID };
};

/** The id in the code of a document or a stock label, which may also be the whole code. */
const idOf = (code: string) => (code.includes(';') ? partsOf(code).BillID : code);

/**
 * The label of goods or papers. Whoever has scanned one still holds the phone over it: it is no place, batch or waybill.
 * The labels of places may look alike.
 */
function isLabel(code: string): boolean {
  const { BillPage } = partsOf(code);
  return code.includes(';') && (hasPage(BillPage) || BillPage === 'Stock');
}

export const second = 1000;

const sendable: Record<string, string> = { ChuHuo: '出货申请', ChuHuoDan: '出货单' };

export const step = (path: string, Proce: string) => (Code: string) => ({
  path,
  body: formOf({ Code, Proce }),
});

/** Goods of a notice, scanned one label after the other. */
const goods = (title: string): ScanFlow => ({
  title,
  request: (Code, { BillID = '', id }) => {
    const [ScanCode] = Code.split(';');
    return {
      path: ApiNext.ScanCodeBill,
      query: { BillID, ScanCode, ...(id !== undefined && { id }) },
      body: formOf({ Code, BillID: String(BillID), ScanCode }),
    };
  },
  done: () => ({ say: '完成扫码' }),
  failed: { step: '扫码' },
});

/** A label may have any word before the id, or none: that of the goods, or of their receipt, for which the scanner was opened. */
const isOwn = (code: string, { id, BillID }: ScanParams) =>
  [id, BillID].some((own) => String(own) === idOf(code));

/** Gives a stock row its place, or its batch. */
function shelving(title: string, path: string, say: string, step: string, refusal: string): ScanFlow {
  const isNone = (code: string, params: ScanParams) => isLabel(code) || isOwn(code, params);
  return {
    title,
    takesAgain: true,
    passesOver: isNone,
    request: (Code, params) =>
      isNone(Code, params)
        ? undefined
        : { path, query: { StockID: params.id ?? '' }, body: formOf({ Code }), sets: params.id },
    done: () => ({ say, leaveAfter: second }),
    failed: { step, leaveAfter: second },
    refused: { say: refusal },
  };
}
const place = shelving('扫描库位', 'houqin/shangjia.ashx?action=ShangJia', '已上架', '上架', '这不是库位');
const batch = shelving(
  '扫描批号',
  'houqin/shangjia.ashx?action=ShangJia_DC',
  '已更新批号',
  '更新',
  '这不是批号',
);

/** The paper of another document than a receipt. */
const isOther = (code: string) => isLabel(code) && partsOf(code).BillPage !== 'RuKu';

/** Pages that are a scanner and nothing else. */
export type ScanPageKey =
  | 'ScanCodeDelivery'
  | 'ExpressDelivery'
  | 'ScanExpress'
  | 'OpenDoorSelf'
  | 'ScanCodeTakeQrCode'
  | 'SignGoodsQrCode'
  | 'ScanCodePutOn'
  | 'ScanCodePutOnKuWei'
  | 'ScanCodePutOnPiHao'
  | 'ScanBillPutOn'
  | 'ScanBillPutOnKuWei'
  | 'ScanBillPutOnPiHao'
  | 'ScanCodeStock';

export const flows: Record<ScanPageKey, ScanFlow> = {
  ScanCodeDelivery: {
    title: '扫码出货',
    request: step(ApiNext.ScanCodeProce, '派送中'),
    done: (code) => ({ say: `派送中，${code}`, leaveAfter: second }),
    failed: { step: '派送' },
  },
  ExpressDelivery: {
    title: '快递发货',
    request(code) {
      const { BillPage, BillID } = partsOf(code);
      return BillID && Object.hasOwn(sendable, BillPage)
        ? step(ApiNext.ScanCodeProce, '快递发货')(code)
        : undefined;
    },
    done(code) {
      const { BillPage, BillID } = partsOf(code);
      const params = { BillPage, BillID, title: sendable[BillPage] };
      return { leaveAfter: second, open: { name: 'ExpressDeliveryBillCh', params } };
    },
    failed: { step: '发货', leaveAfter: second },
  },
  ScanExpress: {
    title: '扫描快递',
    passesOver: isLabel,
    request: (Code, { BillPage, BillID = '' }) =>
      isLabel(Code)
        ? undefined
        : {
            path:
              BillPage === 'ChuHuoDan' ? ApiNext.ScanCodeProce : 'houqin/houqinxs.ashx?action=Proce_ChuHuo',
            query: { BillID },
            sets: BillID,
            body: formOf({ Code, BillID: String(BillID), Proce: '扫描快递' }),
          },
    done(code, _, { BillPage, BillID } = {}) {
      AppEvents.emit('code', { code, BillPage: textOf(BillPage), BillID: textOf(BillID) });
      return { say: '扫码成功', leaveAfter: 0 };
    },
    failed: { step: '扫码' },
    refused: { say: '这不是快递单号' },
  },
  OpenDoorSelf: {
    title: '上门自提',
    request: (code) =>
      /ChuHuo|XiaoShou/.test(code) ? step(ApiNext.ScanCodeProce, '上门自提')(code) : undefined,
    done(_, reply) {
      const BillID = textOf(reply.BillID);
      if (!BillID) return { say: '上门自提', leaveAfter: second };
      return {
        leaveAfter: 0,
        open: { name: 'DeliveryAndReceiptBillCh', params: { BillID, title: '上门自提' } },
      };
    },
    failed: { step: '自提', leaveAfter: second },
    refused: { say: '扫码失败' },
  },
  ScanCodeTakeQrCode: goods('拿货扫码'),
  SignGoodsQrCode: goods('拿货签收'),
  ScanCodePutOn: {
    title: '扫码上架',
    takesAgain: true,
    // What stands before the id is for the server to choose.
    done: (code) => ({ leaveAfter: 0, open: { name: 'ScanCodePutOnBillCh', params: { id: idOf(code) } } }),
  },
  ScanCodePutOnKuWei: place,
  ScanCodePutOnPiHao: batch,
  ScanBillPutOn: {
    title: '扫单上架',
    takesAgain: true,
    done: (code) =>
      isOther(code)
        ? { say: `这不是入库单，${code}` }
        : {
            leaveAfter: 0,
            open: { name: 'ScanBillPutOnBillCh', params: { BillID: idOf(code), title: '入库单' } },
          },
  },
  ScanBillPutOnKuWei: place,
  ScanBillPutOnPiHao: batch,
  ScanCodeStock: {
    title: '库存扫码',
    done: (code) => ({ say: `type  and data ${code} 库存扫码` }),
  },
};
