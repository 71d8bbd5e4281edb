/*
 * Turns fixed rows of names and addresses into the customers, suppliers and service firms of the
 * house. parties numbers the rows from a first id and draws contacts, owner, terms and more from a
 * generator seeded with that id. Customers and suppliers are then given the days on which they
 * come and go, which tradingOn compares with the day asked for. A row's place decides its id, its
 * draws and, in some lists, its days or the constant that holds it, so new rows belong at the end.
 */
import type { Currency } from './money';
import { brands } from './parts';
import { Random } from './random';
import { staffOf, type Staff } from './staff';

export interface Party {
  id: number;
  kind: 'cus' | 'sup';
  CompanyName: string;
  /**
   * Must not be empty: Office.write puts the first one on the document without a check.
   */
  contacts: { id: number; Contact: string; Tel: string }[];
  address: string;
  area: string;
  type: string;
  source: string;
  /** The salesman or buyer in charge. */
  owner: Staff;
  /**
   * Decides more than the rate: Office charges tax on RMB alone, and writes for other currencies
   * under the second company.
   */
  currency: Currency;
  /** Days until an invoice is due; 0: paid before delivery. */
  terms: number;
  /** Makers that a customer buys or a supplier carries. */
  brands: string[];
  /** Working days on which it was won and, if it stays away, lost. */
  won: number;
  /**
   * The first day on which tradingOn leaves the party out; the day before still counts.
   */
  lost: number;
}

export const customerTypes = ['终端工厂', '方案公司', '贸易商', '代工厂', '科研院所'];
export const customerAreas = ['华南', '华东', '华北', '西南', '西北', '华中', '港澳台', '海外'];
/**
 * The last entry is kept for service firms: parties leaves it out when it draws, and services sets
 * it.
 */
export const supplierTypes = ['原厂', '代理商', '贸易商', '现货商', '服务商'];
export const sources = ['老客户介绍', '展会', '官网', '电话开发', '行业平台'];

type Row = [name: string, area: string, street: string, currency?: Currency];

const customerRows: Row[] = [
  ['苏州栖川智能装备有限公司', '华东', '江苏省苏州市工业园区星湖街218号'],
  ['东莞市旭野电子科技有限公司', '华南', '广东省东莞市长安镇振安中路66号'],
  ['杭州漫石物联技术有限公司', '华东', '浙江省杭州市滨江区江陵路1916号'],
  ['深圳市拓岚医疗器械有限公司', '华南', '广东省深圳市南山区高新南九道9号'],
  ['成都朴原通信设备有限公司', '西南', '四川省成都市高新区天府五街200号'],
  ['宁波海桐汽车电子有限公司', '华东', '浙江省宁波市北仑区明州西路288号'],
  ['佛山市润禾家电制造有限公司', '华南', '广东省佛山市顺德区容桂大道中31号'],
  ['武汉光屿激光技术有限公司', '华中', '湖北省武汉市洪山区光谷大道77号'],
  ['厦门鹭鸣照明股份有限公司', '华东', '福建省厦门市集美区后溪镇岩通路12号'],
  ['北京知衡仪表有限公司', '华北', '北京市昌平区沙河镇能源东路1号'],
  ['惠州市景昀精密电子有限公司', '华南', '广东省惠州市仲恺高新区惠风四路15号'],
  ['无锡砺行机器人有限公司', '华东', '江苏省无锡市新吴区净慧东道90号'],
  ['珠海澜山储能科技有限公司', '华南', '广东省珠海市香洲区唐家湾镇金唐路1号'],
  ['西安鸿雁塔测控技术有限公司', '西北', '陕西省西安市雁塔区科技二路65号'],
  ['上海屿光半导体设备有限公司', '华东', '上海市浦东新区张江路505号'],
  ['中山市晴川灯饰电器厂', '华南', '广东省中山市古镇镇同益工业园A栋'],
  ['青岛舟禾海洋电子有限公司', '华北', '山东省青岛市崂山区科苑纬一路1号'],
  ['合肥稻香智控科技有限公司', '华东', '安徽省合肥市高新区望江西路800号'],
  ['长沙桔洲电源技术有限公司', '华中', '湖南省长沙市岳麓区麓谷大道627号'],
  ['重庆两江仪和电气有限公司', '西南', '重庆市渝北区金开大道68号'],
  ['天津渤云轨道交通设备有限公司', '华北', '天津市西青区海泰发展六道6号'],
  ['常州云麓新能源有限公司', '华东', '江苏省常州市武进区常武中路18号'],
  ['广州禾间智能家居有限公司', '华南', '广东省广州市黄埔区科学大道162号'],
  ['南京石楠电力自动化有限公司', '华东', '江苏省南京市江宁区秣周东路12号'],
  ['深圳市零度拾光摄影器材有限公司', '华南', '广东省深圳市宝安区福永街道凤塘大道9号'],
  ['Brightwell Instruments Ltd', '海外', '14 Foundry Lane, Reading, United Kingdom', 'USD'],
  ['Kaminari Robotics K.K.', '海外', '2-11-5 Shin-Yokohama, Yokohama, Japan', 'USD'],
  ['Tannenhof Messtechnik GmbH', '海外', 'Gewerbering 22, 89077 Ulm, Germany', 'USD'],
  ['香港启辰贸易有限公司', '港澳台', '香港九龙观塘成业街7号宁晋中心18楼', 'HKD'],
  ['香港衡远电子有限公司', '港澳台', '香港新界荃湾沙咀道6号嘉达环球中心9楼', 'HKD'],
  [
    '广东粤西沿海新能源汽车充电基础设施建设运营与维护技术服务股份有限公司湛江分公司',
    '华南',
    '广东省湛江市霞山区人民大道南42号',
  ],
];

const supplierRows: Row[] = [
  ['深圳市芯渡电子有限公司', '华南', '广东省深圳市福田区华强北路1019号'],
  ['上海启岩半导体有限公司', '华东', '上海市闵行区紫秀路100号'],
  ['深圳市瀚桥元器件有限公司', '华南', '广东省深圳市福田区振兴路101号'],
  ['北京云杉微电子有限公司', '华北', '北京市海淀区中关村东路18号'],
  ['南京梧桐里电子有限公司', '华东', '江苏省南京市玄武区珠江路88号'],
  ['东莞市恒立接插件有限公司', '华南', '广东省东莞市石碣镇崇焕路33号'],
  ['厦门海沧集芯贸易有限公司', '华东', '福建省厦门市海沧区沧虹路93号'],
  ['深圳市木棉被动元件有限公司', '华南', '广东省深圳市龙华区民治大道152号'],
  ['成都锦里电子器材有限公司', '西南', '四川省成都市武侯区一环路南三段14号'],
  ['Northgate Components Pte Ltd', '海外', '31 Kaki Bukit Road 3, Singapore', 'USD'],
  ['Silverline Distribution Inc.', '海外', '480 Harbor Blvd, San Mateo, USA', 'USD'],
  ['香港联达芯片有限公司', '港澳台', '香港九龙湾宏光道1号亿京中心A座', 'HKD'],
  ['香港沛源电子有限公司', '港澳台', '香港新界沙田安平街8号伟达中心', 'USD'],
];

/** They deliver no goods: they clear them at the customs, forward or process them. */
const providerRows: Row[] = [
  ['深圳市通和报关有限公司', '华南', '广东省深圳市福田区福强路3028号'],
  ['深圳市捷港国际货运代理有限公司', '华南', '广东省深圳市盐田区海景二路1022号'],
  ['东莞市精卓芯片烧录加工厂', '华南', '广东省东莞市塘厦镇科苑城19号'],
  ['苏州诚贴电子加工有限公司', '华东', '江苏省苏州市吴中区木渎镇珠江南路378号'],
];

/** The house pays them for other things than goods. */
const payeeRows: Row[] = [
  ['深圳市宝安恒信物业管理有限公司', '华南', '广东省深圳市宝安区新安街道创业二路88号'],
  ['迅川速运（深圳）有限公司', '华南', '广东省深圳市宝安区航城大道166号'],
  ['深圳市行远商务旅行社有限公司', '华南', '广东省深圳市福田区深南中路2010号'],
  ['深圳市卓文办公用品有限公司', '华南', '广东省深圳市福田区华发北路30号'],
  ['深圳市渔人码头餐饮有限公司', '华南', '广东省深圳市南山区望海路1166号'],
  ['南湾银行深圳分行', '华南', '广东省深圳市福田区金田路4028号'],
  ['东莞市绿循再生资源有限公司', '华南', '广东省东莞市凤岗镇雁田工业区9号'],
];

/** Entered lately: nobody has traded with them yet. */
const newCustomerRows: Row[] = [
  ['嘉兴禾序自动化设备有限公司', '华东', '浙江省嘉兴市南湖区亚太路522号'],
  ['深圳市凌波无人系统有限公司', '华南', '广东省深圳市南山区沙河西路1801号'],
  ['绵阳市远山雷达技术研究所', '西南', '四川省绵阳市科创园区九洲大道315号'],
  ['Lindqvist Hydroteknik AB', '海外', 'Hamngatan 12, 411 14 Göteborg, Sweden', 'EUR'],
];
const newSupplierRows: Row[] = [
  ['珠海市屿芯电子有限公司', '华南', '广东省珠海市香洲区人民西路291号'],
  ['合肥江淮集成电路销售有限公司', '华东', '安徽省合肥市经开区锦绣大道99号'],
  ['Harrowgate Semiconductors BV', '海外', 'Strijp-S 14, Eindhoven, Netherlands', 'EUR'],
];

/** On the black list: nobody trades with them any more. */
const barredCustomerRows: Row[] = [['汕头市祥昌电器贸易行', '华南', '广东省汕头市金平区潮汕路94号']];
const barredSupplierRows: Row[] = [['深圳市佰迅芯城电子经营部', '华南', '广东省深圳市福田区振华路55号']];

/**
 * One surname per character, as contactsOf spreads the string; a surname of two characters would
 * be torn in two.
 */
const surnames = '赵钱孙李王冯褚卫蒋沈韩杨朱秦尤许吕施张孔曹严华金魏陶姜谢邹喻柏章云葛范彭鲁韦马苗方俞任袁柳';
const givenNames = [
  '丽',
  '伟',
  '静',
  '海涛',
  '雪梅',
  '志豪',
  '晓燕',
  '建平',
  '婷婷',
  '俊杰',
  '慧',
  '少华',
  '玉兰',
  '晨',
];

/** Names and telephone numbers as they are usual where an address lies. "#" is any figure. */
const abroad: Record<string, { names: string[]; Tel: string }> = {
  香港: { names: ['陳嘉敏', '黃志明', 'Kelvin Lau', '何穎欣', 'Winnie Cheung'], Tel: '+852 9### ####' },
  'United Kingdom': {
    names: ['Oliver Bennett', 'Charlotte Hughes', 'James Whitfield'],
    Tel: '+44 7### ######',
  },
  Japan: { names: ['佐藤 健一', '高橋 美咲', '中村 翔太'], Tel: '+81 90 #### ####' },
  Germany: { names: ['Jonas Weber', 'Katrin Vogel', 'Stefan Brandt'], Tel: '+49 151 #######' },
  Singapore: { names: ['Tan Wei Ling', 'Marcus Lim', 'Priya Nair'], Tel: '+65 8### ####' },
  USA: { names: ['Emily Carter', 'Michael Reyes', 'Dana Whitman'], Tel: '+1 650 ### ####' },
  Sweden: { names: ['Elin Lindqvist', 'Oskar Nyberg', 'Maja Ekström'], Tel: '+46 70 ### ####' },
  Netherlands: { names: ['Sanne de Vries', 'Daan Bakker', 'Femke Visser'], Tel: '+31 6 #### ####' },
};

/**
 * Looks for a key of abroad within the address; without one, names are put together at random and
 * numbers begin with 13. Contact ids are the party's with a digit appended, 5001 giving 50010,
 * 50011 and so on, so there is room for ten.
 */
function contactsOf(address: string, id: number, random: Random): Party['contacts'] {
  const place = Object.keys(abroad).find((country) => address.includes(country));
  const { names, Tel } = place ? abroad[place] : { names: [], Tel: '13#########' };
  return Array.from({ length: random.whole(1, 3) }, (_, position) => ({
    id: id * 10 + position,
    Contact: names[position] ?? random.pick([...surnames]) + random.pick(givenNames),
    Tel: Tel.replace(/#/g, () => String(random.whole(0, 9))),
  }));
}

/** What a customer's name says about him; anybody else makes things. */
const customerKinds: [RegExp, string][] = [
  [/贸易|Ltd$/, '贸易商'],
  [/研究所/, '科研院所'],
  [/精密电子|电子科技/, '代工厂'],
  [/技术|科技|智控/, '方案公司'],
];
/**
 * The first match wins, so narrow words stand before broad ones: 东莞市旭野电子科技有限公司 is caught by 电子科技
 * as 代工厂 before 科技 could make it 方案公司.
 */
const kindOfCustomer = (name: string) =>
  customerKinds.find(([words]) => words.test(name))?.[1] ?? customerTypes[0];

function parties(kind: Party['kind'], rows: Row[], firstId: number, inCharge: Staff[]): Party[] {
  // One generator for the whole list: rows added to another list change nothing here, while a
  // row's draws depend on how many the rows above have made.
  const random = new Random(firstId);
  // The properties draw in the order they are written, so moving one changes the parties. A
  // supplier carries each maker whose place plus its own divides by 3: the one at place 1 has
  // makers 2, 5 and so on, and chance adds a few more.
  return rows.map(([CompanyName, area, address, currency = 'RMB'], index) => ({
    id: firstId + index,
    kind,
    CompanyName,
    area,
    address,
    currency,
    contacts: contactsOf(address, firstId + index, random),
    type: kind === 'cus' ? kindOfCustomer(CompanyName) : random.pick(supplierTypes.slice(0, -1)),
    source: random.pick(sources),
    // The first in charge, who can log in under the role's own name, has the most to do.
    owner: random.chance(0.3) ? inCharge[0] : random.pick(inCharge),
    terms: random.pick([0, 30, 30, 45, 60, 60, 90]),
    brands:
      kind === 'cus'
        ? random.some(brands, random.whole(3, 5))
        : // Every maker has several suppliers.
          brands.filter((_, brand) => (brand + index) % 3 === 0 || random.chance(0.12)),
    won: 0,
    lost: Infinity,
  }));
}

/** Place in the list → working day. The others have been there for years, and stay. */
const wonOn: Record<number, number> = {
  13: 35,
  16: 70,
  18: 105,
  20: 130,
  21: 155,
  22: 180,
  23: 205,
  24: 228,
  26: 240,
  12: 248,
  14: 251,
  25: 249,
};
/**
 * Places in customerRows are counted from 0: number 5, the firm in Ningbo, trades up to day 194
 * and is lost on 195.
 */
const lostOn: Record<number, number> = { 5: 195, 10: 222, 19: 208, 29: 232 };

export const customers = parties('cus', customerRows, 5001, staffOf('bus')).map((party, place) => ({
  ...party,
  won: wonOn[place] ?? 0,
  lost: lostOn[place] ?? Infinity,
}));
/**
 * Three of them come later in the year. Even before that each maker has at least two suppliers,
 * since the rule of thirds in parties reaches the ten others.
 */
export const suppliers = parties('sup', supplierRows, 8001, staffOf('pur')).map((party, place) => ({
  ...party,
  won: { 6: 90, 8: 170, 11: 235 }[place] ?? 0,
}));

/**
 * Type and brands drawn by parties are overwritten: with no brands, such a firm isn't found among
 * those that carry a maker.
 */
const services = (rows: Row[], firstId: number) =>
  parties('sup', rows, firstId, staffOf('pur')).map((party) => ({ ...party, type: '服务商', brands: [] }));

/**
 * Ids 8101 to 8110 are free for these; an eleventh row would collide with the first of payees.
 */
export const providers = services(providerRows, 8101);
export const [broker, forwarder, ...processors] = providers;
export const payees = services(payeeRows, 8111);
/**
 * Taken by position, so the names must stand in the order of payeeRows; a row moved there needs
 * the same move here.
 */
export const [landlord, courier, travelAgency, stationer, restaurant, bank, recycler] = payees;

/** So near that somebody drives there and back. */
export const isNear = ({ address }: Party) => /深圳|东莞/.test(address);

/** With whom the house trades on a working day. */
export const tradingOn = (all: Party[], day: number) =>
  all.filter(({ won, lost }) => won <= day && day < lost);

/**
 * Their won and lost stay 0 and Infinity, so tradingOn would let them pass on any day; what sets
 * them apart is that they aren't in customers.
 */
export const newCustomers = parties('cus', newCustomerRows, 5101, staffOf('bus'));
export const newSuppliers = parties('sup', newSupplierRows, 8201, staffOf('pur'));

/**
 * Nothing in the party itself tells that it is barred, only the list it comes from.
 */
export const barredCustomers = parties('cus', barredCustomerRows, 5201, staffOf('bus'));
export const barredSuppliers = parties('sup', barredSupplierRows, 8301, staffOf('pur'));
