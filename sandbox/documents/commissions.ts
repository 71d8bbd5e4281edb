/*
 * Writes commission bills straight from goods that have been paid for, with no application in
 * between. The story entries react to a paid shipment or receipt and call pay, which lets about
 * one in seven through, copies the goods into a commission bill and plans its locking. The types
 * table describes the two resulting pages, which share their filters and total.
 */
import { money, unitPrice } from '../company/money';
import { banks } from '../company/staff';
import { gross } from '../engine/amounts';
import { originOf, type Office } from '../engine/office';
import type { DocumentType, DocumentTypes, Story, ToldBill } from '../engine/types';

/**
 * Spread first into both types, so a type could override any of it. BankID is compared as text,
 * since the head may hold a number while the filter value is a string.
 */
const commission: Pick<DocumentType, 'toggles' | 'totals' | 'criteria'> = {
  toggles: { nolock: '!locked', lock: 'locked' },
  totals: { 佣金总额: gross },
  criteria: { BankID: ({ head }, id) => String(head.BankID) === id },
};

export const types: DocumentTypes = {
  XSYongJin: {
    ...commission,
    name: '销售佣金',
    handler: 'pay/xsyongjin.ashx',
    prefix: 'XY',
    side: 'sale',
    columns:
      'PEDate:出货日期 ChuHuoDanNO:出货单号 ChuHuoDanItem:序号 ProductID:产品编码 Type PartNo Brand Pack CurrencyID:币种 ' +
      'ExchangeRate:汇率 YongJinFenTanPrice Amount:佣金小计 HasPaid:本次付款 HasSentQty:出货数量',
  },
  CGYongJin: {
    ...commission,
    name: '采购佣金',
    handler: 'pay/cgyongjin.ashx',
    prefix: 'CY',
    side: 'buy',
    columns:
      'Type_FaPiao:发票产品名称 PartNo_FaPiao:发票型号 CaiGouDDNO:采购订单号 RuKuNO:入库单号 RuKuItem:序号 PEDate:入库日期 ' +
      'ProductID:产品编码 Type PartNo Brand UPNoTax UPIncludeTax Tax:税点 Qty:入库量 HasInvoice:已开票数量',
  },
};

/** Some deals were brought by somebody who gets two per cent of them. */
function pay(office: Office, page: string, goods: ToldBill, quantity: string, numbers: object) {
  const { random } = office;
  if (!random.chance(0.15)) return;
  const { PEDate, Tax, CurrencyID, ExchangeRate } = goods.head;
  const bank = random.pick(banks);
  // Counts the lines across calls of the callback below, so the first line copied becomes item 1
  // and the second item 2.
  let place = 0;
  const written = office.copy(page, goods, {
    line(line) {
      // Two per cent of the line: an Amount of '1500.00' gives 30. The same share fills Amount and
      // HasPaid, so the commission is settled in full by this one bill.
      const share = money(Number(line.Amount) * 0.02);
      place++;
      return {
        ...numbers,
        Type_FaPiao: line.Type,
        PartNo_FaPiao: line.PartNo,
        ChuHuoDanItem: place,
        RuKuItem: place,
        ...{ PEDate, Tax, CurrencyID, ExchangeRate },
        Qty: line[quantity],
        HasInvoice: line[quantity],
        YongJinFenTanPrice: unitPrice(Number(line.UPIncludeTax) * 0.02),
        Amount: share,
        HasPaid: share,
      };
    },
    head: { BankID: bank.BillID, BankID_text: bank.BankName, DiscountAmt: '0.00', Balance: '0.00' },
  });
  office.plan(random.whole(5, 60), () => office.mark(written, 'locked'));
}

/**
 * The order is looked up before pay makes its draw, so every paid receipt needs a CaiGouDD behind
 * it, even when no commission follows.
 */
export const story: Story = {
  'ChuHuoDan paid': (office, shipment) =>
    pay(office, 'XSYongJin', shipment, 'HasSentQty', { ChuHuoDanNO: shipment.head.PENO }),
  'RuKu paid': (office, receipt) =>
    pay(office, 'CGYongJin', receipt, 'ReceiveQty', {
      CaiGouDDNO: originOf(receipt, 'CaiGouDD')!.head.PENO,
      RuKuNO: receipt.head.PENO,
    }),
};
