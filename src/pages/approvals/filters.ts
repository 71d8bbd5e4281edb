/*
 * Describes for each kind of approval the criteria its list starts with and the drawer in which a
 * user changes them. Small groups of criteria are spread into larger ones, and `filter` joins such
 * an object with its toggles and blocks of fields. Kinds that search alike share one result, or
 * one function that is called with the block for customers or for suppliers. As the order of the
 * criteria counts, groups can't be rearranged freely even where the values would stay the same.
 */
import type { Criteria, Criterion } from '@/components/list/criteria';
import {
  billNumber,
  customer,
  departmentCell,
  FilterAmount,
  FilterBrand,
  FilterDateSelect,
  FilterDepartment,
  FilterNumber,
  FilterOwner,
  FilterPENO,
  FilterTypeCustomer,
  FilterTypeSuper,
  partNumber as partNumberCell,
  row,
  supplier,
  bank,
} from '@/components/list/filters/presets';
import { alone, opposites } from '@/components/list/filters/toggles';
import type { Block, Cell, Drawer, Toggle } from '@/components/list/filters/types';
import {
  allDates,
  amounts,
  billDates,
  brandAndPackage,
  department,
  more,
  numberAndRemark,
  off,
  ownerAndCompany,
  partNumber,
  party,
  shipment,
} from '@/documents/engine/criteria';
import type { ApprovalKey } from '@/services/approvalTypes';
import {
  areas,
  customerLevels,
  customerTypes,
  countries,
  expenseTypes,
  partySources,
  supplierBusinesses,
  supplierTypes,
  type OptionSource,
} from '@/services/options';

/**
 * The two halves belong together: what the drawer edits is named by a key that must be among the
 * criteria. `filter` enforces this through NoInfer, which makes the compiler take Key from the
 * criteria alone, so a toggle with an unknown key is an error instead of widening Key.
 */
interface ApprovalFilter {
  criteria: Criteria;
  drawer: Drawer;
}

/** The defaults of the criteria, in the order in which they are sent; then the toggles beside the first two, and the fields. */
const filter = <Key extends string>(
  criteria: Readonly<Record<Key, Criterion>>,
  toggles: readonly Toggle<NoInfer<Key>>[],
  ...blocks: readonly Block<NoInfer<Key>>[]
): ApprovalFilter => {
  // Each list gets this pair ahead of its own toggles. The signature doesn't demand the two keys,
  // so every criteria object has to spread the module's `scope` itself. Inside this function the
  // name means the chips, not those defaults.
  const scope = opposites(['全部审', 'allShenHe'], ['仅自己审', 'selfShenHe']);
  return {
    criteria,
    drawer: { blocks: [{ kind: 'toggles', title: '更多筛选', chips: [...scope, ...toggles] }, ...blocks] },
  };
};

/**
 * Lists start narrowed to 仅自己审. The two values are opposites, to match the pair of chips that
 * `filter` adds.
 */
const scope = { allShenHe: false, selfShenHe: true };
const owner = ownerAndCompany();
/**
 * Names its two arguments instead of relying on the defaults as `owner` does. It reaches the lists
 * through signedByCode, so the two variants aren't interchangeable in a list.
 */
const ownerByCode = ownerAndCompany('OwnerID', 'CompanyID');
/**
 * Reaches most of its lists through `application`. In yangpin and zhijian it is spread alone
 * between the dates and the part, a place that `detailed` can't offer, so those two write out the
 * groups one by one.
 */
const invoiceType = { MainField: 'Tax', MainField_text: '发票类型' };
/** What most lists search in: the dates, a part and the other company. */
const start = { ...allDates, ...partNumber, ...party };
/**
 * When groups are spread, a repeated key keeps the position of its first appearance but takes the
 * value of its last. Adding a key to one group can therefore change a value set by another without
 * moving it.
 */
const detailed = { ...start, ...brandAndPackage, ...billDates };
/** Applications say more, though no field edits it. */
const application = { PayMoneyDate_text: '应付', ...invoiceType, ShouKuanDate_text: '收款', ...detailed };
/** And what comes last: the document's number, and who is in charge. */
const signed = { ...shipment, ...numberAndRemark, ...owner };
/**
 * Differs from `signed` in two ways: it has no shipment group, and it takes ownerByCode in place
 * of `owner`.
 */
const signedByCode = { ...numberAndRemark, ...ownerByCode };
/**
 * The base for both commission applications, bgfukuansq and jgdingdan, which add the scope and
 * their own switches. The return applications spread `application` and `signed` themselves,
 * because they have no department.
 */
const applied = { ...application, ...signed, ...department };

/**
 * Each list that uses this row also spreads `department`, since the second cell needs its
 * criteria; a list without them has to take FilterPENO or FilterNumber instead.
 */
const FilterPENODepartment = row(billNumber, departmentCell);

/**
 * Shared by the seven kinds whose keys begin with xiaoshou, so a change here reaches all of them.
 * The six keys given to `off` are the same six that the toggles name: a new toggle needs its key
 * in both places, or it has no default among the criteria.
 */
const salesOrders = filter(
  {
    ...department,
    ...detailed,
    ...numberAndRemark,
    ...owner,
    ...scope,
    ...off('nochuhuo', 'chuhuo', 'noxstuihuo', 'isxstuihuo', 'chuhuo_part', 'havestock_part'),
  },
  [
    ...opposites(['未出货', 'nochuhuo'], ['已出货', 'chuhuo']),
    alone('未退货', 'noxstuihuo'),
    alone('已退货', 'isxstuihuo'),
    alone('部分出', 'chuhuo_part'),
    alone('部分到', 'havestock_part'),
  ],
  FilterTypeCustomer,
  FilterBrand('XiaoShou'),
  FilterDateSelect,
  FilterPENO,
  FilterOwner,
  FilterDepartment,
);

/**
 * Shared by chuhuo and chuhuo_lirun. RuKu_PENO is written between two groups because its place
 * counts; being followed by numberAndRemark, it would also lose its value to that group if the
 * group held the same key.
 */
const shipmentApplications = filter(
  {
    ...detailed,
    RuKu_PENO: '申请单',
    ...numberAndRemark,
    ...owner,
    ...scope,
    ...off('nochuhuodan', 'chuhuodan', 'isshenhe', 'isnoshenhe', 'isbeihuo', 'isnobeihuo'),
    ...more,
  },
  [
    ...opposites(['仅未出货', 'nochuhuodan'], ['仅已出货', 'chuhuodan']),
    alone('审核', 'isshenhe'),
    alone('待审核', 'isnoshenhe'),
    ...opposites(['已备货', 'isbeihuo'], ['未备货', 'isnobeihuo']),
  ],
  FilterTypeCustomer,
  FilterDateSelect,
  FilterPENO,
  FilterOwner,
);

/** Those whom the documents are about. */
type Parties = typeof FilterTypeCustomer | typeof FilterTypeSuper;

/**
 * Called with FilterTypeCustomer for xstuihuosq and with FilterTypeSuper for tuihuosq. Just the
 * first block of the drawer differs; criteria and toggles are the same for both.
 */
const returnApplications = (parties: Parties) =>
  filter(
    {
      ...application,
      ...signed,
      ...scope,
      ...off('notuihuo', 'tuihuo', 'isshenhesq', 'isnoshenhe'),
    },
    [
      ...opposites(['未退货', 'notuihuo'], ['已退货', 'tuihuo']),
      alone('待申请', 'isshenhesq'),
      alone('待审核', 'isnoshenhe'),
    ],
    parties,
    FilterDateSelect,
    FilterNumber,
    FilterOwner,
  );

/**
 * Shared by caigoudd and caigoudd_gz. The order of the chips is independent of the order of the
 * keys in `off`: here they agree, while in yangpin 未退货 comes before 已退货 as a chip although its key
 * stands second in `off`.
 */
const purchaseOrders = filter(
  {
    ...detailed,
    ...signed,
    ...scope,
    ...off('noruku', 'ruku', 'nofksq', 'fksq', 'yufukuan', 'notyufukuan'),
  },
  [
    ...opposites(['未入库', 'noruku'], ['已入库', 'ruku']),
    ...opposites(['未申款', 'nofksq'], ['已申款', 'fksq']),
    ...opposites(['已付定金', 'yufukuan'], ['未付定金', 'notyufukuan']),
  ],
  FilterTypeSuper,
  FilterBrand('CaiGouDD'),
  FilterDateSelect,
  FilterPENO,
  FilterOwner,
);

/**
 * Shared by rukutz and ruku. It combines `start` with billDates because `detailed` would bring in
 * the brand and package as well. The criterion `ruku` stands for the chip 已入库 and isn't linked to
 * the approval key of the same spelling.
 */
const receipts = filter(
  {
    ...start,
    ...billDates,
    RuKu_PENO: '通知单',
    ...signedByCode,
    ...scope,
    ...off('nonahuo', 'nahuo', 'noruku', 'ruku', 'shansong'),
    ...more,
  },
  [
    ...opposites(['未拿', 'nonahuo'], ['已拿', 'nahuo']),
    ...opposites(['未入库', 'noruku'], ['已入库', 'ruku']),
    alone('仅快送', 'shansong'),
  ],
  FilterTypeSuper,
  FilterDateSelect,
  FilterNumber,
  FilterOwner,
);

/**
 * Gives XSShouKuanTZ the customer block and cgfukuansq the supplier block. `amounts` and
 * FilterAmount go together: each list with that block spreads that group, because the block needs
 * its criteria.
 */
const payments = (parties: Parties) =>
  filter(
    {
      ...start,
      ...billDates,
      RuKu_PENO: '通知单',
      ...signedByCode,
      ...amounts,
      ...scope,
      ...off('nostate', 'state', 'chaoqi', 'isshenhe', 'isnoshenhe'),
    },
    [
      ...opposites(['仅未处理', 'nostate'], ['仅已处理', 'state']),
      alone('超期未付', 'chaoqi'),
      ...opposites(['审核', 'isshenhe'], ['待审核', 'isnoshenhe']),
    ],
    parties,
    FilterDateSelect,
    FilterAmount,
    FilterPENO,
    FilterOwner,
  );

/**
 * Built like `payments`, but with 对账单 as the label of the number, FilterNumber in place of
 * FilterPENO, and other switches. Labels and keys are fixed for both parties, so wording for one
 * side alone would need another parameter.
 */
const reconciliations = (parties: Parties) =>
  filter(
    {
      ...start,
      ...billDates,
      RuKu_PENO: '对账单',
      ...signedByCode,
      ...amounts,
      ...scope,
      ...off('noshoukuan', 'shoukuan', 'nofapiao', 'fapiao'),
    },
    [
      ...opposites(['未收款', 'noshoukuan'], ['已收款', 'shoukuan']),
      ...opposites(['未开票', 'nofapiao'], ['已开票', 'fapiao']),
    ],
    parties,
    FilterDateSelect,
    FilterAmount,
    FilterNumber,
    FilterOwner,
  );

/**
 * `const Key` keeps the key as a literal type, and `satisfies` checks the shape without widening
 * it. With a plain string as its key, the cell would no longer fit the keys that `filter` takes
 * from the criteria.
 */
const choice = <const Key extends string>(key: Key, placeholder: string, options: OptionSource) =>
  ({ kind: 'choice', key, placeholder, options }) satisfies Cell;
/**
 * Derives the placeholder from the title: `titled('LevelCode', '客户等级', customerLevels)` shows 客户等级
 * as the title and 请选择客户等级 as the placeholder. Pass the bare noun, since 请选择 is put in front of
 * it. Fields without a title call `choice` with the whole placeholder.
 */
const titled = <const Key extends string>(key: Key, title: string, options: OptionSource) => ({
  ...choice(key, `请选择${title}`, options),
  title,
});

/** The filter drawer of each approval list. */
export const approvalFilters: Record<ApprovalKey, ApprovalFilter> = {
  xiaoshou: salesOrders,
  xiaoshou_price: salesOrders,
  xiaoshou_saleprice: salesOrders,
  xiaoshou_gz: salesOrders,
  xiaoshou_credit: salesOrders,
  xiaoshou_chaoqi: salesOrders,
  xiaoshou_beihuo: salesOrders,
  xsbeihuo: filter(
    {
      ...detailed,
      ...numberAndRemark,
      ...department,
      ...owner,
      ...scope,
      ...off('nochuhuo', 'yushoukuan'),
    },
    [alone('仅未出货', 'nochuhuo'), alone('已收定金', 'yushoukuan')],
    FilterTypeCustomer,
    FilterDateSelect,
    FilterOwner,
    FilterPENODepartment,
  ),
  baojiadan: filter(
    { ...detailed, RuKu_PENO: '报价单', ...numberAndRemark, ...owner, ...scope },
    [],
    FilterTypeCustomer,
    FilterDateSelect,
    FilterNumber,
    FilterOwner,
  ),
  yangpin: filter(
    {
      ...department,
      ...allDates,
      ...invoiceType,
      ...partNumber,
      ...party,
      ...brandAndPackage,
      ...billDates,
      ...signed,
      ...scope,
      ...off('isshenhesq', 'ischuhuo', 'isxstuihuo', 'noxstuihuo', 'isnoshenhe', 'isshenhe'),
    },
    [
      alone('待申请', 'isshenhesq'),
      alone('已申请', 'ischuhuo'),
      alone('未退货', 'noxstuihuo'),
      alone('已退货', 'isxstuihuo'),
      alone('待审核', 'isnoshenhe'),
      alone('审核', 'isshenhe'),
    ],
    FilterTypeCustomer,
    FilterBrand('XiaoShou'),
    FilterDateSelect,
    FilterPENO,
    FilterOwner,
    FilterDepartment,
  ),
  chuhuo: shipmentApplications,
  chuhuo_lirun: shipmentApplications,
  xstuihuo: filter(
    { ...detailed, ...signed, ...scope, ...off('islock', 'isnolock') },
    opposites(['锁定', 'islock'], ['未锁定', 'isnolock']),
    FilterTypeCustomer,
    FilterDateSelect,
    FilterNumber,
    FilterOwner,
  ),
  xstuihuosq: returnApplications(FilterTypeCustomer),
  caigoudd: purchaseOrders,
  caigoudd_gz: purchaseOrders,
  tuihuosq: returnApplications(FilterTypeSuper),
  zhijian: filter(
    {
      ...allDates,
      ...invoiceType,
      ...partNumber,
      ...party,
      ...brandAndPackage,
      ...billDates,
      ...signed,
      ...department,
      ...scope,
      ...off('isshenhe', 'isnoshenhe'),
    },
    [alone('审核', 'isshenhe'), alone('待审核', 'isnoshenhe')],
    FilterTypeSuper,
    FilterDateSelect,
    FilterPENODepartment,
    FilterOwner,
  ),
  rukutz: receipts,
  ruku: receipts,
  XSShouKuanTZ: payments(FilterTypeCustomer),
  cgfukuansq: payments(FilterTypeSuper),
  xsyongjinfksq: filter(
    {
      ...applied,
      ...scope,
      ...off('noyongjin', 'yongjin', 'nolock', 'lock', 'noshoukuan', 'shoukuan'),
    },
    [
      ...opposites(['未付佣金', 'noyongjin'], ['已付佣金', 'yongjin']),
      ...opposites(['未锁', 'nolock'], ['已锁', 'lock']),
      ...opposites(['未收款', 'noshoukuan'], ['已收款', 'shoukuan']),
    ],
    FilterTypeCustomer,
    FilterDateSelect,
    FilterPENODepartment,
    FilterOwner,
  ),
  cgyongjinfksq: filter(
    {
      ...applied,
      ...scope,
      ...off('noyongjin', 'nosq', 'nolock', 'lock'),
    },
    [
      alone('仅未付佣金', 'noyongjin'),
      alone('仅未申请', 'nosq'),
      ...opposites(['未锁', 'nolock'], ['已锁', 'lock']),
    ],
    FilterTypeSuper,
    FilterDateSelect,
    FilterPENODepartment,
    FilterOwner,
  ),
  xsfapiaosq: filter(
    {
      ...start,
      ...billDates,
      RuKu_PENO: '通知单',
      ...signedByCode,
      ...department,
      ...amounts,
      ...scope,
      ...off('nostate', 'state'),
    },
    opposites(['仅未处理', 'nostate'], ['仅已处理', 'state']),
    row(partNumberCell),
    row({ ...billNumber, title: undefined }, { ...customer, placeholder: '请选择客户' }),
    FilterDateSelect,
    FilterAmount,
    FilterOwner,
  ),
  bgfukuansq: filter(
    {
      ...applied,
      ...scope,
      ...off('nostate', 'state'),
    },
    opposites(['仅未处理', 'nostate'], ['仅已处理', 'state']),
    FilterTypeSuper,
    FilterDateSelect,
    FilterPENODepartment,
    FilterOwner,
  ),
  qitazcsq: filter(
    {
      ...start,
      ...billDates,
      ...signedByCode,
      ...amounts,
      SZType: '',
      BankID: '',
      BankID_text: '',
      ...scope,
      ...off('islock', 'isnolock'),
    },
    opposites(['锁定', 'islock'], ['未锁定', 'isnolock']),
    row(choice('SZType', '请选择支出类别', expenseTypes), bank('请选择支出银行')),
    FilterDateSelect,
    FilterAmount,
    FilterPENO,
    FilterOwner,
  ),
  duizhangxs: reconciliations(FilterTypeCustomer),
  duizhangcg: reconciliations(FilterTypeSuper),
  cus: filter(
    {
      ...start,
      ...billDates,
      ...owner,
      CusVenType: '',
      LevelCode: '',
      CusVenArea: '',
      CusVenSource: '',
      Country: '',
      ...scope,
      ...off('onlyChuHuoDan', 'onlyShenHe', 'onlyShenHeyes', 'isBlack'),
    },
    [
      alone('仅成交客户', 'onlyChuHuoDan'),
      alone('仅未审核', 'onlyShenHe'),
      alone('仅已审核', 'onlyShenHeyes'),
      alone('黑名单', 'isBlack'),
    ],
    row(choice('CusVenType', '请选择客户类型', customerTypes), customer),
    row(titled('LevelCode', '客户等级', customerLevels), titled('CusVenArea', '客户区域', areas)),
    FilterDateSelect,
    row(titled('CusVenSource', '来源', partySources), titled('Country', '国家地区', countries)),
    FilterOwner,
  ),
  sup: filter(
    {
      ...scope,
      ...off('onlyShenHe', 'onlyShenHeyes', 'onlyRuKu', 'isBlack'),
      ...party,
      ...billDates,
      OwnerTypeValue_text: '',
      OwnerTypeValue: '',
      CompanyTypeValue_text: '',
      CompanyTypeValue: '',
      CusVenType: '',
      CusVenSource: '',
      MainDeal: '',
    },
    [
      alone('仅未审核', 'onlyShenHe'),
      alone('仅已审核', 'onlyShenHeyes'),
      alone('仅已成交', 'onlyRuKu'),
      alone('黑名单', 'isBlack'),
    ],
    row(choice('CusVenType', '请选择供应商类型', supplierTypes), {
      ...supplier,
      placeholder: '请选择供应商名称',
    }),
    row(
      choice('CusVenSource', '请选择来源', partySources),
      choice('MainDeal', '请选择主营业务', supplierBusinesses),
    ),
    FilterDateSelect,
    FilterOwner,
  ),
  jgdingdan: filter(
    {
      ...applied,
      CusVenType: '',
      ...scope,
      ...off('chuhuodan', 'ruku', 'nochuhuodan', 'gongxiang', 'noduizhang', 'duizhang'),
    },
    [
      ...opposites(['仅未完工', 'chuhuodan'], ['仅已完工', 'ruku'], ['仅未出库', 'nochuhuodan']),
      alone('共享订单', 'gongxiang'),
      ...opposites(['未对账', 'noduizhang'], ['已对账', 'duizhang']),
    ],
    row(partNumberCell, choice('CusVenType', '请选择供应商类型', supplierTypes)),
    FilterDateSelect,
    FilterPENODepartment,
    FilterOwner,
  ),
};
