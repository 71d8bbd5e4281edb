import { money, rates, type Currency } from '../../company/money';
import { banks } from '../../company/staff';
import { gross, inRMB } from '../../engine/amounts';
import { originOf, type Office } from '../../engine/office';
import type { Bill, DocumentType, Fields, Item, ToldBill } from '../../engine/types';

/** What a document about money says of the goods that it settles: a shipment or a goods receipt. */
export function goodsLines(goods: ToldBill) {
  const { PENO, PEDate, Tax, CurrencyID, ExchangeRate } = goods.head;
  const sold = goods.page === 'ChuHuoDan';
  const numbers: Fields = sold
    ? { XiaoShouNO: originOf(goods, 'XiaoShou')!.head.PENO, ChuHuoDanNO: PENO }
    : { CaiGouDDNO: originOf(goods, 'CaiGouDD')!.head.PENO, RuKuNO: PENO };
  return (line: Fields, _: Item, place: number): Fields => {
    const quantity = line[sold ? 'HasSentQty' : 'ReceiveQty'];
    return {
      ...numbers,
      ...{ PEDate, Tax, CurrencyID, ExchangeRate },
      ChuHuoDanItem: place + 1,
      RuKuItem: place + 1,
      Qty: quantity,
      HasSentQty: quantity,
      ReceiveQty: quantity,
      ...paid(line.Amount, CurrencyID),
    };
  };
}

export const paid = (Amount: string | number, currency: string | number): Fields => ({
  Amount,
  HasPaid: Amount,
  RMBHasPaid: money(Number(Amount) * rates[currency as Currency]),
});

/** An invoice names the goods in its own way. */
export function invoiceLines(goods: ToldBill) {
  const about = goodsLines(goods);
  return (line: Fields, item: Item, place: number): Fields => {
    const fields = about(line, item, place);
    return {
      ...fields,
      Type_FaPiao: `*电子元件*${line.Type}`,
      PartNo_FaPiao: line.PartNo,
      CusPartNo: line.MaterialNO,
      InvoiceQty: fields.Qty,
      InvoiceQtys: fields.Qty,
      InvoiceQty_Real: fields.Qty,
      InvoiceAmount: line.Amount,
      HasInvoice: fields.Qty,
    };
  };
}

const accounts: Record<Currency, typeof banks> = {
  RMB: banks.slice(0, 2),
  USD: [banks[2]],
  HKD: [banks[3]],
  EUR: [banks[2]],
};

/** The own account that money in this currency goes through, and that nothing was taken off. */
export function account({ random }: Office, currency: Currency): Fields {
  const { BillID, BankName } = random.pick(accounts[currency]);
  return {
    BankID: BillID,
    BankID_text: BankName,
    DiscountAmt: '0.00',
    Balance: '0.00',
    DeliveryCharge_YF: '0.00',
  };
}

/** The accountants check most of what was booked, and lock it when they close the month. */
export function close(office: Office, booked: ToldBill) {
  if (office.random.chance(0.94)) {
    office.plan(office.random.whole(1, 4), () => office.mark(booked, 'checked'));
  }
  office.plan(office.random.whole(5, 30), () => office.mark(booked, 'locked'));
}

export const byBank: DocumentType['criteria'] = {
  BankID: ({ head }: Bill, id) => String(head.BankID) === id,
};
export const checks = { noduizhang: '!checked', duizhang: 'checked' };
export const locks = { nolock: '!locked', lock: 'locked' };
export const handled = { nostate: '!handled', state: 'handled' };

export const byFinance = (path: string) => ({ path, by: ['admin' as const, 'finance' as const] });

/** Whether this has happened to the document, or to the goods that it settles. */
export const settled =
  (state: string) =>
  ({ states, lines: [{ ChuHuoDanNO, RuKuNO }], deal }: Bill) =>
    states.has(state) ||
    deal.some(({ head, states: goods }) => head.PENO === (ChuHuoDanNO ?? RuKuNO) && goods.has(state));
const open = (state: string) => (bill: Bill) => !settled(state)(bill);

export const settlement = {
  noshoukuan: open('paid'),
  shoukuan: settled('paid'),
  nofapiao: open('invoiced'),
  fapiao: settled('invoiced'),
};
export const unpaid = (bill: Bill) => (settled('paid')(bill) ? 0 : gross(bill));

/** What is left of an advance. Goods that came in parts may have cost a cent more than their order. */
export const unused = (advance: Bill) =>
  advance.lines.reduce(
    (sum, line) => sum + Math.max(0, inRMB(advance, Number(line.Amount) - Number(line.HasPaid))),
    0,
  );

/** Money for an order whose goods are still to come. */
export function payAhead(office: Office, page: string, order: ToldBill, numbers: Fields) {
  const { party, head } = order;
  const { PEDate, CurrencyID, ExchangeRate, SubTotalAddTax: Amount } = head;
  const line = {
    ...numbers,
    ...{ PEDate, CurrencyID, ExchangeRate, Amount },
    OriginAmount: Amount,
    HasYuShou: '0.00',
    HasYuFu: '0.00',
    HasPaid: '0.00',
    DiscountAmt: '0.00',
    DeliveryCharge_YF: '0.00',
    Descr: '',
  };
  const advance = office.book(page, {
    party,
    after: order,
    lines: [line],
    head: account(office, party.currency),
  });
  close(office, advance);
  office.mark(order, 'depositPaid');
}

/** Goods are paid for out of an advance. */
export function takeFrom(office: Office, advance: ToldBill, goods: ToldBill) {
  const [line] = advance.lines;
  line.HasPaid = money(Number(line.HasPaid) + Number(goods.head.SubTotalAddTax));
  for (const state of ['depositPaid', 'paid']) office.mark(goods, state);
  office.mark(advance, 'used');
}

/** Both sides agree on what was delivered since its date. */
export const reconcile = (office: Office, page: string, goods: ToldBill) =>
  office.copy(page, goods, {
    line: goodsLines(goods),
    head: { StartDate: goods.head.PEDate, EndDate: office.inDays(0), DiscountAmt: '0.00' },
  });
