import type { ComponentType } from 'react';
import type { Criteria } from '@/components/list/criteria';
import type { BillPage, BillParams } from '@/services/billPages';
import { $ShowToast } from '@/services/events';
import { askFromHere, openAbove } from '@/services/navigation';
import type { BillRecord } from '@/services/rows';
import type { DocumentListProps, DocumentType } from './engine/types';
import { DocumentPage } from './page';

/** Whose lists take the criteria that they are opened with. The others begin with their own. */
type Taking =
  | 'CaiGouDD'
  | 'CGFuKuanSQ'
  | 'ChuHuoDan'
  | 'Enquiry'
  | 'RuKu'
  | 'TuiHuoSQ'
  | 'VenQuote'
  | 'XiaoShou'
  | 'XSTuiHuoSQ';

/** The document types of the app, each in a file of its own that is loaded when it is first needed. */
const documentTypes: {
  [Type in BillPage]?: () => Promise<{ default: DocumentType<Type extends Taking ? true : boolean> }>;
} = {
  BaoJiaDan: () => import('./sales/quotations'),
  BGDan: () => import('./purchasing/customsDeclarations'),
  BGRuKu: () => import('./purchasing/customsReceipts'),
  CaiGouDD: () => import('./purchasing/purchaseOrders'),
  CGFaPiao: () => import('./purchasing/purchaseInvoices'),
  CGFaPiaoSQ: () => import('./finance/purchaseInvoiceApplications'),
  CGFuKuanSQ: () => import('./finance/paymentApplications'),
  CGYongJin: () => import('./purchasing/purchaseCommissions'),
  ChuHuo: () => import('./sales/shipmentApplications'),
  ChuHuoDan: () => import('./sales/shipments'),
  DuiZhangCG: () => import('./finance/purchaseReconciliations'),
  DuiZhangJG: () => import('./finance/processingReconciliations'),
  DuiZhangXS: () => import('./finance/customerReconciliations'),
  FuKuan: () => import('./finance/payments'),
  Enquiry: () => import('./sales/customerEnquiries'),
  JGChuKu: () => import('./processing/processingIssues'),
  JGDingDan: () => import('./processing/processingOrders'),
  JGRuKu: () => import('./processing/processingReceipts'),
  KaiDan: () => import('./sales/virtualOrders'),
  QiTaSR: () => import('./finance/otherIncome'),
  QiTaYF: () => import('./finance/otherPayables'),
  QiTaYS: () => import('./finance/otherReceivables'),
  QiTaZC: () => import('./finance/otherExpenses'),
  QiTaZCSQ: () => import('./finance/expenseApplications'),
  RuKu: () => import('./purchasing/goodsReceipts'),
  RuKuTZ: () => import('./purchasing/receiptNotices'),
  SGFaPiao: () => import('./finance/manualSalesInvoices'),
  SGFaPiaoCG: () => import('./finance/manualPurchaseInvoices'),
  ShouKuan: () => import('./finance/receipts'),
  TuiHuo: () => import('./purchasing/purchaseReturns'),
  TuiHuoSQ: () => import('./purchasing/purchaseReturnApplications'),
  VenQuote: () => import('./purchasing/supplierQuotations'),
  XiaoShou: () => import('./sales/salesOrders'),
  XSFaPiao: () => import('./sales/salesInvoices'),
  XSFaPiaoSQ: () => import('./finance/salesInvoiceApplications'),
  XSShouKuanTZ: () => import('./finance/collectionNotices'),
  XSTuiHuo: () => import('./sales/salesReturns'),
  XSTuiHuoSQ: () => import('./sales/salesReturnApplications'),
  XSYongJin: () => import('./sales/salesCommissions'),
  YangPin: () => import('./sales/sampleOrders'),
  YuFu: () => import('./finance/advancePayments'),
  YuShou: () => import('./finance/advanceReceipts'),
  ZhiJian: () => import('./purchasing/qualityChecks'),
};

/** Loads a document type by the server's code: its requests, layout and pages. */
export function loadDocument(BillPage: BillPage): Promise<DocumentType> {
  const load = documentTypes[BillPage];
  if (!load) throw new Error(`No document type ${BillPage}`);
  return load().then((module) => module.default);
}

type LoadPage<Params, Props = object> = (() => Promise<{ default: ComponentType<Props> }>) & {
  takes?: [Params];
};

/** For a route table: the list of a type, and the page of one document. */
export const documentList =
  <Type extends BillPage>(
    BillPage: Type,
  ): LoadPage<Type extends Taking ? Criteria | undefined : undefined, DocumentListProps> =>
  async () => ({ default: (await loadDocument(BillPage)).List });
export const documentPage =
  (BillPage: BillPage): LoadPage<BillParams> =>
  async () => {
    const [type] = await Promise.all([loadDocument(BillPage), DocumentPage.preload()]);
    return { default: type.Detail };
  };

/** The types that have pages. */
export const billPages = Object.keys(documentTypes) as BillPage[];

/** Documents without a list, which have one page in common. */
const unlisted: readonly unknown[] = ['BGFuKuanSQ', 'CGYongJinFKSQ', 'XSYongJinFKSQ'] satisfies BillPage[];

export const hasPage = (BillPage: unknown): BillPage is BillPage =>
  unlisted.includes(BillPage) || Object.hasOwn(documentTypes, String(BillPage));

/** Opens the document that a row names above the page in front, also where both are of the same type. */
export async function openBill({ BillPage, BillID, Name }: BillRecord): Promise<void> {
  if (!hasPage(BillPage)) return;
  const params = { BillID, title: Name };
  if (unlisted.includes(BillPage))
    return openAbove({ name: 'UnlistedApplication', params: { ...params, BillPage } });
  const isWanted = askFromHere();
  try {
    const { page } = (await loadDocument(BillPage)).list;
    if (isWanted()) openAbove({ name: page, params });
  } catch {
    if (isWanted()) $ShowToast({ type: 'error', text: '加载失败，请重试' });
  }
}
