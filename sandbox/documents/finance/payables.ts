/*
 * Settles what the house owes for goods, processing and customs entries. Suppliers with terms are
 * paid after delivery: receipt, application, approval, payment. Those without are paid ahead: the
 * approved order is applied for at once, approval leads to an advance, and the advance is set off
 * against receipts. As goods and money can arrive in either order, offset is tried both when a
 * receipt is written and when the order's deposit is paid. States set here also start work
 * elsewhere, such as invoicing on 'RuKu reconciled'.
 */
import { money, rates, type Currency } from '../../company/money';
import { broker } from '../../company/parties';
import { staffOf } from '../../company/staff';
import { gross, overdue, without } from '../../engine/amounts';
import { originOf, type Office } from '../../engine/office';
import type { DocumentType, DocumentTypes, Fields, Story, ToldBill } from '../../engine/types';
import {
  account,
  byBank,
  byFinance,
  checks,
  close,
  goodsLines,
  handled,
  locks,
  paid,
  payAhead,
  reconcile,
  settlement,
  takeFrom,
  unpaid,
  unused,
} from './settlement';

/**
 * Shared by purchase and processing statements. The quantity column reads ReceiveQty, so whatever
 * is copied into such a statement must supply that field.
 */
const reconciliation: Pick<DocumentType, 'toggles' | 'totals' | 'columns'> = {
  toggles: settlement,
  totals: { 对账总额: gross, 未付金额: unpaid },
  columns: 'PartNo Brand Pack UPNoTax:单价 ReceiveQty:数量 Amount:金额',
};

export const types: DocumentTypes = {
  YuFu: {
    name: '预付款',
    handler: 'pay/yufu.ashx',
    prefix: 'YF',
    side: 'buy',
    toggles: { nohaspaid: '!used', haspaid: 'used', ...checks },
    criteria: byBank,
    totals: { 预付总额: gross, 未取用金额: unused },
    columns:
      'PEDate:订单日期 CaiGouDDNO CurrencyID ExchangeRate OriginAmount:订单金额 HasYuFu:已经预付 Amount:本次预付 ' +
      'HasPaid:已冲帐 Descr XiaoShouNO',
  },
  DuiZhangCG: {
    ...reconciliation,
    name: '采购对账单',
    handler: 'pay/duizhangcg.ashx',
    prefix: 'DC',
    side: 'buy',
    approvals: { duizhangcg: byFinance('DuiZhangCG') },
  },
  DuiZhangJG: {
    ...reconciliation,
    name: '加工对账单',
    handler: 'pay/duizhangjg.ashx',
    prefix: 'DJ',
  },
  CGFuKuanSQ: {
    name: '付款申请',
    handler: 'renshi/cgfukuansq.ashx',
    prefix: 'FS',
    side: 'buy',
    toggles: { ...handled, chaoqi: overdue },
    criteria: { SendUser: ({ head }, id) => String(head.SendUser) === id },
    totals: { 申请总额: gross, 未付金额: without('paid') },
    columns:
      'RuKuNO RuKuItem PEDate:入库日期 ProductID:产品编码 Type PartNo Brand Pack DC CurrencyID ExchangeRate Tax ' +
      'UPIncludeTax:含税价 Amount HasPaid:本次冲帐 ReceiveQty:入库数量',
    approvals: { cgfukuansq: byFinance('CGFuKuanSQ') },
  },
  BGFuKuanSQ: {
    name: '报关付款申请',
    prefix: 'BF',
    side: 'buy',
    toggles: { nostate: '!approved', state: 'approved' },
    columns: 'PartNo Brand Pack UPNoTax:单价 Qty:数量 Amount:报关费',
    approvals: { bgfukuansq: byFinance('BGFuKuanSQ') },
  },
  FuKuan: {
    name: '付款单',
    handler: 'pay/fukuan.ashx',
    prefix: 'FK',
    side: 'buy',
    toggles: { ...checks, ...locks },
    criteria: byBank,
    totals: { 付款总额: gross },
    columns: 'PartNo Brand Pack UPNoTax:单价 ReceiveQty:数量 Amount:金额',
  },
};

/** A buyer asks for the money; who pays it is settled with the application. */
function apply(office: Office, goods: ToldBill, Types1: string) {
  // Drawn now and kept in the head as SendUser, which is what the SendUser filter of CGFuKuanSQ
  // compares.
  const payer = office.random.pick(staffOf('finance', 'admin'));
  const { PENO, PEDate, Tax, CurrencyID, ExchangeRate, PayMoneyDate } = goods.head;
  // Used when the goods are still only an order. There is no receipt to name, so RuKuNO stays
  // empty, and the order's own number and date fill the line. place counts from 0, so the first
  // line becomes item 1.
  const ordered = (line: Fields, _: unknown, place: number) => ({
    ...{ CaiGouDDNO: PENO, RuKuNO: '', RuKuItem: place + 1, PEDate, Tax, CurrencyID, ExchangeRate },
    ...paid(line.Amount, CurrencyID),
  });
  office.copy('CGFuKuanSQ', goods, {
    line: goods.page === 'RuKu' ? goodsLines(goods) : ordered,
    head: {
      ...{ Types1, PayMoneyDate },
      SendUser: payer.id,
      SendUser_text: payer.name,
      DiscountAmt: '0.00',
    },
  });
  // On a receipt this also sets off the 'RuKu paymentRequested' entry, which passes the state on
  // to its order.
  office.mark(goods, 'paymentRequested');
}

/** An advance pays for the goods that have come of the order. */
function offset(office: Office, receipt: ToldBill) {
  const order = originOf(receipt, 'CaiGouDD')!;
  // A deal can hold several orders, so the advance must follow this very order. If none has been
  // paid yet nothing happens, and the depositPaid entry tries again later.
  const advance = order.deal.find(({ page, after }) => page === 'YuFu' && after === order);
  if (advance) takeFrom(office, advance, receipt);
}

export const story: Story = {
  'CaiGouDD approved'(office, order) {
    if (!order.party.terms) office.plan(0, () => apply(office, order, '预付款'));
  },
  'RuKu written'(office, receipt) {
    const { random } = office;
    office.plan(random.whole(5, 20), () => {
      reconcile(office, 'DuiZhangCG', receipt);
      office.mark(receipt, 'reconciled');
    });
    if (receipt.party.terms) {
      // Terms are scaled by 5/7 and the request goes out 5 earlier, leaving time for approval and
      // payment. Terms of 30 give 21.4 - 5, about 16.4; terms of 7 give 0.
      office.plan((receipt.party.terms * 5) / 7 - 5, () => apply(office, receipt, '货款'));
    } else {
      offset(office, receipt);
    }
  },
  'CGFuKuanSQ approved'(office, application) {
    const goods = application.after!;
    // after is the bill the money was requested for. A receipt waits a little longer for its
    // payment, an order is paid as soon as the plan runs.
    office.plan(goods.page === 'RuKu' ? office.random.whole(3, 12) : 0, () => {
      if (goods.page === 'RuKu') {
        const { party } = application;
        close(office, office.copy('FuKuan', application, { head: account(office, party.currency) }));
        office.mark(goods, 'paid');
      } else {
        payAhead(office, 'YuFu', goods, {
          CaiGouDDNO: goods.head.PENO,
          XiaoShouNO: originOf(goods, 'XiaoShou')?.head.PENO ?? '',
        });
      }
      // Both states are needed: the handled toggles look at one, the unpaid total at the other.
      office.mark(application, 'handled');
      office.mark(application, 'paid');
    });
  },
  /** Some goods are faster than the money. */
  'CaiGouDD depositPaid': (office, order) =>
    order.deal
      .filter((bill) => bill.page === 'RuKu' && originOf(bill, 'CaiGouDD') === order)
      .forEach((receipt) => offset(office, receipt)),
  'RuKu paymentRequested'(office, receipt) {
    office.mark(originOf(receipt, 'CaiGouDD')!, 'paymentRequested');
  },
  'JGDingDan reconciled'(office, order) {
    const { random } = office;
    const statement = office.copy('DuiZhangJG', order, {
      // The processing order counts what was sent, while the statement shows ReceiveQty, so the
      // quantity is renamed on the way.
      line: ({ HasSentQty }) => ({ ReceiveQty: HasSentQty }),
    });
    // Two separate plans with overlapping ranges, so a statement may be paid before it is
    // invoiced.
    office.plan(random.whole(3, 20), () => office.mark(statement, 'invoiced'));
    office.plan(random.whole(10, 40), () => office.mark(statement, 'paid'));
  },
  'BGDan written'(office, declaration) {
    // Rate is a percentage of the value in RMB. An Amount of 1000 at an exchange rate of 7 and a
    // Rate of 0.5 gives 35, which is raised to 80; an Amount of 10000 gives 350. The minimum
    // applies to each line, not to the bill.
    const { CurrencyID, Rate } = declaration.head;
    office.plan(office.random.whole(1, 5), () =>
      office.copy('BGFuKuanSQ', declaration, {
        party: broker,
        // Every entry costs something, however small it is.
        line: ({ Amount }) => ({
          Amount: money(Math.max(80, (Number(Amount) * rates[CurrencyID as Currency] * Number(Rate)) / 100)),
        }),
        head: { DiscountAmt: '0.00' },
      }),
    );
  },
};
