import { money, unitPrice, rates } from '../../company/money';
import { customers, providers, suppliers, type Party } from '../../company/parties';
import { gross, without } from '../../engine/amounts';
import type { Office } from '../../engine/office';
import type { Bill, DocumentType, DocumentTypes, Fields, Morning, Story } from '../../engine/types';
import { account, byBank, byFinance } from './settlement';

/** What the house pays and gets besides its deals, and what for. */
const expenses: Record<string, string[]> = {
  房租水电: ['宝安仓库租金', '办公室水电费'],
  快递费: ['上月快递费对账结算', '国际件附加费'],
  差旅费: ['拜访华东客户', '参加电子展'],
  办公用品: ['标签纸与打印耗材', '静电防护用品'],
  招待费: ['客户来访接待'],
};
const income: Record<string, string[]> = {
  利息收入: ['银行存款利息'],
  废料处理: ['旧包材与卷盘回收'],
  服务费: ['代客户烧录与编带', '来料质量赔款'],
};
export const expenseTypes = Object.keys(expenses);
export const incomeTypes = Object.keys(income);

const expenseColumns =
  'SZType:类别 Amount PEDate:订单日期 ChuHuoDanNO:订单号 CurrencyID ExchangeRate DeliveryCharge:运费金额 ' +
  'HasPaidDeliveryFee:本次付运费金额 OtherCharge:其他费用 HasPaidOtherFee:本次付其他费用 BankCharge:银行费用 ' +
  'HasPaidBankFee:本次付银行费用 BGFei:服务费 HasPaidBGFei:本次付服务费 Descr';

const categories: Pick<DocumentType, 'criteria'> = {
  criteria: {
    ...byBank,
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

function amountOf({ random }: Office, { currency }: Party): Fields {
  const Amount = money(random.whole(200, 20_000) / rates[currency]);
  return { Amount, CurrencyID: currency, ExchangeRate: unitPrice(rates[currency]) };
}

function expense(office: Office, party: Party): Fields {
  const { random } = office;
  const SZType = random.pick(expenseTypes);
  const amount = amountOf(office, party);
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
    Descr: random.pick(expenses[SZType]),
  };
}

/** Some expenses are owed for a while, others are applied for at once. */
export const morning: Morning = (office) => {
  const { random, day } = office;
  if (day % 2 === 0) {
    const party = random.pick(day % 4 ? providers : customers);
    const lines = Array.from({ length: random.whole(1, 3) }, () => expense(office, party));
    office.plan(0, () =>
      office.book(random.chance(0.5) ? 'QiTaYF' : 'QiTaZCSQ', {
        party,
        lines,
        head: { ...account(office, party.currency), Types1: '其他支出' },
      }),
    );
  }
  if (day % 3 === 0) {
    const party = random.pick(suppliers);
    const SRType = random.pick(incomeTypes);
    const line = {
      ...amountOf(office, party),
      SRType,
      CompanyName: party.CompanyName,
      PEDate: office.inDays(0),
      ChuHuoDanNO: '',
      Descr: random.pick(income[SRType]),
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
    office.plan(office.random.whole(3, 30), () =>
      office.copy('QiTaZCSQ', debt, { head: { BankID, BankID_text, Types1: '其他支出' } }),
    );
  },
  'QiTaZCSQ approved'(office, application) {
    const { BankID, BankID_text } = application.head;
    office.plan(office.random.whole(0, 3), () => {
      const head = { BankID, BankID_text, Types0: '其他支出', DiscountAmt: '0.00', Balance: '0.00' };
      lockLater(office, office.copy('QiTaZC', application, { head }));
      for (const paid of [application, application.after]) if (paid) office.mark(paid, 'paid');
      office.mark(application, 'locked');
    });
  },
  'QiTaYS written'(office, claim) {
    const { BankID, BankID_text } = claim.head;
    office.plan(office.random.whole(3, 40), () => {
      const head = { BankID, BankID_text, Types0: '其他收入', Balance: '0.00' };
      lockLater(office, office.copy('QiTaSR', claim, { head }));
      office.mark(claim, 'paid');
    });
  },
};
