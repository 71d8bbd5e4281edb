import type { BillPage } from './billPages';

/** A kind of approval, by the names that the server has for it. */
export interface ShenHeListItem {
  /** Settings of the approval centre are matched by it. */
  name: string;
  /** Key of its list; with "_Count" the name of its count. */
  BillPage: string;
  /** What settings and messages call it. */
  id: string;
  /** What approving calls it, where that isn't `id`. */
  path?: string;
  /** Key of its documents, where that isn't the list's own. */
  listedAs?: string;
}

export const AllShenHeList = [
  { name: '销售订单', BillPage: 'xiaoshou', id: 'XiaoShou' },
  { name: '销售订单(最低售价)', BillPage: 'xiaoshou_price', id: 'XiaoShou_Price' },
  { name: '销售订单(标准报价)', BillPage: 'xiaoshou_saleprice', id: 'XiaoShou_SuggestSalePrice' },
  { name: '销售订单(打印盖章)', BillPage: 'xiaoshou_gz', id: 'XiaoShou_Print' },
  { name: '销售订单(超额审核)', BillPage: 'xiaoshou_credit', id: 'XiaoShou_Credit' },
  { name: '销售订单(超期审核)', BillPage: 'xiaoshou_chaoqi', id: 'XiaoShou_ChaoQi' },
  { name: '销售订单(备货审核)', BillPage: 'xiaoshou_beihuo', id: 'XiaoShou_BeiHuo' },
  { name: '销售备货', BillPage: 'xsbeihuo', id: 'XSBeiHuo' },
  { name: '报价单', BillPage: 'baojiadan', id: 'BaoJiaDan' },
  { name: '样品订单', BillPage: 'yangpin', id: 'YangPin' },
  { name: '出货申请', BillPage: 'chuhuo', id: 'ChuHuo' },
  { name: '出货申请(亏本审核)', BillPage: 'chuhuo_lirun', id: 'ChuHuo_LiRun' },
  { name: '销售退货', BillPage: 'xstuihuo', id: 'XSTuiHuo', path: 'ChuHuoDan', listedAs: 'chuhuodan' },
  { name: '销售退货申请', BillPage: 'xstuihuosq', id: 'XSTuiHuoSQ' },
  { name: '采购订单', BillPage: 'caigoudd', id: 'CaiGouDD' },
  { name: '采购订单(打印盖章)', BillPage: 'caigoudd_gz', id: 'CaiGouDD_Print' },
  { name: '采购退货申请', BillPage: 'tuihuosq', id: 'TuiHuoSQ' },
  { name: '采购质检', BillPage: 'zhijian', id: 'ZhiJian' },
  { name: '入库通知', BillPage: 'rukutz', id: 'RuKuTZ' },
  { name: '入库退货', BillPage: 'ruku', id: 'RuKuTH', path: 'RuKu' },
  { name: '销售收款通知', BillPage: 'XSShouKuanTZ', id: 'XSShouKuanTZ' },
  { name: '采购付款申请', BillPage: 'cgfukuansq', id: 'CGFuKuanSQ' },
  { name: '销售佣金付款申请', BillPage: 'xsyongjinfksq', id: 'XSYongJinFKSQ' },
  { name: '采购佣金付款申请', BillPage: 'cgyongjinfksq', id: 'CGYongJinFKSQ' },
  { name: '销售开票申请', BillPage: 'xsfapiaosq', id: 'XSFaPiaoSQ' },
  { name: '报关付款申请', BillPage: 'bgfukuansq', id: 'BGFuKuanSQ' },
  { name: '其他支出申请', BillPage: 'qitazcsq', id: 'QiTaZCSQ' },
  { name: '客户对账', BillPage: 'duizhangxs', id: 'DuiZhangXS' },
  { name: '采购对账', BillPage: 'duizhangcg', id: 'DuiZhangCG' },
  { name: '客户', BillPage: 'cus', id: 'CusList' },
  { name: '供应商', BillPage: 'sup', id: 'SupList' },
  { name: '加工审核', BillPage: 'jgdingdan', id: 'JGDingDan' },
] as const satisfies readonly ShenHeListItem[];

/** Keys of the approval lists. */
export type ApprovalKey = (typeof AllShenHeList)[number]['BillPage'];
export type ApprovalType = ShenHeListItem & { BillPage: ApprovalKey };

export const pathOf = ({ id, path = id }: ShenHeListItem): string => path;

/** The code of its documents: a path names the document, and after "_" what about it is approved. */
export const documentOf = (type: ShenHeListItem) => pathOf(type).split('_')[0] as BillPage;

/** The list of an approval path; empty when there is none. */
export function getBillPath(path: string): string {
  const type: ShenHeListItem | undefined = AllShenHeList.find((other) => pathOf(other) === path);
  return type?.listedAs ?? type?.BillPage ?? '';
}

/** Messages, cards and pages name an approval by any of its codes. */
export function approvalOf(code: string): ApprovalType | undefined {
  const key = getBillPath(code) || code;
  return AllShenHeList.find((type: ApprovalType) => [type.BillPage, type.listedAs, type.id].includes(key));
}
