import { unitPrice } from '../../company/money';
import { staff } from '../../company/staff';
import type { DocumentTypes, Fields, Story } from '../../engine/types';

export const types: DocumentTypes = {
  Stock: {
    name: '库存',
    prefix: 'KC',
    criteria: {
      OwnerID: ({ owner }, id) => String(owner.id) === id,
      SalesOwnerID: ({ head }, id) =>
        head.SalesOwnerID === staff.find((person) => String(person.id) === id)?.name,
      PingTaiID: ({ house }, id) => String(house.PingTaiID) === id,
    },
  },
};

/** What follows from a row's quantity and prices. */
export function reckon(row: Fields) {
  const taxed = (price: string | number) => unitPrice(Number(price) * (1 + Number(row.Tax) / 100));
  row.CanUseQty = Math.max(0, Number(row.StockQty) - Number(row.HasLockQty));
  row.TaxInPrice = taxed(row.InPrice);
  row.TaxLowSalePrice = taxed(row.LowSalePrice);
  row.TaxSalePrice = taxed(row.SuggestSalePrice);
  row.Amount = (Number(row.StockQty) * Number(row.TaxInPrice)).toFixed(2);
}

export const story: Story = {
  /** A line of a receipt lies in the stock until it is shipped; what was ordered by a customer is locked for him. */
  'RuKu written'(office, receipt) {
    receipt.items.forEach((item, place) => {
      const line = receipt.lines[place];
      const quantity = Number(line.ReceiveQty);
      const isOrdered = 'XiaoShou' in item.lines;
      const earlier = item.lines.Stock;
      const row =
        earlier ??
        office.record('Stock', receipt.party, {
          PENO: receipt.head.PENO,
          CompanyName: receipt.party.CompanyName,
          ProductID: line.ProductID,
          PartNo: line.PartNo,
          Brand: line.Brand,
          Pack: line.Pack,
          Type: line.Type,
          DC: line.DC,
          COO: line.COO,
          SiYin: line.SiYin,
          SPQ: line.SPQ,
          NewOld: line.NewOld,
          WareHouse: line.WareHouse,
          KuWei: line.KuWei,
          CurrencyID: 'RMB',
          Tax: line.InTax,
          InPrice: unitPrice(Number(line.InPrice) * Number(line.InExchangeRate)),
          InPrice2: '',
          Price1: unitPrice(item.part.cost * 1.3),
          Price2: unitPrice(item.part.cost * 1.22),
          Price3: unitPrice(item.part.cost * 1.15),
          LowSalePrice: line.LowSalePrice,
          SuggestSalePrice: office.random.chance(0.05) ? '' : line.SuggestSalePrice,
          HeHuo: line.HeHuo,
          SalesOwnerID: isOrdered ? line.SalesOwnerID : '',
          OwnerID: receipt.owner.name,
          InStockDate: receipt.head.PEDate,
          Descr: isOrdered ? '' : '现货',
          PartMemo1: '',
          PartMemo2: line.PartMemo2,
          S1: '',
          S2: '',
          S3: '',
          S4: '',
          S5: '',
          StockQty: 0,
          HasLockQty: 0,
        }).head;
      item.lines.Stock = row;
      line.StockID = row.id;
      row.StockQty = Number(row.StockQty) + quantity;
      if (isOrdered) row.HasLockQty = row.StockQty;
      reckon(row);
    });
  },
  'ChuHuoDan written'(_, shipment) {
    for (const { lines, arrived, sent } of shipment.items) {
      lines.Stock.StockQty = arrived - sent;
      lines.Stock.HasLockQty = arrived - sent;
      reckon(lines.Stock);
    }
  },
};
