import { now } from '../company/calendar';
import { beyond, reach, type Step } from '../documents/logistics';
import { billOf } from '../engine/company';
import { found, page } from '../engine/lists';
import type { Call, Handler, Handlers } from '../engine/server';
import type { Bill } from '../engine/types';

const cameAt = ({ head }: Bill) => String(head.StepTime ?? head.CreateTime);
/** Fetching a notice's goods doesn't move it here. */
const scannedAt = ({ head }: Bill) => String(head.ScanTime ?? head.CreateTime);

/** What has come last stands first. Nobody moves what was refused. */
const at =
  (type: string, of: (bill: Bill) => boolean, since = cameAt): Handler =>
  (call) =>
    page(
      found(type, { of: (bill) => !bill.states.has('refused') && of(bill) }, call).sort((one, other) =>
        since(other.bill).localeCompare(since(one.bill)),
      ),
      call.query,
      ({ bill }) => ({ ...bill.head, CreateTime: since(bill), PartNo: bill.lines[0].PartNo }),
    );

/** The tab says by itself whether the goods have been fetched. */
const fetched =
  (of: (bill: Bill) => boolean): Handler =>
  (call) => {
    const { 'searchData[nahuo]': _, 'searchData[nonahuo]': __, ...fields } = call.fields;
    return at('RuKuTZ', of)({ ...call, fields });
  };

/** "page;id", or the id alone behind ";". */
function scanned({ fields: { Code = '' }, server: { company } }: Call): Bill {
  const [type, id = ''] = Code.split(';');
  const bill = company.get(id);
  if (!bill || (type && type !== bill.page)) throw new Error('单据不存在');
  return bill;
}

/** The code of an order or an application stands for the newest shipment that has come of it. */
function shipmentOf(bill: Bill): Bill {
  if (!['XiaoShou', 'ChuHuo', 'ChuHuoDan'].includes(bill.page)) throw new Error('这不是出货单');
  const shipment =
    bill.page === 'ChuHuoDan' ? bill : bill.deal.findLast((other) => other.page === 'ChuHuoDan');
  if (!shipment) throw new Error('还没有出货单');
  return shipment;
}

const outward: Record<string, Step> = {
  派送中: 'sent',
  快递发货: 'sent',
  已签收: 'signed',
  上门自提: 'signed',
};
const inward: Record<string, Step> = { 拿货中: 'fetching', 已完成: 'collected' };

function stepIn(steps: Record<string, Step>, { fields: { Proce } }: Call): Step {
  const step = steps[Proce];
  if (!step) throw new Error('未知的流程');
  return step;
}

/** Goods go on, never back, and whoever has taken a job does it. He may say so again. */
function goOn(bill: Bill, step: Step, { user }: Call) {
  const isTaken = step === 'sent' || step === 'fetching';
  if (isTaken && bill.states.has(step) && bill.sender?.id === user.id) return;
  const refusal = beyond(bill, step);
  if (refusal) throw new Error(refusal);
  reach(bill, step, now());
  if (isTaken) bill.sender = user;
}

/** The shipment that a scanned code stands for goes on to this step. */
const reaches =
  (step: Step): Handler =>
  (call) => {
    goOn(shipmentOf(scanned(call)), step, call);
    return { Msg: '操作成功' };
  };

/** The waybill of a document whose id comes beside it. */
const waybill = (call: Call, page: string) => {
  const bill = billOf(call, page);
  if (!bill) throw new Error('单据不存在');
  bill.head.KuaiDiBillNO = call.fields.Code;
  return { Msg: '扫码成功' };
};

/** A stock row, and the line of the receipt that it came with, take what was scanned. */
const shelve =
  (field: 'KuWei' | 'DC'): Handler =>
  ({ query: { StockID }, fields: { Code }, server: { company } }) => {
    const stock = company.find('Stock', StockID);
    if (!stock || !Code) throw new Error('库存不存在');
    stock.head[field] = Code;
    const receipt = company.bills.find(({ page, head }) => page === 'RuKu' && head.PENO === stock.head.PENO);
    for (const line of receipt?.lines ?? []) if (String(line.StockID) === StockID) line[field] = Code;
    return { Msg: '上架成功' };
  };

export const handlers: Handlers = {
  'houqin/houqinxs.ashx?action=List': at('ChuHuoDan', ({ states }) => states.has('sent')),
  'houqin/houqinxs.ashx?action=List_Detail': at('ChuHuoDan', ({ states }) => states.has('signed')),
  'houqin/houqinxs.ashx?action=List_JianHuo': at('ChuHuoDan', ({ states }) => states.has('picked')),
  'houqin/houqinxs.ashx?action=List_YanHuo': at('ChuHuoDan', ({ states }) => states.has('inspected')),
  'houqin/houqinxs.ashx?action=JianHuo': reaches('picked'),
  'houqin/houqinxs.ashx?action=YanHuo': reaches('inspected'),
  'houqin/houqinxs.ashx?action=Proce'(call) {
    if (call.fields.Proce === '扫描快递') return waybill(call, 'ChuHuoDan');
    const step = stepIn(outward, call);
    const shipment = shipmentOf(scanned(call));
    goOn(shipment, step, call);
    return { Msg: '操作成功', BillID: shipment.id };
  },
  'houqin/houqinxs.ashx?action=Proce_ChuHuo': (call) => waybill(call, 'ChuHuo'),

  'houqin/houqincg.ashx?action=List': fetched(
    ({ states }) => !states.has('fetching') && !states.has('collected'),
  ),
  'houqin/houqincg.ashx?action=List_Detail': fetched(({ states }) => states.has('fetching')),
  'houqin/houqincg.ashx?action=List_Detail_3': fetched(({ states }) => states.has('collected')),
  'houqin/houqincg.ashx?action=Proce'(call) {
    goOn(scanned(call), stepIn(inward, call), call);
    return { Msg: '操作成功' };
  },

  'houqin/rukutz.ashx?action=List': at('RuKuTZ', ({ states }) => !states.has('scanned'), scannedAt),
  'houqin/rukutz.ashx?action=List_Detail': at('RuKuTZ', ({ states }) => states.has('scanned'), scannedAt),
  'buy/rukutz.ashx?action=ScanCodeBill'(call) {
    const notice = billOf(call, 'RuKuTZ');
    if (!notice) throw new Error('入库通知单不存在');
    const { ScanCode = '', id } = call.query;
    const isIn = notice.lines.some(
      (line) =>
        [line.PartNo, line.ProductID].includes(ScanCode) && (id === undefined || String(line.id) === id),
    );
    if (!isIn) throw new Error(id === undefined ? '通知单上没有这个型号' : '型号不符');
    notice.head.ScanTime = now();
    notice.states.add('scanned');
    return { Msg: '扫码成功' };
  },

  'houqin/shangjia.ashx?action=ShangJia': shelve('KuWei'),
  'houqin/shangjia.ashx?action=ShangJia_DC': shelve('DC'),
};
