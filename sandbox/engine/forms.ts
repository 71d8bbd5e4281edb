import { later } from '../company/calendar';
import { money, rates, unitPrice } from '../company/money';
import { isNear, type Party } from '../company/parties';
import type { Random } from '../company/random';
import { companies, letterheads, partnerUsers, platforms, staffOf, type Staff } from '../company/staff';
import { documentTypes } from './catalogue';
import type { Fields, Item } from './types';

/** What is written on documents that move goods, and on those that move money. */
const remarks = [
  '客户急用，请优先安排',
  '需原装正品，附出厂检验报告',
  '送货前请电话联系',
  '按客户标签要求重新贴标',
  '随货附送货单两份',
  '批号要求一年以内',
  '分两批交货，第二批待通知',
  '真空包装，防潮',
];
const payments = [
  '按对账单金额结算',
  '请核对发票后付款',
  '月底前结清',
  '对公转账，附银行回单',
  '尾数抹零已确认',
];

/** Who brings goods to a partner, or has them fetched from him. */
function couriersOf(party: Party) {
  if (party.area === '海外') return ['迅川国际快件', '联捷国际物流'];
  return isNear(party) ? ['迅川速运', '联捷物流', '同城专送', '客户自提'] : ['迅川速运', '联捷物流'];
}

/** Whoever may have written a document in its owner's place. */
function clerksOf(page: string): Staff[] {
  const { handler = '', side } = documentTypes[page];
  if (handler.startsWith('pay/')) return staffOf('finance');
  return side === 'sale' ? staffOf('bus', 'busadmin') : staffOf('pur', 'puradmin');
}
/** Some applications for payment have no list of their own. */
export const isMoney = (page: string) =>
  /^(pay|renshi)\//.test(documentTypes[page].handler ?? '') || /F(uKuan|K)SQ$/.test(page);

const taxOf = (party: Party) => (party.currency === 'RMB' ? 13 : 0);

/** The own company that deals with a party, its letterhead and platform. */
export function houseOf({ kind, source, currency }: Party) {
  const abroad = currency !== 'RMB';
  return {
    company: companies[abroad ? 1 : 0],
    letterhead: letterheads[abroad ? 1 : 0],
    platform: platforms[kind === 'cus' && source === '官网' ? 1 : 0],
    warehouse: abroad ? '香港仓' : '深圳仓',
  };
}

/** The fields that the heads of all types share. */
export function headOf(
  page: string,
  party: Party,
  lines: Fields[],
  written: string,
  random: Random,
  currency = party.currency,
): Fields {
  const tax = taxOf(party);
  const house = houseOf(party);
  const courier = random.pick(couriersOf(party));
  const byOwner = random.chance(0.7) && !documentTypes[page].handler?.startsWith('pay/');
  const maker = byOwner ? party.owner : random.pick(clerksOf(page));
  const sum = lines.reduce((total, line) => total + Number(line.Amount), 0);
  return {
    PEDate: written.slice(0, 10),
    CreateTime: written,
    VendorID: party.id,
    CompanyName: party.CompanyName,
    CompanyName2: '',
    Types: '0',
    OwnerID: party.owner.name,
    OwnerID_text: party.owner.name,
    UserName: maker.name,
    UserId: maker.name,
    UserId_text: maker.name,
    GenDanID_text: maker.name,
    CurrencyID: currency,
    ExchangeRate: unitPrice(rates[currency]),
    Tax: tax,
    Tax_text: tax ? '增值税13%' : '不开票0',
    SubTotalAddTax: money(sum),
    SubTotalNoTax: money((sum * 100) / (100 + tax)),
    PayAmount: money(sum),
    RMBPayAmount: money(sum * rates[currency]),
    PayMoneyDate: later(written, party.terms),
    PayMethod: party.terms ? `月结${party.terms}天` : '款到发货',
    DeliveryFeeBy_text: random.pick(['我方承担', '对方承担']),
    DeliveryAddress: courier === '客户自提' ? '自提' : '快递',
    KuaiDiCompanyID: courier,
    KuaiDiBillNO: '',
    ContactID: party.contacts[0].Contact,
    Address: party.address,
    TaiTouID_text: house.letterhead.company,
    PingTaiID_text: house.platform.company,
    Source: party.source,
    WareHouse: house.warehouse,
    ReceiveDate: '',
    VenPONO: '',
    HeHuoRen: lines.some((line) => line.HeHuo) ? random.pick(partnerUsers) : '',
    Descr: random.chance(0.35) ? random.pick(isMoney(page) ? payments : remarks) : '',
  };
}

/** The fields that lines of all types share; prices are those towards the document's party. */
export function lineOf(item: Item, party: Party, quantity: number, random: Random): Fields {
  const { part, customer, supplier, cost, price } = item;
  const tax = taxOf(party);
  const net = unitPrice(party.kind === 'cus' ? price : cost);
  const withTax = unitPrice(Number(net) * (1 + tax / 100));
  const costInRMB = cost * rates[supplier.currency];
  const priceInRMB = price * rates[customer.currency];
  const profit = money(quantity * (priceInRMB - costInRMB));
  const percent = `${(((priceInRMB - costInRMB) / priceInRMB) * 100).toFixed(2)}%`;
  // One literal, as thousands of these are written: spreading objects into each other takes ten times as long.
  return {
    ProductID: part.ProductID,
    PartNo: part.PartNo,
    Brand: part.Brand,
    Pack: part.Pack,
    Type: part.Type,
    DC: item.DC,
    COO: part.COO,
    SiYin: part.PartNo.replace(/[^A-Z0-9]/g, '').slice(0, 6),
    MaterialNO: item.MaterialNO,
    SPQ: part.SPQ,
    SPQLow: Math.max(1, Math.round(part.SPQ / 10)),
    Unit: 'PCS',
    NewOld: '全新原装',
    PartNoState: '量产',
    TechniqueData: part.Type,
    PartMemo2: item.made,
    WareHouse: houseOf(supplier).warehouse,
    KuWei: item.KuWei,
    Qty: item.qty,
    StockQty: quantity + random.whole(0, 4) * part.SPQ,
    realStockQty: random.whole(0, 6) * part.SPQ,
    NeedQty: 0,
    UPNoTax: net,
    UPNoShowTax: net,
    UPIncludeTax: withTax,
    RealUPNoTax: net,
    RealUPIncludeTax: withTax,
    Amount: money(quantity * Number(withTax)),
    InPrice: unitPrice(cost),
    InCurrencyID: supplier.currency,
    InExchangeRate: unitPrice(rates[supplier.currency]),
    InTax: taxOf(supplier),
    RMBProfit: profit,
    RMBProfitPercent: percent,
    RMBYuJiProfit: profit,
    RMBYuJiProfitPercent: percent,
    LowSalePrice: unitPrice(part.cost * 1.05),
    SuggestSalePrice: unitPrice(part.cost * 1.25),
    YongJinFenTanPrice: '0.0000',
    YongJinAmount: '0.00',
    IfYongJinFromMaterial: '否',
    YunFeiFenTanPrice: '0.0000',
    OtherFenTanPrice: '0.0000',
    FenRun: item.partner ? '30%' : '',
    HeHuo: item.partner,
    SalesOwnerID: customer.owner.name,
    InPurchaserID: supplier.owner.name,
    Stock_OwnerID_ShowText: supplier.owner.name,
    Stock_VendorID_ShowText: supplier.CompanyName,
    LT: random.pick(['现货', '3-5天', '1-2周']),
    DeliveryDate: item.due,
    ReplacePartNo: '',
    ReplaceBrand: '',
    CusPONO: '',
    VenPONO: '',
    XiaoShouNO: '',
    XiaoShouItem: '',
    Descr: random.chance(0.1) ? '卷带包装，勿拆封' : '',
    S1: '',
    S2: '',
    S3: '',
    S4: '',
    S5: '',
  };
}
