/*
 * Lists the finance pages and the application pages as two tables, each entry giving a page's key,
 * its title, what loads it and, for some, the parameters it takes. The loaders defined here import
 * their module when called and reshape it to an object with a default component, as a lazily
 * loaded page has. Ordinary documents get their pages from documentList and documentPage by the
 * name of the document, and entries for new documents hand addForm in the loader's place.
 */
import type { Criteria } from '@/components/list/criteria';
import { addForm, page, shadow, takes } from '@/components/routes';
import { documentList, documentPage } from '@/documents/catalogue';
import type { DocumentType } from '@/documents/engine/types';
import type { UnlistedParams } from '@/documents/finance/unlistedApplications';
import type { BillParams } from '@/services/billPages';

/** The types are written out, as the pages' keys are read from this table. */
type Loaded = Promise<{ default: unknown }>;

/** A list that heeds the criteria that it is opened with. */
type Taking = Pick<DocumentType<true>, 'list' | 'List'>;

/**
 * The module's default is a document's description, not a component, so its List is lifted out.
 * The satisfies check makes the compiler refuse a module whose list stops taking criteria, without
 * widening the type.
 */
const receivables = async (): Loaded => ({
  default: ((await import('@/documents/finance/receivables')).default satisfies Taking).List,
});
/**
 * The same lifting for what is payable; keep the two alike, since both pages are opened with the
 * same kind of criteria.
 */
const payables = async (): Loaded => ({
  default: ((await import('@/documents/finance/payables')).default satisfies Taking).List,
});
/**
 * Both reminders live in one module, which is indexed by name and then by part:
 * reminder('collection', 'Detail') loads collection.Detail.
 */
const reminder = (name: 'collection' | 'reconciliation', part: 'List' | 'Detail') => async (): Loaded => ({
  default: (await import('@/documents/finance/reminders'))[name][part],
});
/**
 * The key is bound now and the module loaded later. Every run of the loader builds a new component
 * through partyDebts, so two runs for one key don't give the same type.
 */
const debts = (key: 'CusYingShou' | 'SupYingFu' | 'CusYuQi' | 'SupYuQi') => async (): Loaded => ({
  default: (await import('./partyDebts')).partyDebts(key),
});
/**
 * Undefined is allowed, so these lists can be opened without criteria as well.
 */
const narrowed = takes<Criteria | undefined>();
/**
 * Has to agree with what PartyDebts reads from its page's parameters, as nothing but this type
 * ties the two together.
 */
const party = takes<{ BillID: string | number }>();

/**
 * The key tells pages apart, not the title: YingShou and CusYingShou are both 应收款. Nor does a key
 * have to match its document's name: SgFaPiaoSQ shows the document SGFaPiao, and CGSgFaPiaoSQ
 * shows SGFaPiaoCG. A change to one is therefore no reason to change the other.
 */
export const FinanceScreen = [
  page('YingShou', '应收款', receivables, narrowed),
  page('CusYingShou', '应收款', debts('CusYingShou'), party),
  page('SupYingFu', '应付款', debts('SupYingFu'), party),
  page('CusYuQi', '逾期款', debts('CusYuQi'), party),
  page('SupYuQi', '逾期款', debts('SupYuQi'), party),
  page('YuShou', '预收款', documentList('YuShou')),
  page('YuShouBillCh', '查看预收款', documentPage('YuShou')),
  page('YuShouBillForm', '新建预收款', addForm),
  page('QiTaYS', '其他应收', documentList('QiTaYS')),
  page('QiTaYSBillCh', '查看其他应收', documentPage('QiTaYS')),
  page('QiTaYSBillForm', '新建其他应收', addForm),
  page('YingFu', '应付款', payables, narrowed),
  page('YuFu', '预付款', documentList('YuFu')),
  page('YuFuBillCh', '查看预付款', documentPage('YuFu')),
  page('YuFuBillForm', '新建预付款', addForm),
  page('QiTaYF', '其他应付', documentList('QiTaYF')),
  page('QiTaYFBillCh', '查看其他应付单', documentPage('QiTaYF')),
  page('QiTaYFBillForm', '新建其他应付单', addForm),
  page('QiTaZC', '其他支出', documentList('QiTaZC')),
  page('QiTaZCBillCh', '查看其他支出单', documentPage('QiTaZC')),
  page('QiTaZCBillForm', '新建其他支出单', addForm),
  page('QiTaSR', '其他收入', documentList('QiTaSR')),
  page('QiTaSRBillCh', '查看其他收入单', documentPage('QiTaSR')),
  page('QiTaSRBillForm', '新建其他收入单', addForm),
  page('IncomeStatement', '利润表', () => import('./statements/IncomeStatement'), shadow),
  page('AssetsLiabilities', '资产负债表', () => import('./statements/BalanceSheet'), shadow),
  page('ReconciliationReminder', '对账提醒', reminder('reconciliation', 'List')),
  page(
    'ReconciliationReminderBillCh',
    '查看对账提醒',
    reminder('reconciliation', 'Detail'),
    takes<BillParams>(),
  ),
  page('CollectionReminder', '收款提醒', reminder('collection', 'List')),
  page('CollectionReminderBillCh', '查看收款提醒', reminder('collection', 'Detail'), takes<BillParams>()),
  page('FuKuan', '付款统计', documentList('FuKuan')),
  page('FuKuanBillCh', '查看付款统计', documentPage('FuKuan')),
  page('ShouKuan', '收款统计', documentList('ShouKuan')),
  page('ShouKuanBillCh', '查看收款统计', documentPage('ShouKuan')),
  page('DuiZhangXS', '客户对账', documentList('DuiZhangXS')),
  page('DuiZhangXSBillCh', '查看客户对账', documentPage('DuiZhangXS')),
  page('DuiZhangCG', '采购对账', documentList('DuiZhangCG')),
  page('DuiZhangCGBillCh', '查看采购对账', documentPage('DuiZhangCG')),
  page('DuiZhangJG', '加工对账', documentList('DuiZhangJG')),
  page('DuiZhangJGBillCh', '查看加工对账', documentPage('DuiZhangJG')),
  page('SgFaPiaoSQ', '手工开票', documentList('SGFaPiao')),
  page('SgFaPiaoSQBillCh', '查看手工开票', documentPage('SGFaPiao')),
  page('CGSgFaPiaoSQ', '采购手工开票', documentList('SGFaPiaoCG')),
  page('CGSgFaPiaoSQBillCh', '查看采购手工开票', documentPage('SGFaPiaoCG')),
];

/** What is applied for before money moves. */
export const ApplyScreen = [
  page('XSShouKuanTZ', '收款通知', documentList('XSShouKuanTZ')),
  page('XSShouKuanTZBillCh', '查看收款通知', documentPage('XSShouKuanTZ')),
  page('XSShouKuanTZBillForm', '新建收款通知单', addForm),
  page('CGFuKuanSQ', '付款申请', documentList('CGFuKuanSQ')),
  page('CGFuKuanSQBillCh', '查看付款申请', documentPage('CGFuKuanSQ')),
  page('CGFuKuanSQBillForm', '新建付款申请单', addForm),
  page('XSFaPiaoSQ', '销售开票', documentList('XSFaPiaoSQ')),
  page('XSFaPiaoSQBillCh', '查看销售开票', documentPage('XSFaPiaoSQ')),
  page('XSFaPiaoSQBillForm', '新建销售开票单', addForm),
  page('CGFaPiaoSQ', '采购开票', documentList('CGFaPiaoSQ')),
  page('CGFaPiaoSQBillCh', '查看采购开票', documentPage('CGFaPiaoSQ')),
  page('CGFaPiaoSQBillForm', '新建采购开票单', addForm),
  page('QiTaZCSQ', '其他支出申请', documentList('QiTaZCSQ')),
  page('QiTaZCSQBillCh', '其他支出申请', documentPage('QiTaZCSQ')),
  page('QiTaZCSQBillForm', '其他支出申请', addForm),
  page(
    'UnlistedApplication',
    '查看付款申请',
    () => import('@/documents/finance/unlistedApplications'),
    takes<UnlistedParams>(),
  ),
];
