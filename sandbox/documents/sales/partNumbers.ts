/*
 * Keeps the customer's own numbers for parts, taken from the items of each written sales order.
 */
import { unitPrice } from '../../company/money';
import type { DocumentTypes, Story } from '../../engine/types';

export const types: DocumentTypes = {
  LiaoHao: { name: '客户料号', handler: 'sale/liaohao.ashx', prefix: 'LH', side: 'sale' },
};

export const story: Story = {
  /** What a customer calls a part is kept with the first order that says so. */
  'XiaoShou written'(office, order) {
    // Items for which the customer has no number of his own are passed over.
    for (const { part, price, MaterialNO } of order.items.filter((item) => item.MaterialNO)) {
      const { ProductID, PartNo, Brand, Pack } = part;
      // About one record in ten is left without a sale price.
      const priced = office.random.chance(0.9);
      office.record('LiaoHao', order.party, {
        PENO: '',
        CompanyName: order.party.CompanyName,
        ...{ MaterialNO, ProductID, PartNo, Brand, Pack },
        SalePrice: priced ? unitPrice(price) : '',
        CurrencyID: order.party.currency,
      });
    }
  },
};
