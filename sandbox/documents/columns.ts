/** Line fields and what the server calls them, unless a type says otherwise. */
const labels: Record<string, string> = {
  ProductID: '编码/型号',
  WareHouse: '仓库',
  KuWei: '库位',
  MaterialNO: '客户料号',
  HeHuo: '合伙名',
  SiYin: '丝印',
  Type: '品名',
  PartNo: '型号',
  Brand: '品牌',
  Pack: '封装',
  DC: '批号',
  Qty: '订单量',
  ReceiveQtyed: '已入库',
  ReceiveQty: '入库数量',
  HasSentQtyed: '已出货',
  HasSentQty: '已出货量',
  TuiHuoQty: '退货数量',
  StockQty: '库存量',
  realStockQty: '实时库存',
  NeedQty: '需采购量',
  UPNoTax: '未税单价',
  UPNoShowTax: '发票单价',
  UPIncludeTax: '含税单价',
  Amount: '总金额',
  InPrice: '进价',
  InCurrencyID: '进价币种',
  InExchangeRate: '进价汇率',
  InTax: '进价税点',
  RMBProfit: 'RMB利润',
  RMBProfitPercent: '利润率',
  RMBYuJiProfit: 'RMB利润',
  RMBYuJiProfitPercent: '利润率',
  SPQ: '标准包装',
  SPQLow: '最小包装',
  LT: '货期',
  DeliveryDate: '交期',
  RealUPNoTax: '实际未税价',
  RealUPIncludeTax: '实际含税价',
  IfYongJinFromMaterial: '料号佣金',
  YongJinFenTanPrice: '佣金单价',
  YongJinAmount: '佣金小计',
  YunFeiFenTanPrice: '运费分摊单价',
  OtherFenTanPrice: '其他分摊单价',
  SalesOwnerID: '业务员',
  InPurchaserID: '采购员',
  ReplacePartNo: '代替型号',
  ReplaceBrand: '代替品牌',
  TechniqueData: '技术参数',
  NewOld: '新旧程度',
  PartNoState: '型号状态',
  COO: '产地',
  Descr: '备注',
  FenRun: '分润比例',
  S1: '库存备注1',
  S2: '库存备注2',
  S3: '库存备注3',
  S4: '库存备注4',
  S5: '库存备注5',
  PartMemo2: '生产日期',
  LowSalePrice: '最低售价',
  SuggestSalePrice: '标准售价',
  VenPONO: '供方订单号',
  CusPONO: '客户订单号',
  XiaoShouNO: '销售订单号',
  XiaoShouItem: '销售订单号序号',
  Stock_OwnerID_ShowText: '采购员',
  Stock_VendorID_ShowText: '供应商',
  Unit: '单位',
};

/** The line fields that lists can be searched by. A drawer sends the label, seldom the field's name. */
export const searchFields: Record<string, string> = {
  型号: 'PartNo',
  品牌: 'Brand',
  封装: 'Pack',
  批号: 'DC',
  品名: 'Type',
  丝印: 'SiYin',
  产品编码: 'ProductID',
  客户料号: 'MaterialNO',
  产地: 'COO',
  明细备注: 'Descr',
};

export interface Column {
  name: string;
  key: string;
  show: string;
  fixed: string;
  width: string;
}

/** The column layout as the server keeps it. It counts the id of a line's picture among the columns. */
export function columnsOf(names: string): Column[] {
  const columns = names.split(' ').map((entry) => {
    const [key, name = labels[key]] = entry.split(':');
    const isPartNo = key === 'PartNo';
    return { name, key, show: '1', fixed: isPartNo ? '1' : '0', width: isPartNo ? '150' : '100' };
  });
  return [...columns, { name: '图片', key: 'imageid', show: '0', fixed: '0', width: '60' }];
}
