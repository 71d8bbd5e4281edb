/*
 * Collects what customers owe. A customer without terms pays an advance once the order is
 * approved, and later shipments draw on it. For other shipments a notice is written when the money
 * is due, and its approval produces the receipt of money and marks the shipment paid. Every
 * shipment gets a statement either way.
 */
import { gross, overdue, without } from '../../engine/amounts';
import { originOf } from '../../engine/office';
import type { DocumentTypes, Story } from '../../engine/types';
import {
  account,
  byBank,
  byFinance,
  checks,
  close,
  goodsLines,
  handled,
  locks,
  payAhead,
  reconcile,
  settlement,
  takeFrom,
  unpaid,
  unused,
} from './settlement';

/**
 * In XSShouKuanTZ, chaoqi stands among the criteria and not the toggles. It ignores the value sent
 * with it and lists notices that are overdue and not yet handled.
 */
export const types: DocumentTypes = {
  YuShou: {
    name: '预收款',
    handler: 'pay/yushou.ashx',
    prefix: 'YS',
    side: 'sale',
    toggles: { nohaspaid: '!used', haspaid: 'used', ...checks },
    criteria: byBank,
    totals: { 预收总额: gross, 未取用金额: unused },
    columns:
      'PEDate:订单日期 XiaoShouNO CurrencyID ExchangeRate OriginAmount:订单金额 HasYuShou:已经预收 Amount:本次预收 ' +
      'HasPaid:已冲帐 DiscountAmt:折让 DeliveryCharge_YF:客付费用 Descr CaiGouDDNO',
  },
  DuiZhangXS: {
    name: '客户对账单',
    handler: 'pay/duizhangxs.ashx',
    prefix: 'DX',
    side: 'sale',
    toggles: settlement,
    totals: { 对账总额: gross, 未收金额: unpaid },
    columns: 'PartNo Brand Pack UPNoTax:单价 HasSentQty:数量 Amount:金额',
    approvals: { duizhangxs: byFinance('DuiZhangXS') },
  },
  XSShouKuanTZ: {
    name: '收款通知',
    handler: 'renshi/xsshoukuantz.ashx',
    prefix: 'ST',
    side: 'sale',
    toggles: handled,
    criteria: { ...byBank, chaoqi: (bill) => !bill.states.has('handled') && overdue(bill) },
    totals: { 通知总额: gross, 未处理金额: without('handled') },
    columns:
      'PEDate:单据日期 ChuHuoDanNO ChuHuoDanItem ProductID:产品编码 Type PartNo Brand Pack DC CurrencyID ExchangeRate ' +
      'Tax Amount HasPaid:本次冲帐 HasSentQty:出货数量 UPNoTax:未税价 UPIncludeTax:含税价 CusPONO',
    approvals: { XSShouKuanTZ: byFinance('XSShouKuanTZ') },
  },
  ShouKuan: {
    name: '收款单',
    handler: 'pay/shoukuan.ashx',
    prefix: 'SK',
    side: 'sale',
    toggles: { ...checks, ...locks },
    criteria: byBank,
    totals: { 收款总额: gross },
    columns: 'PartNo Brand Pack UPNoTax:单价 HasSentQty:数量 Amount:金额',
  },
};

export const story: Story = {
  /** Who has no credit pays before anything is bought for him. */
  'XiaoShou approved'(office, order) {
    if (order.party.terms) return;
    office.plan(1, () => payAhead(office, 'YuShou', order, { XiaoShouNO: order.head.PENO, CaiGouDDNO: '' }));
  },
  'ChuHuoDan written'(office, shipment) {
    const { random } = office;
    // Planned before the advance is looked at, because the return below would otherwise leave
    // prepaid shipments without a statement.
    office.plan(random.whole(2, 12), () => reconcile(office, 'DuiZhangXS', shipment));

    // Takes the first advance in the deal. If there is one, the shipment is settled from it and no
    // notice follows, so the customer isn't asked to pay twice.
    const advance = shipment.deal.find(({ page }) => page === 'YuShou');
    if (advance) {
      takeFrom(office, advance, shipment);
      return;
    }
    // The salesman hears of the money first, and tells the accountants what it is for.
    office.plan((shipment.party.terms * 5) / 7 + random.whole(0, 10), () => {
      // Due after the terms scaled by 5/7 plus up to 10 more: terms of 30 give between 21.4 and
      // 31.4.
      office.copy('XSShouKuanTZ', shipment, {
        line: goodsLines(shipment),
        head: { ...account(office, shipment.party.currency), Types1: '货款' },
      });
      office.mark(shipment, 'announced');
    });
  },
  'XSShouKuanTZ approved'(office, notice) {
    office.plan(office.random.whole(0, 2), () => {
      // The bank was chosen with the notice and is carried over, so that the money arrives in the
      // account it was announced for.
      const { BankID, BankID_text, DiscountAmt } = notice.head;
      close(office, office.copy('ShouKuan', notice, { head: { BankID, BankID_text, DiscountAmt } }));
      office.mark(notice, 'handled');
      // The notice only leads to the shipment, so the shipment is looked up by page. Its 'paid'
      // state removes it from the uncollected total and lets a commission follow.
      office.mark(originOf(notice, 'ChuHuoDan')!, 'paid');
    });
  },
};
