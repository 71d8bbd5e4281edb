// The filter offers five of these lists; no page offers the others yet.

/** Fields or periods to choose from; the first is chosen until the user takes another. */
const chooser = (...rows: (readonly [id: string, text: string])[]) =>
  rows.map(([id, text], index) => ({ id, text, ...(index === 0 && { selected: true }), display: 'none' }));

const stars = (party: string) =>
  [
    ['', '不限'],
    ['1', `一星${party}`],
    ['2', `二星${party}`],
    ['3', `三星${party}`],
    ['4', `四星${party}`],
    ['5', `五星${party}`],
    ['0', `样品${party}`],
  ].map(([id, Name]) => ({ id, Name, display: 'none' }));

const codes = (display: '' | 'none', ...rows: [id: number, Name: string, Color?: string][]) =>
  rows.map(([id, Name, Color = '']) => ({ id, Name, Color, valueHide: '', display }));

const partNumber = ['PartNo', '型号'] as const;
const goods = [
  ['Type', '品名'],
  ['Brand', '品牌'],
  ['Pack', '封装'],
  ['DC', '批号'],
] as const;
const laterStockRemarks = [
  ['S3', '库存备注3'],
  ['S4', '库存备注4'],
  ['S5', '库存备注5'],
] as const;
const laterPartRemarks = [
  ['PartMemo3', '型号备注3'],
  ['PartMemo4', '型号备注4'],
  ['PartMemo5', '型号备注5'],
] as const;

export const StockQuery = chooser(
  partNumber,
  ...goods,
  ['ProductID', '产品编码'],
  ['MaterialNO', '客户料号'],
  ['WareHouse', '仓库'],
  ['KuWei', '库位'],
  ['NewOld', '新旧程度'],
  ['TechniqueData', '技术参数'],
  ['SiYin', '丝印'],
  ['Tax', '税点'],
  ['CurrencyID', '币种'],
  ['CompanyName', '供应商'],
  ['Descr', '备注'],
  ['S1', '库存备注1'],
  ['S2', '库存备注2'],
  ...laterStockRemarks,
  ['PartMemo1', '型号备注1'],
  ['PartMemo2', '型号备注2'],
  ...laterPartRemarks,
);

export const TypeQuery = chooser(
  partNumber,
  ...goods,
  ['Descr', '备注'],
  ['ProductID', '产品编码'],
  ['MaterialNO', '客户料号'],
  ['CusPartNo', '客户型号'],
  ['bjPartNo', '报价型号'],
);

export const BrandQuery = chooser(
  partNumber,
  ['CompanyName', '供应商'],
  ...goods,
  ['ProductID', '产品编码'],
  ['HeHuo', '合伙名称'],
  ['VenPONO', '供方订单号'],
  ['ReplacePartNo', '代用型号'],
  ['PartNoReplacePartNo', '型号/代用型号'],
  ['Detail_Extend1', '明细1'],
  ['Detail_Extend2', '明细2'],
  ['Detail_Extend3', '明细3'],
  ['XiaoShouNO', '销售订单号'],
  ['PartMemo1', 'P1'],
  ['PartMemo2', 'P2'],
  ...laterPartRemarks,
  ['S1', 'S1'],
  ['S2', 'S2'],
  ...laterStockRemarks,
);

export const OwnerQuery = chooser(['OwnerID', '拥有人'], ['ServiceUserID', '制单人'], ['GenDanID', '跟单人']);

/** The server spells yesterday so. */
const days = [
  ['today', '今天'],
  ['yestoday', '昨天'],
] as const;
const longerPeriods = [
  ['thisweek', '本周'],
  ['lastweek', '上周'],
  ['thismonth', '本月'],
  ['lastmonth', '上月'],
  ['firsthalfoftheyear', '上半年'],
  ['secondhalfoftheyear', '下半年'],
  ['thisyear', '本年'],
  ['lastyear', '去年'],
] as const;

export const CreateTimeQuery = chooser(
  ['all', '所有日期'],
  ...days,
  ['3days', '近3天'],
  ['7days', '近7天'],
  ['30days', '近30天'],
  ['180days', '近180天'],
  ['365days', '近365天'],
  ...longerPeriods,
);

export const CustomStarQuery = stars('客户');

const taxRate = (id: number, Name: string, ShowTax: string, Descr: string, PrintTax: string) => ({
  id,
  Name,
  ShowTax,
  Descr,
  PrintTax,
  display: 'none',
});

export const CreditTypeQuery = [
  taxRate(5, '0.00', '0.00', '不开票0', '0'),
  taxRate(254, '13.00', '13.00', '增值税发票13%', '13个点'),
  taxRate(667, '13.00', '13.00', '增值税13%', '10'),
  taxRate(1051, '10.00', '13.00', '增值税10%', '10'),
  taxRate(2510, '11.00', '13.00', '增值税13%', '13'),
  taxRate(2511, '8.80', '8.80', '8.8', '8.8'),
];

export const CreditQuery = chooser(
  ['Tax', '发票类型'],
  ['CurrencyID', '币种'],
  ['PayMethod', '付款方式'],
  ['KuaiDiCompanyID', '快递公司'],
  ['CusMainDeal', '主营业务'],
  ['ImpValue', '重要程度'],
  ['CusVenSource', '来源'],
  ['Building', '大厦'],
  ['ReturnReason', '退货原因'],
  ['LevelCode', '评级代码'],
  ['DeliveryFeeBy', '运费承担'],
  ['DeliveryAddress', '配送方式'],
  ['BillColor', '标签'],
);

export const CustomerTypeQuery = codes('none', [92, '终端客户'], [91, '工厂'], [23830, '贸易商']);

export const CustomerAreaQuery = codes(
  'none',
  [106, '广东地区'],
  [107, '北京地区'],
  [8235, '上海地区'],
  [8236, '浙江地区'],
  [10779, '新加坡'],
);

export const WebQuery = [
  { id: 0, Name: '未分类' },
  { id: 372, Name: '交易网站一' },
  { id: 373, Name: '交易网站二' },
  { id: 374, Name: '交易网站三' },
];

export const PlatformQuery = [
  { taitou: 1, id: 4, CompanyNo: '001', company: 'Tessary' },
  { taitou: 1, id: 6, CompanyNo: '001', company: '第二公司' },
];

export const SupplierStar = stars('供应商');

export const SupplierType = codes('none', [92, '终端供应商'], [91, '工厂'], [23830, '贸易商']);

export const SupplierArea = CustomerAreaQuery;

export const ImportantQuery = codes(
  '',
  [96, '需跟进', '#009900'],
  [98, '重要', '#3399FF'],
  [99, '非常重要', '#FF0000'],
  [97, '一般'],
);

export const ChuHuoTypeQuery = chooser(['1', '出货单'], ['2', '销售单'], ['3', '申请单']);

export const SZTypeQuery = codes(
  'none',
  [100, '运费'],
  [101, '银行费'],
  [29740, '业务费用'],
  [29741, '公司费用'],
  [29742, '公司样品快递运费'],
  [29743, '往来退款'],
  [29744, '服务退款'],
  [29745, '公司租金水电管理费'],
  [29746, '员工宿舍水电管理费'],
  [29747, '支付押金定金或员工借款'],
  [29748, '员工工资+绩效'],
);

export const SRTypeQuery = codes('none', [102, '外快'], [218389, '费用']);

export const BillDateYSQuery = chooser(['all', '应收'], ...days, ...longerPeriods);
