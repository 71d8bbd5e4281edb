import { customers, suppliers } from '../company/parties';
import { parts, partsOf, type Part } from '../company/parts';
import { criteriaOf } from '../engine/criteria';
import { page } from '../engine/lists';
import type { Handler, Handlers } from '../engine/server';
import type { Fields } from '../engine/types';

const product = ({ cost, Type, ...part }: Part): Fields => ({
  ...part,
  ClassName: Type,
  DC: '2615',
  MOQ: part.SPQ,
  SPQLow: part.SPQ / 10,
  SuggestSalePrice: (cost * 1.33).toFixed(4),
  TaxSalePrice: (cost * 1.33 * 1.13).toFixed(4),
  LowSalePrice: (cost * 1.1).toFixed(4),
  SaleCurrencyID: 'RMB',
  Unit: 'PCS',
  TechniqueData: Type,
  States: '量产',
  ProductSeries: part.Brand,
});

/** What parties call the parts of the makers that they buy or carry. */
const partyNumbers = (of: typeof customers, prefix: string, share: number): Fields[] =>
  of.flatMap((party) =>
    party.brands.flatMap(partsOf).map((part, index) => ({
      id: party.id * 1000 + index,
      PENO: '',
      MaterialNO: `${prefix}${party.id}-${String(index + 1).padStart(3, '0')}`,
      CurrencyID: party.currency,
      SalePrice: (part.cost * share).toFixed(4),
      PartNo: part.PartNo,
      Brand: part.Brand,
      Pack: part.Pack,
      ProductID: part.ProductID,
    })),
  );

const searched =
  (rows: Fields[]): Handler =>
  ({ fields, query }) => {
    const { SearchTextID = '' } = criteriaOf(fields);
    const text = SearchTextID.toLowerCase();
    const has = (value: string | number) => String(value).toLowerCase().includes(text);
    return page(
      rows.filter(({ PartNo, MaterialNO, ProductID }) => [PartNo, MaterialNO, ProductID].some(has)),
      query,
    );
  };

const view: Handler = ({ fields: { ProductID } }) => {
  const part = parts.find((other) => other.ProductID === ProductID);
  if (!part) throw new Error('产品不存在');
  return product(part);
};

export const handlers: Handlers = {
  'sale/liaohao.ashx?action=List_Detail': searched(partyNumbers(customers, 'K', 1.33)),
  'sale/liaohao.ashx?action=View': view,
  'buy/gysliaohao.ashx?action=List_Detail': searched(partyNumbers(suppliers, 'G', 1)),
  'stock/productid.ashx?action=View_StockInfo': view,
};
