/*
 * Records a stock offer every third day, for one random part of a trading supplier. The same offer
 * is stored twice: in short as the supplier's stock, and with sale prices, contact and editor as
 * the staff's own stock entry.
 */
import { unitPrice } from '../../company/money';
import { suppliers, tradingOn } from '../../company/parties';
import { partsOf } from '../../company/parts';
import { staffOf } from '../../company/staff';
import type { DocumentTypes, Morning } from '../../engine/types';

/** What others have in stock: shared by staff, or sent by suppliers. */
export const types: DocumentTypes = {
  Stock_Config: { name: '自定义库存', prefix: 'ZK' },
  Stock_Gys: { name: '供应商库存', prefix: 'GK' },
};

export const morning: Morning = (office) => {
  const { random, day } = office;
  if (day % 3) return;
  const supplier = random.pick(tradingOn(suppliers, day));
  const part = random.pick(supplier.brands.flatMap(partsOf));
  const [contact] = supplier.contacts;
  const { ProductID, PartNo, Brand, Pack, Type, SPQ, cost, COO } = part;
  const user = random.pick(staffOf('pur', 'puradmin')).name;
  // Whole packs only: an SPQ of 100 and a draw of 7 give 700 pieces.
  const quantity = SPQ * random.whole(1, 30);
  // Two digits of the year and a two-digit number: a date such as 2025-03-08 and a draw of 31 give
  // 2531. Starting at 10 keeps the width fixed.
  const batch = `${office.inDays(0).slice(2, 4)}${random.whole(10, 52)}`;
  const offer = {
    ...{ ProductID, PartNo, Brand, Pack, Type, SPQ, COO },
    Supplier: supplier.CompanyName,
    CompanyName: supplier.CompanyName,
    CurrencyID: 'RMB',
    DC: batch,
    StockQty: quantity,
    Qty: quantity,
    InPrice: unitPrice(cost * random.between(0.9, 1.05)),
  };
  office.record('Stock_Gys', supplier, offer);
  // Builds on the shared offer, so part, batch and quantity agree in both records. For a cost of
  // 10 the buying price lies between 9 and 10.5, the lowest sale price is 10.5, the batch price 11
  // and the quoted price 12.5.
  office.record('Stock_Config', supplier, {
    ...offer,
    Dc: batch,
    InPrice2: '',
    QuotePrice: unitPrice(cost * 1.25),
    LowSalePrice: unitPrice(cost * 1.05),
    BatchPrice: unitPrice(cost * 1.1),
    LT: random.pick(['现货', '3-5天', '1-2周']),
    NewOld: '全新原装',
    MOQ: SPQ,
    Tax: supplier.currency === 'RMB' ? 13 : 0,
    VenType: supplier.type,
    VenLevelCode: random.pick(['A', 'B', 'C']),
    VenContact: contact.Contact,
    VenTel: '',
    VenMobile: contact.Tel,
    VenAddress: supplier.address,
    Descr: '',
    UserName: user,
    LastEditTime: office.inDays(0),
    LastEditUserID: user,
  });
};
