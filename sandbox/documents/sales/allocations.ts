/*
 * Records who buys what for a sales order as soon as the purchase that follows it is written, one
 * record for each purchased item.
 */
import type { DocumentTypes, Story } from '../../engine/types';

/** Which buyer has to get how many pieces for a line of a sales order. */
export const types: DocumentTypes = {
  FenPei: {
    name: '订单分配',
    prefix: 'FP',
    side: 'sale',
    columns:
      'PartNo Brand Pack DC Qty:订单数量 NeedQty:待分配数量 FenPeiUser:采购员 PENO:订单单号 PEDate:订单日期 ' +
      'CompanyName:客户名称 SalesOwnerID MaterialNO CurrencyID:币种 UPIncludeTax Amount DeliveryDate Descr:销售备注',
  },
};

export const story: Story = {
  'CaiGouDD written'(office, purchase) {
    const order = purchase.after;
    // A purchase may also follow a stock request or nothing at all; neither has a sales order line
    // to allocate to.
    if (order?.page !== 'XiaoShou') return;
    for (const { lines, qty, DC } of purchase.items) {
      const { name } = purchase.owner;
      // `line` ties the record to the item's own line in the sales order.
      office.record('FenPei', order.party, {
        line: lines.XiaoShou.id,
        UserName: name,
        FenPeiQty: qty,
        CurrencyID: purchase.party.currency,
        DC,
        Tax: purchase.head.Tax,
        FenPei_UserId: order.owner.name,
      });
    }
  },
};
