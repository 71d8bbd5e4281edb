/*
 * Invents the money that moves outside the trading deals and follows it until it is settled. On
 * certain days morning draws a type, a party and amounts, and books a debt, an expense application
 * or a claim. The story carries these on: a debt becomes an application, an approved application
 * becomes an expense, and a claim becomes income. The bank account chosen at the start is handed
 * from head to head, so every step of one chain names the same bank.
 */
import { money, unitPrice, rates } from '../../company/money';
import {
  bank,
  courier,
  landlord,
  recycler,
  restaurant,
  stationer,
  suppliers,
  travelAgency,
  type Party,
} from '../../company/parties';
import { gross, without } from '../../engine/amounts';
import type { Office } from '../../engine/office';
import type { Bill, DocumentType, DocumentTypes, Fields, Morning, Story } from '../../engine/types';
import { account, byBank, byFinance } from './settlement';

interface Kind {
  /** With whom; with one of the suppliers where nobody is named. */
  party?: Party;
  /**
   * Possible descriptions, one of which is drawn for each line. The list must not be empty.
   */
  what: string[];
}

/** What the house pays and gets besides its deals. */
const expenses: Record<string, Kind> = {
  房租水电: { party: landlord, what: ['宝安仓库租金', '办公室水电费'] },
  快递费: { party: courier, what: ['上月快递费对账结算', '国际件附加费'] },
  差旅费: { party: travelAgency, what: ['拜访华东客户', '参加电子展'] },
  办公用品: { party: stationer, what: ['标签纸与打印耗材', '静电防护用品'] },
  招待费: { party: restaurant, what: ['客户来访接待', '供应商年会餐叙'] },
};
const income: Record<string, Kind> = {
  利息收入: { party: bank, what: ['银行存款利息'] },
  废料处理: { party: recycler, what: ['旧包材与卷盘回收'] },
  服务费: { what: ['来料质量赔款', '推广活动补贴'] },
};
/**
 * Taken from the keys above, so a new entry there is offered and drawn without any further change.
 */
export const expenseTypes = Object.keys(expenses);
export const incomeTypes = Object.keys(income);

const expenseColumns =
  'SZType:类别 Amount PEDate:订单日期 ChuHuoDanNO:订单号 CurrencyID ExchangeRate DeliveryCharge:运费金额 ' +
  'HasPaidDeliveryFee:本次付运费金额 OtherCharge:其他费用 HasPaidOtherFee:本次付其他费用 BankCharge:银行费用 ' +
  'HasPaidBankFee:本次付银行费用 BGFei:服务费 HasPaidBGFei:本次付服务费 Descr';

/**
 * Both type filters are given to every page here, although a line carries only one of the two
 * fields. The other is undefined and simply doesn't match.
 */
const categories: Pick<DocumentType, 'criteria'> = {
  criteria: {
    ...byBank,
    // One matching line is enough to list the bill, and a bill without lines never matches.
    SZType: ({ lines }: Bill, type) => lines.some(({ SZType }) => SZType === type),
    SRType: ({ lines }: Bill, type) => lines.some(({ SRType }) => SRType === type),
  },
};
const debt: Pick<DocumentType, 'toggles' | 'criteria'> = {
  ...categories,
  toggles: { nopay: '!paid', pay: 'paid' },
};
const booked: Pick<DocumentType, 'toggles' | 'criteria'> = {
  ...categories,
  toggles: { islock: 'locked', isnolock: '!locked' },
};

export const types: DocumentTypes = {
  QiTaYS: {
    ...debt,
    name: '其他应收',
    handler: 'pay/qitays.ashx',
    prefix: 'QS',
    totals: { 应收总额: gross, 未收金额: without('paid') },
    columns: 'SRType:类别 Amount:收入金额 Descr',
  },
  QiTaYF: {
    ...debt,
    name: '其他应付',
    handler: 'pay/qitayf.ashx',
    prefix: 'QF',
    columns: 'SZType:类别 Amount Descr',
  },
  QiTaZCSQ: {
    ...booked,
    name: '其他支出申请',
    handler: 'renshi/qitazcsq.ashx',
    prefix: 'QA',
    totals: { 申请总额: gross, 未付金额: without('paid') },
    columns: expenseColumns,
    approvals: { qitazcsq: byFinance('QiTaZCSQ') },
  },
  QiTaZC: {
    ...booked,
    name: '其他支出',
    handler: 'pay/qitazc.ashx',
    prefix: 'QZ',
    totals: { 支出总额: gross },
    columns: `OwnerID_Real:拥有人 ${expenseColumns}`,
  },
  QiTaSR: {
    ...booked,
    name: '其他收入',
    handler: 'pay/qitasr.ashx',
    prefix: 'QR',
    totals: { 收入总额: gross },
    columns:
      'SRType:类别 Amount CurrencyID ExchangeRate CompanyName:往来单位 PEDate:订单日期 ChuHuoDanNO:订单号 Descr',
  },
};

/**
 * The size is drawn in RMB and then converted, so that amounts are comparable in any currency: a
 * draw of 7000 at a rate of 7 becomes 1000 in the party's currency.
 */
function amountOf({ random }: Office, { currency }: Party): Fields {
  const Amount = money(random.whole(200, 20_000) / rates[currency]);
  return { Amount, CurrencyID: currency, ExchangeRate: unitPrice(rates[currency]) };
}

function expense(office: Office, party: Party, SZType: string): Fields {
  const { random } = office;
  const amount = amountOf(office, party);
  // The whole amount goes into one of two charges: courier costs count as delivery, everything
  // else as other. A courier line of 300 gets DeliveryCharge 300 and OtherCharge '0.00'. Each
  // charge is repeated below in its HasPaid field, so the line reads as fully paid.
  const [DeliveryCharge, OtherCharge] =
    SZType === '快递费' ? [amount.Amount, '0.00'] : ['0.00', amount.Amount];
  return {
    ...amount,
    SZType,
    PEDate: office.inDays(0),
    ChuHuoDanNO: '',
    ...{ DeliveryCharge, HasPaidDeliveryFee: DeliveryCharge, OtherCharge, HasPaidOtherFee: OtherCharge },
    ...{ BankCharge: '0.00', HasPaidBankFee: '0.00', BGFei: '0.00', HasPaidBGFei: '0.00' },
    OwnerID_Real: party.owner.name,
    Descr: random.pick(expenses[SZType].what),
  };
}

/** Some expenses are owed for a while, others are applied for at once. */
export const morning: Morning = (office) => {
  const { random, day } = office;
  // The two rhythms are independent: day 4 brings an expense, day 3 brings income and day 6 brings
  // both.
  if (day % 2 === 0) {
    const type = random.pick(expenseTypes);
    // Safe to assert because every entry in expenses names a party; one added without it would
    // fail in amountOf.
    const party = expenses[type].party!;
    // One or two lines, all of the same type and party, since the bill has a single party and
    // currency.
    const lines = Array.from({ length: random.whole(1, 2) }, () => expense(office, party, type));
    office.plan(0, () =>
      office.book(random.chance(0.5) ? 'QiTaYF' : 'QiTaZCSQ', {
        party,
        lines,
        head: { ...account(office, party.currency), Types1: '其他支出' },
      }),
    );
  }
  if (day % 3 === 0) {
    const SRType = random.pick(incomeTypes);
    // The default is used only for a type that names no party, here 服务费, and then draws one of the
    // suppliers.
    const { party = random.pick(suppliers), what } = income[SRType];
    const line = {
      ...amountOf(office, party),
      SRType,
      CompanyName: party.CompanyName,
      PEDate: office.inDays(0),
      ChuHuoDanNO: '',
      Descr: random.pick(what),
    };
    office.plan(0, () =>
      office.book('QiTaYS', { party, lines: [line], head: account(office, party.currency) }),
    );
  }
};

const lockLater = (office: Office, bill: Parameters<Office['mark']>[0]) =>
  office.plan(office.random.whole(5, 30), () => office.mark(bill, 'locked'));

export const story: Story = {
  'QiTaYF written'(office, debt) {
    const { BankID, BankID_text } = debt.head;
    // A debt joins the same path as an expense applied for at once: after the wait it becomes a
    // QiTaZCSQ, and its approval does the rest.
    office.plan(office.random.whole(3, 30), () =>
      office.copy('QiTaZCSQ', debt, { head: { BankID, BankID_text, Types1: '其他支出' } }),
    );
  },
  'QiTaZCSQ approved'(office, application) {
    const { BankID, BankID_text } = application.head;
    office.plan(office.random.whole(0, 3), () => {
      const head = { BankID, BankID_text, Types0: '其他支出', DiscountAmt: '0.00', Balance: '0.00' };
      lockLater(office, office.copy('QiTaZC', application, { head }));
      // after is the QiTaYF debt when there was one, and is missing when the application was
      // booked directly, hence the check. Both get 'paid', which takes them out of the unpaid
      // filters and totals.
      for (const paid of [application, application.after]) if (paid) office.mark(paid, 'paid');
      office.mark(application, 'locked');
    });
  },
  'QiTaYS written'(office, claim) {
    const { BankID, BankID_text } = claim.head;
    // Nobody approves a claim, so the money simply arrives after the wait. The income is written
    // first, then the claim is marked paid.
    office.plan(office.random.whole(3, 40), () => {
      const head = { BankID, BankID_text, Types0: '其他收入', Balance: '0.00' };
      lockLater(office, office.copy('QiTaSR', claim, { head }));
      office.mark(claim, 'paid');
    });
  },
};
