/*
 * Customers and suppliers are kept as documents on two pages of their own, and entered as the days
 * go by. Each morning adds the partners won on that day, with the barred ones, payees and
 * providers on day 0 and the newest two days before today. A partner's head is worked out from its
 * company data. Later shipments and receipts find the partner's record by its id and mark it as
 * traded.
 */
import { TODAY } from '../company/calendar';
import { money } from '../company/money';
import {
  barredCustomers,
  barredSuppliers,
  customers,
  newCustomers,
  newSuppliers,
  payees,
  providers,
  suppliers,
  type Party,
} from '../company/parties';
import { Random } from '../company/random';
import type { Office } from '../engine/office';
import type { DocumentType, DocumentTypes, Fields, Morning, Story, ToldBill } from '../engine/types';

/**
 * Both pages share these. One state serves the shipment and the receipt toggle, because customers
 * are marked by shipments and suppliers by receipts.
 */
const record = {
  toggles: {
    onlyShenHe: '!approved',
    onlyShenHeyes: 'approved',
    isBlack: 'barred',
    onlyChuHuoDan: 'traded',
    onlyRuKu: 'traded',
  },
  criteria: {
    LevelCode: ({ head }, level) => head.LevelCode === level,
    Country: ({ head }, country) => head.Country === country,
    MainDeal: ({ head }, business) => head.MainDeal === business,
  },
} satisfies Partial<DocumentType>;

export const types: DocumentTypes = {
  CusList: {
    ...record,
    name: '客户',
    prefix: 'KH',
    side: 'sale',
    approvals: { cus: { path: 'CusList', by: ['admin', 'busadmin', 'finance'] } },
  },
  SupList: {
    ...record,
    name: '供应商',
    prefix: 'GY',
    side: 'buy',
    approvals: { sup: { path: 'SupList', by: ['admin', 'puradmin', 'finance'] } },
  },
};

const businesses = ['工业控制', '汽车电子', '消费电子', '医疗设备', '通信设备', '新能源'];

/** What a foreign address ends with → the country. */
export const countries: Record<string, string> = {
  Germany: '德国',
  Japan: '日本',
  Netherlands: '荷兰',
  Singapore: '新加坡',
  Sweden: '瑞典',
  USA: '美国',
  'United Kingdom': '英国',
};

/**
 * An address abroad must end in ", " and a key of `countries`, or Country stays undefined. The
 * province is the shortest start of the address that ends in 省 or 市: 广东省深圳市 gives 广东省, and 上海市浦东新区
 * gives 上海市. Where there is none, the country stands in for it.
 */
function placeOf({ area, address }: Party) {
  if (area === '港澳台') return { Country: '中国香港', Province: '香港' };
  const Country = area === '海外' ? countries[address.split(', ').pop()!] : '中国';
  return { Country, Province: /^.+?[省市]/.exec(address)?.[0] ?? Country };
}

function headOf(party: Party): Fields {
  const { CompanyName, owner, contacts, type, area, address, source, terms, currency, kind, brands } = party;
  // Made from the party's id and apart from the office's own random source, so drawing a head
  // doesn't shift what the office draws next. The picks below depend on their order: a new one in
  // between changes those after it.
  const random = new Random(party.id);
  // Terms above 0 mean monthly settlement, and the months are rounded up: 30 days give a
  // PayMonthCnt of 1, 45 days give 2. With terms of 0 the partner pays before delivery, and the
  // monthly fields are left empty.
  const byMonth = terms > 0;
  return {
    CompanyName,
    OwnerID: owner.name,
    UserName: owner.name,
    CusVenType: type,
    CompanyType: type,
    CusVenArea: area,
    CountryArea: area,
    CusVenSource: source,
    ...placeOf(party),
    LevelCode: random.pick(['A', 'A', 'B', 'B', 'C', 'D']),
    Star: random.whole(1, 5),
    MainDeal: kind === 'cus' ? random.pick(businesses) : (brands[0] ?? type),
    Contact: contacts[0].Contact,
    Tel: contacts[0].Tel,
    Mobile: contacts[0].Tel,
    Address: address,
    ShipTo_Address: address,
    CurrencyID: currency,
    Tax_text: currency === 'RMB' ? '增值税13%' : '不开票0',
    CusCreditBalance: money(random.whole(1, 40) * 50_000),
    ...(byMonth
      ? {
          _checkbox_IfNotYueJieCusVen: '',
          NotYueJiePayment: '',
          YueJiePayment: `月结${terms}天`,
          DuiZhangDate: '每月25日',
          PayMonthCnt: Math.ceil(terms / 30),
          PayDate: '每月10日',
        }
      : {
          _checkbox_IfNotYueJieCusVen: 'on',
          NotYueJiePayment: '款到发货',
          NotYueJiePayDays: 0,
          DuiZhangDate: '',
          PayMonthCnt: '',
          PayDate: '',
        }),
  };
}

/** The company knows most of its partners from the first day on; some have come since. */
export const morning: Morning = (office) => {
  // The states are marked one by one once the record exists, since marking needs the entered
  // document.
  const enter = (page: string, parties: Party[], ...states: string[]) => {
    for (const party of parties) {
      const entered = office.record(page, party, headOf(party), party);
      for (const state of states) office.mark(entered, state);
    }
  };
  if (office.day === 0) {
    // The last to be entered lead the lists.
    enter('CusList', barredCustomers, 'barred');
    enter('SupList', barredSuppliers, 'barred');
    enter('SupList', [...payees, ...providers]);
  }
  // Compares for the very day, so that a partner is entered on one morning and not again on the
  // next.
  enter(
    'CusList',
    customers.filter(({ won }) => won === office.day),
  );
  enter(
    'SupList',
    suppliers.filter(({ won }) => won === office.day),
  );
  if (office.day === TODAY - 2) {
    enter('CusList', newCustomers);
    enter('SupList', newSuppliers);
  }
};

/**
 * The partner has to be entered before its first shipment or receipt; otherwise nothing is found
 * here and there is no record to mark.
 */
const trade = (office: Office, { party }: ToldBill) =>
  office.mark(
    office.bills.find(({ id }) => id === party.id)!,
    'traded',
  );

export const story: Story = { 'ChuHuoDan written': trade, 'RuKu written': trade };
