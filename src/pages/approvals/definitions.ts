/*
 * Holds what the approval screens vary by for each kind: section, roles, icon, list card, judged
 * field, head fields, columns and tabs. Shared bases for sales, purchases and finance are spread
 * first into the entries, which then state their differences. The functions at the end read the
 * same table to tell which kinds a role may approve and to group them, leaving out sections where
 * nothing remains.
 */
import type { CardLayout } from '@/components/list/cards/card';
import type { DslColumn, DslField } from '@/components/layout/layout';
import type { IconName } from '@/components/ui/Icon';
import { AllShenHeList, type ApprovalKey, type ApprovalType } from '@/services/approvalTypes';
import { belongsTo, busRole, financeRole, purRole } from '@/services/roleGroups';
import type { Role } from '@/services/state/login';
import * as heads from './heads';

/**
 * The order matters because `first` cuts from the front: `first(3)` gives 明细, 审核 and 单据, and
 * `first(4)` adds 附件. A tab inserted in the middle would change what every larger count below
 * means.
 */
const allTabs = ['明细', '审核', '单据', '附件', '图片', '审核人相关'] as const;
type ApprovalTab = (typeof allTabs)[number];
const first = (count: number): readonly ApprovalTab[] => allTabs.slice(0, count);

/** What is special about a kind of approval. */
interface ApprovalDefinition {
  /**
   * Has to match a title in `sections`, since typesIn compares the two. A value added here needs
   * an entry there as well: the `satisfies` rejects an unknown title but doesn't notice a missing
   * one, and the kinds of that section would then be in no group.
   */
  section: '销售' | '采购' | '财务' | '其他';
  /**
   * The roles that mayApprove lets through for this kind.
   */
  by: readonly Role[];
  icon: IconName;
  /** What sets it apart from its neighbours, under its name. */
  subTitle?: string;
  /** The centre shows it before anybody has chosen. */
  shown?: true;
  card: CardLayout;
  /** The field whose amount the server judges before the approval. */
  judged?: 'SubTotalAddTax' | 'PayAmount';
  head: DslField[];
  /**
   * Set for cgfukuansq and qitazcsq alone; the other kinds leave it undefined.
   */
  columns?: DslColumn[];
  /** None for a customer or supplier, who has payment terms instead. */
  tabs: readonly ApprovalTab[];
}

/**
 * Takes the key of the amount, not its value. `card('PayAmount', '业务员:')` gives two fields, PENO
 * and OwnerID; without an owner, as for jgdingdan, the spread adds nothing and PENO stands alone.
 */
const card = (amount: string, owner?: string): CardLayout => ({
  top: ['CompanyName', 'PEDate', amount],
  fields: [{ name: '单号:', key: 'PENO' }, ...(owner ? [{ name: owner, key: 'OwnerID' }] : [])],
});

/**
 * `satisfies` checks each name against IconName while `as const` keeps the literal keys, so a
 * misspelt icon fails to compile both here and where it is used.
 */
const icons = {
  order: 'material/file-document-outline',
  price: 'material/tag-outline',
  quotation: 'material/tag-text-outline',
  stamp: 'material/stamper',
  credit: 'material/credit-card-clock-outline',
  stock: 'material/package-variant-closed',
  sample: 'material/flask-outline',
  shipment: 'material/truck-outline',
  goodsBack: 'material/package-variant-closed-remove',
  inspection: 'material/clipboard-check-outline',
  receipt: 'material/package-down',
  money: 'material/cash-multiple',
  commission: 'material/hand-coin-outline',
  invoice: 'material/receipt-text-outline',
  customs: 'material/passport',
  accounts: 'material/scale-balance',
  customer: 'material/account-tie-outline',
  supplier: 'material/factory',
  processing: 'material/cog-outline',
} as const satisfies Record<string, IconName>;

/**
 * Entries spread this first, so whatever follows in an entry wins: xsbeihuo ends up with four
 * tabs, not five.
 */
const sales = {
  section: '销售',
  by: busRole,
  card: card('SubTotalAddTax', '业务员:'),
  judged: 'SubTotalAddTax',
  head: heads.HeadDSLViewXs,
  tabs: first(5),
} as const;
/**
 * Replaces everything from `sales` except `judged`, so a change of that field there reaches the
 * purchase entries too.
 */
const purchases = {
  ...sales,
  section: '采购',
  by: purRole,
  card: card('SubTotalAddTax', '采购员:'),
  head: heads.HeadDSLViewCg,
  tabs: first(4),
} as const;
/**
 * Not a complete definition: icon, card and head are missing, and the compiler makes each finance
 * entry supply them.
 */
const finance = { section: '财务', by: financeRole, judged: 'PayAmount', tabs: first(3) } as const;

/**
 * The Record type demands an entry for each key, so a lookup by BillPage needs no check for a
 * missing one. Where an entry says `judged: undefined`, as ruku and both duizhang kinds do, it
 * switches off the field that the spread base brought in. The judged field may differ from the
 * amount on the card: cgfukuansq shows PayAmount and is judged by SubTotalAddTax.
 */
export const definitions: Record<ApprovalKey, ApprovalDefinition> = {
  xiaoshou: { ...sales, icon: icons.order, shown: true },
  xiaoshou_price: { ...sales, subTitle: '最低售价', icon: icons.price, shown: true },
  xiaoshou_saleprice: { ...sales, subTitle: '标准报价', icon: icons.quotation },
  xiaoshou_gz: { ...sales, subTitle: '销售盖章', icon: icons.stamp },
  xiaoshou_credit: { ...sales, subTitle: '超期审核', icon: icons.credit, shown: true },
  xiaoshou_chaoqi: { ...sales, subTitle: '超期审核', icon: icons.credit },
  xiaoshou_beihuo: { ...sales, subTitle: '备货审核', icon: icons.stock },
  xsbeihuo: { ...sales, icon: icons.stock, tabs: first(4) },
  baojiadan: { ...sales, icon: icons.quotation, tabs: first(4) },
  yangpin: { ...sales, icon: icons.sample },
  chuhuo: { ...sales, icon: icons.shipment },
  chuhuo_lirun: { ...sales, icon: icons.shipment },
  xstuihuo: { ...sales, icon: icons.goodsBack },
  xstuihuosq: { ...sales, icon: icons.goodsBack, shown: true },
  caigoudd: { ...purchases, icon: icons.order, tabs: first(6), shown: true },
  caigoudd_gz: { ...purchases, subTitle: '采购盖章', icon: icons.stamp, tabs: first(5) },
  tuihuosq: { ...purchases, icon: icons.goodsBack, shown: true },
  zhijian: { ...purchases, icon: icons.inspection, head: heads.HeadDSLViewZhijian },
  rukutz: { ...purchases, icon: icons.receipt, shown: true },
  ruku: { ...purchases, icon: icons.goodsBack, judged: undefined, shown: true },
  XSShouKuanTZ: {
    ...finance,
    icon: icons.money,
    card: card('PayAmount', '业务员:'),
    head: heads.receiptHead,
    tabs: first(4),
    shown: true,
  },
  cgfukuansq: {
    ...finance,
    icon: icons.money,
    card: card('PayAmount', '采购员:'),
    judged: 'SubTotalAddTax',
    head: heads.paymentHead,
    columns: heads.paymentColumns,
    tabs: first(4),
    shown: true,
  },
  xsyongjinfksq: {
    ...finance,
    icon: icons.commission,
    card: card('RMBPayAmount', '业务员:'),
    head: heads.HeadDSLViewXsyjfksq,
    shown: true,
  },
  cgyongjinfksq: {
    ...finance,
    icon: icons.commission,
    card: card('RMBPayAmount', '采购员:'),
    head: heads.HeadDSLViewCgyongjinfksq,
    shown: true,
  },
  xsfapiaosq: {
    ...finance,
    icon: icons.invoice,
    card: card('SubTotalAddTax', '业务员:'),
    head: heads.HeadDSLViewXsfapiaosq,
  },
  bgfukuansq: {
    ...finance,
    icon: icons.customs,
    card: card('RMBPayAmount', '业务员:'),
    head: heads.HeadDSLViewBgfukuansq,
  },
  qitazcsq: {
    ...finance,
    icon: icons.money,
    card: card('RMBPayAmount', '拥有人:'),
    head: heads.HeadDSLViewQitazcsq,
    columns: heads.expenseColumns,
    tabs: first(4),
    shown: true,
  },
  duizhangxs: {
    ...finance,
    icon: icons.accounts,
    card: card('RMBPayAmount', '业务员:'),
    judged: undefined,
    head: heads.HeadDSLViewDuizhangxs,
  },
  duizhangcg: {
    ...finance,
    icon: icons.accounts,
    card: card('RMBPayAmount', '采购员:'),
    judged: undefined,
    head: heads.HeadDSLViewDuizhangcg,
  },
  cus: {
    section: '其他',
    by: busRole,
    icon: icons.customer,
    card: {
      top: ['CompanyName', 'CreateTime'],
      fields: [
        { name: '业务员:', key: 'OwnerID' },
        { name: '制单:', key: 'UserName' },
      ],
    },
    head: heads.HeadDSLViewCus,
    tabs: [],
    shown: true,
  },
  sup: {
    section: '其他',
    by: purRole,
    icon: icons.supplier,
    card: {
      top: ['CompanyName', 'CreateTime'],
      fields: [
        { name: '采购:', key: 'OwnerID' },
        { name: '制单:', key: 'UserName' },
      ],
    },
    head: heads.HeadDSLViewSup,
    tabs: [],
    shown: true,
  },
  jgdingdan: {
    section: '其他',
    by: financeRole,
    icon: icons.processing,
    card: card('SubTotalAddTax'),
    head: heads.HeadDSLViewJg,
    tabs: first(3),
    shown: true,
  },
};

/** The sections of the approval centre, each in its colour. */
export const sections = [
  { title: '销售', color: 'rgb(83,211,162)' },
  { title: '采购', color: 'rgb(103,139,255)' },
  { title: '财务', color: 'rgb(246,185,70)' },
  { title: '其他', color: 'rgb(98,203,233)' },
] as const satisfies readonly { title: ApprovalDefinition['section']; color: string }[];

/**
 * Goes by the kind's own roles, not by its section. In 其他 the three kinds each name a different
 * role group, so a post may see just a part of that section.
 */
export const mayApprove = ({ BillPage }: ApprovalType, role: string) =>
  belongsTo(definitions[BillPage].by, role);

/**
 * Filters AllShenHeList, so the kinds keep the order of that list; the order of the entries in
 * `definitions` has no effect here.
 */
const typesIn = (section: ApprovalDefinition['section'], role: string): ApprovalType[] =>
  AllShenHeList.filter((type) => definitions[type.BillPage].section === section && mayApprove(type, role));

/** What a post approves, by sections. */
export const sectionsOf = (role: string) =>
  sections
    .map((section) => ({ ...section, types: typesIn(section.title, role) }))
    .filter(({ types }) => types.length > 0);
