/*
 * Fills the product list once, on the first day, with a record for each known part, and later adds
 * suppliers' own part numbers as purchase orders are written. All prices of a product are
 * multiples of its cost, so they keep their order among each other.
 */
import { unitPrice } from '../../company/money';
import { suppliers } from '../../company/parties';
import { parts } from '../../company/parts';
import { staffOf } from '../../company/staff';
import type { DocumentTypes, Morning, Story } from '../../engine/types';

/** The part record of every product code, and what suppliers call the parts. */
export const types: DocumentTypes = {
  ProductID: { name: '产品编码', prefix: 'CP' },
  GysLiaoHao: { name: '供应商料号', handler: 'buy/gysliaohao.ashx', prefix: 'GL' },
};

export const morning: Morning = (office) => {
  // The parts do not change from day to day, so a second run would record them all again.
  if (office.day !== 0) return;
  const { random } = office;
  for (const part of parts) {
    const { ProductID, PartNo, Brand, Pack, Type, SPQ, cost, COO } = part;
    // For a cost of 10, the suggested price is 12.5, or 14.125 with 13 percent tax; the three
    // price steps are 13, 12.2 and 11.5, and the lowest price is 10.5.
    const price = (factor: number) => unitPrice(cost * factor);
    // Takes the first supplier that carries the brand. Each brand in the part list needs one, or
    // reading the company name fails.
    const supplier = suppliers.find(({ brands }) => brands.includes(Brand))!;
    // The low pack size is a tenth of SPQ but at least 1: 3000 gives 300, while 3 would round to
    // 0. Stock limits are 2 and 40 packs.
    office.record('ProductID', supplier, {
      ...{ ProductID, PartNo, Brand, Pack, SPQ, COO },
      CompanyName: supplier.CompanyName,
      ClassName: Type,
      DC: '',
      MOQ: SPQ,
      SuggestSalePrice: random.chance(0.05) ? '' : price(1.25),
      TaxSalePrice: price(1.25 * 1.13),
      LowSalePrice: price(1.05),
      CurrencyID: 'RMB',
      SaleCurrencyID: 'RMB',
      SPQLow: Math.max(1, Math.round(SPQ / 10)),
      GuanJia: price(1.6),
      Price1: price(1.3),
      Price2: price(1.22),
      Price3: price(1.15),
      BatchPrice: price(1.1),
      RMBAverageUP: price(1),
      Unit: 'PCS',
      TechniqueData: Type,
      PartMemo1: '',
      PartMemo2: '',
      PartMemo3: '',
      PartMemo4: '',
      PartMemo5: '',
      StockQtyMax: SPQ * 40,
      StockQtyLow: SPQ * 2,
      NetWeight: `${random.whole(1, 90) / 10}g`,
      LastEditTime: office.inDays(random.whole(1, 200)),
      LastEditUserID: random.pick(staffOf('pur', 'puradmin')).name,
      States: '量产',
      PartNoStateColorID_text: '',
      DeliveryDate: random.whole(3, 30),
      ProductSeries: PartNo.slice(0, 4),
      ProductType: Type,
      JGStock: 0,
      Descr: '',
    });
  }
};

export const story: Story = {
  'CaiGouDD written'(office, order) {
    // Looks at no more than the first three items of an order, and each is drawn for separately,
    // so an order may add several numbers or none.
    for (const { part, cost } of order.items.slice(0, 3)) {
      if (!office.random.chance(0.08)) continue;
      const { ProductID, PartNo, Brand, Pack } = part;
      office.record('GysLiaoHao', order.party, {
        PENO: '',
        CompanyName: order.party.CompanyName,
        MaterialNO: `${Brand.slice(0, 1)}${office.random.whole(100000, 999999)}`,
        SalePrice: office.random.chance(0.9) ? unitPrice(cost) : '',
        CurrencyID: order.party.currency,
        ...{ ProductID, PartNo, Brand, Pack },
      });
    }
  },
};
