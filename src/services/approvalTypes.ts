/** A kind of approval. */
export interface ShenHeListItem {
  name: string;
  /** Key of its pending list; with "_Count" the name of its count. */
  BillPage: string;
  /** What messages call it. */
  id: string;
}

export const AllShenHeList: ShenHeListItem[] = [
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
  { name: '销售退货', BillPage: 'xstuihuo', id: 'XSTuiHuo' },
  { name: '销售退货申请', BillPage: 'xstuihuosq', id: 'XSTuiHuoSQ' },
  { name: '采购订单', BillPage: 'caigoudd', id: 'CaiGouDD' },
  { name: '采购订单(打印盖章)', BillPage: 'caigoudd_gz', id: 'CaiGouDD_Print' },
  { name: '采购退货申请', BillPage: 'tuihuosq', id: 'TuiHuoSQ' },
  { name: '采购质检', BillPage: 'zhijian', id: 'ZhiJian' },
  { name: '入库通知', BillPage: 'rukutz', id: 'RuKuTZ' },
  { name: '入库退货', BillPage: 'ruku', id: 'RuKuTH' },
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
];

/** Key of a pending list → the path that its approvals go by. */
export const BillPathMap: Record<string, string> = {
  ...Object.fromEntries(AllShenHeList.map(({ BillPage, id }) => [BillPage, id])),
  ruku: 'RuKu',
  xstuihuo: 'ChuHuoDan',
  chuhuodan: 'ChuHuoDan',
};

/** The pending list of an approval path, the last one where two share it; empty when there is none. */
export const getBillPath = (path: string): string =>
  Object.keys(BillPathMap).findLast((key) => BillPathMap[key] === path) ?? '';
