/*
 * Takes goods bills through to their tax invoices. A shipment is billed as soon as it is written,
 * a receipt once it is reconciled. From there bill either writes an invoice by hand and numbers it
 * later, or writes an application that issue turns into an invoice. Both routes end by marking the
 * goods 'invoiced'. The sales application waits for approval, while the purchase application has
 * no approvals entry and goes on as soon as it is written.
 */
import { gross, net, without } from '../../engine/amounts';
import { holds } from '../../engine/criteria';
import type { Office } from '../../engine/office';
import type { DocumentType, DocumentTypes, Story, ToldBill } from '../../engine/types';
import { byFinance, handled, invoiceLines, settlement } from './settlement';

const sales: Pick<DocumentType, 'side' | 'columns'> = {
  side: 'sale',
  columns:
    'Type_FaPiao:发票产品名称 PartNo_FaPiao:发票型号 XiaoShouNO ChuHuoDanNO:出货单号 RuKuItem:序号 PEDate:出货日期 ' +
    'ProductID:产品编码 Type PartNo Brand UPNoTax UPIncludeTax Tax:税点 Qty:出货量 HasInvoice:已开票数量',
};
const purchases: Pick<DocumentType, 'side' | 'columns'> = {
  side: 'buy',
  columns:
    'Type_FaPiao:发票产品名称 PartNo_FaPiao:发票型号 CaiGouDDNO:采购订单号 RuKuNO:入库单号 RuKuItem:序号 PEDate:入库日期 ' +
    'ProductID:产品编码 Type PartNo Brand UPNoTax UPIncludeTax Tax:税点 Qty:入库量 HasInvoice:已开票数量',
};
/**
 * The leading blank matters: this is appended to a finished column string, and without it the
 * first key would merge with the last label there.
 */
const applied = ' InvoiceQty:开票数量 InvoiceAmount:开票税额【只读】 Amount:金额小计';

const invoice: Pick<DocumentType, 'toggles' | 'totals' | 'criteria'> = {
  toggles: { noCard: '!certified', haveCard: 'certified' },
  totals: { 开票总额: gross, 未税总额: net },
  criteria: { ChineseInvoiceNO: ({ head }, number) => holds(head.ChineseInvoiceNO, number) },
};
/**
 * The open total depends on 'handled', which issue sets after writing the invoice, so an
 * application counts in full until then.
 */
const application: Pick<DocumentType, 'toggles' | 'totals'> = {
  toggles: handled,
  totals: { 申请总额: gross, 未开票金额: without('handled') },
};
const byHand: Pick<DocumentType, 'toggles' | 'totals'> = { toggles: settlement, totals: { 开票总额: gross } };

export const types: DocumentTypes = {
  XSFaPiaoSQ: {
    ...sales,
    ...application,
    name: '销售开票申请',
    handler: 'renshi/XSFaPiaoSQ.ashx',
    prefix: 'XK',
    columns: sales.columns + applied,
    approvals: { xsfapiaosq: byFinance('XSFaPiaoSQ') },
  },
  CGFaPiaoSQ: {
    ...purchases,
    ...application,
    name: '采购开票申请',
    handler: 'renshi/cgfapiaosq.ashx',
    prefix: 'CK',
    columns: purchases.columns + applied,
  },
  XSFaPiao: { ...sales, ...invoice, name: '销售发票', handler: 'pay/xsfapiao.ashx', prefix: 'XF' },
  CGFaPiao: { ...purchases, ...invoice, name: '采购开票', handler: 'pay/cgfapiao.ashx', prefix: 'CF' },
  SGFaPiao: {
    ...sales,
    ...byHand,
    name: '手工开票',
    handler: 'pay/sgfapiao.ashx',
    prefix: 'SG',
    columns: sales.columns + applied,
  },
  SGFaPiaoCG: {
    ...purchases,
    ...byHand,
    name: '采购手工开票',
    handler: 'pay/sgfapiaocg.ashx',
    prefix: 'SC',
    columns: purchases.columns + applied,
  },
};

/** Most invoices are applied for; some are written by hand. */
function bill(office: Office, goods: ToldBill, application: string, byHand: string) {
  const { random } = office;
  // Goods whose Tax is falsy, such as the number 0 or a missing value, never get an invoice or an
  // application.
  if (!goods.head.Tax) return;
  office.plan(random.whole(0, 10), () => {
    // Drawn when the plan runs. The parameters application and byHand are page names here and hide
    // the constants above.
    const manual = random.chance(0.15);
    const written = office.copy(manual ? byHand : application, goods, { line: invoiceLines(goods) });
    // An applied-for invoice is finished by issue, through the story entries, so nothing more may
    // be planned here or the goods would be marked twice.
    if (!manual) return;
    office.plan(random.whole(1, 20), () => {
      // The handwritten bill exists without numbers until now. They are added to its head in
      // place, before the goods count as invoiced.
      Object.assign(written.head, numbers(office));
      office.mark(goods, 'invoiced');
    });
  });
}

/** What the tax office gives an invoice. */
const numbers = ({ random }: Office) => ({
  ChineseInvoiceNO: String(random.whole(1e7, 9.9e7)),
  Code: `0440${random.whole(1e7, 9.9e7)}`,
  Together: random.pick(['是', '否']),
});

function issue(office: Office, page: string, application: ToldBill) {
  const { random } = office;
  office.plan(random.whole(0, 4), () => {
    // The number always has eight digits, as it is drawn from 10,000,000 to 99,000,000, and Code
    // is '0440' plus eight more.
    const written = office.copy(page, application, { head: numbers(office) });
    office.plan(random.whole(3, 40), () => office.mark(written, 'certified'));
    office.mark(application, 'handled');
    // The application was copied from the goods, and after leads back to them. Without that link
    // there would be nothing to mark.
    office.mark(application.after!, 'invoiced');
  });
}

export const story: Story = {
  'ChuHuoDan written': (office, shipment) => bill(office, shipment, 'XSFaPiaoSQ', 'SGFaPiao'),
  'RuKu reconciled': (office, receipt) => bill(office, receipt, 'CGFaPiaoSQ', 'SGFaPiaoCG'),
  'XSFaPiaoSQ approved': (office, application) => issue(office, 'XSFaPiao', application),
  'CGFaPiaoSQ written': (office, application) => issue(office, 'CGFaPiao', application),
};
