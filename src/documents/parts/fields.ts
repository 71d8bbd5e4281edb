import { field, type DslField } from '@/components/layout/layout';

const texts = (fixed: boolean, ...entries: [key: string, name: string][]): DslField[] =>
  entries.map(([key, name]) => field(key, name, 'text', { fixed }));

/** What the company knows of a part. */
export const partFields = [
  ...texts(
    true,
    ['ProductID', '产品编码'],
    ['PartNo', '型号'],
    ['ClassName', '品名'],
    ['Brand', '品牌'],
    ['Pack', '封装'],
  ),
  ...texts(
    false,
    ['DC', '批号'],
    ['MOQ', '起订量'],
    ['SuggestSalePrice', '标准报价'],
    ['TaxSalePrice', '含税报价'],
    ['LowSalePrice', '最低售价'],
    ['SaleCurrencyID', '币种'],
    ['SPQ', '标准包装'],
    ['SPQLow', '最小包装'],
    ['GuanJia', '官方价格'],
    ['Price1', '价格1'],
    ['Price2', '价格2'],
    ['Price3', '价格3'],
    ['BatchPrice', '批量售价'],
    ['RMBAverageUP', '均价'],
    ['Unit', '单位'],
    ['TechniqueData', '技术参数'],
    ['PartMemo1', '商品英文名'],
    ['PartMemo2', '型号备注2'],
    ['PartMemo3', '型号备注3'],
    ['PartMemo4', '型号备注4'],
    ['PartMemo5', '型号备注5'],
    ['StockQtyMax', '最高库存'],
    ['StockQtyLow', '最低库存'],
    ['NetWeight', '净重'],
    ['LastEditTime', '上次修改时间'],
    ['LastEditUserID', '上次修改人'],
    ['States', '型号状态'],
    ['PartNoStateColorID_text', '产品颜色'],
    ['DeliveryDate', '交期天数'],
    ['ProductSeries', '产品系列'],
    ['ProductType', '产品类型'],
    ['Descr', '备注'],
  ),
];

/** The same for a product code, all at once and with what is being processed. */
export const productFields = [
  ...partFields.slice(0, -1),
  ...texts(true, ['JGStock', '加工在途']),
  ...partFields.slice(-1),
].map((entry) => ({ ...entry, fixed: true }));
