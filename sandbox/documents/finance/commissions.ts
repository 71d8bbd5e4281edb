/*
 * Runs commissions in two stages, an application for payment and then the payment itself. A paid
 * shipment or receipt may lead apply to write an application, and its approval leads pay to write
 * the commission bill from it. Amounts are worked out just once, in apply; pay passes no line
 * callback and so adds no changes of its own. Each application page shares its column string with
 * the payment page that follows it.
 */
import { money, unitPrice } from '../../company/money';
import { gross } from '../../engine/amounts';
import type { Office } from '../../engine/office';
import type { DocumentType, DocumentTypes, Story, ToldBill } from '../../engine/types';
import { account, byBank, byFinance, invoiceLines, locks, paid, settlement } from './settlement';

const commission: Pick<DocumentType, 'toggles' | 'totals' | 'criteria'> = {
  toggles: locks,
  totals: { 佣金总额: gross },
  criteria: byBank,
};

/**
 * Later spreads win, so a key in locks or settlement would replace one of the same name written
 * out before it.
 */
const application: Pick<DocumentType, 'toggles'> = {
  toggles: { noyongjin: '!paid', yongjin: 'paid', nosq: 'draft', ...locks, ...settlement },
};

const salesColumns =
  'PEDate:出货日期 ChuHuoDanNO:出货单号 ChuHuoDanItem:序号 ProductID:产品编码 Type PartNo Brand Pack CurrencyID:币种 ' +
  'ExchangeRate:汇率 YongJinFenTanPrice Amount:佣金小计 HasPaid:本次付款 HasSentQty:出货数量';
const purchaseColumns =
  'Type_FaPiao:发票产品名称 PartNo_FaPiao:发票型号 CaiGouDDNO:采购订单号 RuKuNO:入库单号 RuKuItem:序号 PEDate:入库日期 ' +
  'ProductID:产品编码 Type PartNo Brand UPNoTax UPIncludeTax Tax:税点 Qty:入库量 HasInvoice:已开票数量';

export const types: DocumentTypes = {
  XSYongJinFKSQ: {
    ...application,
    name: '销售佣金付款申请',
    prefix: 'YX',
    side: 'sale',
    columns: salesColumns,
    approvals: { xsyongjinfksq: byFinance('XSYongJinFKSQ') },
  },
  CGYongJinFKSQ: {
    ...application,
    name: '采购佣金付款申请',
    prefix: 'YC',
    side: 'buy',
    columns: purchaseColumns,
    approvals: { cgyongjinfksq: byFinance('CGYongJinFKSQ') },
  },
  XSYongJin: {
    ...commission,
    name: '销售佣金',
    handler: 'pay/xsyongjin.ashx',
    prefix: 'XY',
    side: 'sale',
    columns: salesColumns,
  },
  CGYongJin: {
    ...commission,
    name: '采购佣金',
    handler: 'pay/cgyongjin.ashx',
    prefix: 'CY',
    side: 'buy',
    columns: purchaseColumns,
  },
};

/** Some deals were brought by somebody who gets two per cent of them. */
function apply(office: Office, page: string, goods: ToldBill) {
  // Only about 15 in 100 paid bills go further; the rest leave no trace here.
  if (!office.random.chance(0.15)) return;
  // Prepared once for the whole bill, then called for each line. Its fields come first in the
  // object below, so the commission price and what paid returns replace any of the same name. A
  // line with UPIncludeTax 2.5 and Amount 1500 gets a price of 0.05 and a commission of 30.
  const about = invoiceLines(goods);
  office.copy(page, goods, {
    line: (line, item, place) => ({
      ...about(line, item, place),
      YongJinFenTanPrice: unitPrice(Number(line.UPIncludeTax) * 0.02),
      ...paid(money(Number(line.Amount) * 0.02), goods.head.CurrencyID),
    }),
    head: { DiscountAmt: '0.00', Balance: '0.00' },
  });
}

/**
 * The parameter hides the module constant called application. The application is marked paid only
 * once the commission bill exists, and both are locked together after a further wait, so neither
 * is locked before the payment is written.
 */
function pay(office: Office, page: string, application: ToldBill) {
  const { random } = office;
  office.plan(random.whole(0, 3), () => {
    const written = office.copy(page, application, { head: account(office, application.party.currency) });
    office.mark(application, 'paid');
    office.plan(random.whole(5, 60), () =>
      [written, application].forEach((bill) => office.mark(bill, 'locked')),
    );
  });
}

export const story: Story = {
  'ChuHuoDan paid': (office, shipment) => apply(office, 'XSYongJinFKSQ', shipment),
  'RuKu paid': (office, receipt) => apply(office, 'CGYongJinFKSQ', receipt),
  'XSYongJinFKSQ approved': (office, application) => pay(office, 'XSYongJin', application),
  'CGYongJinFKSQ approved': (office, application) => pay(office, 'CGYongJin', application),
};
