/*
 * Ships approved applications within a day or so and raises the `sent` count of each item. The
 * shipment takes its quantities, customer order number and sender from the application. Its
 * toggles mostly read states set by other stories, besides tests for overdue payment and for goods
 * the customer fetches himself. A sales return finds its way back to the shipment and marks it
 * returned.
 */
import { gross, overdue, profit, without } from '../../engine/amounts';
import { originOf } from '../../engine/office';
import type { Bill, DocumentTypes, Fields, Story } from '../../engine/types';

const isFetched = ({ head }: Bill) => head.KuaiDiCompanyID === '客户自提';

export const types: DocumentTypes = {
  ChuHuoDan: {
    name: '出货单',
    handler: 'sale/chuhuodan.ashx',
    prefix: 'CH',
    side: 'sale',
    toggles: {
      shoukuan: 'paid',
      noshoukuan: '!paid',
      yushoukuan: 'depositPaid',
      noyushoukuan: '!depositPaid',
      xsfapiao: 'invoiced',
      noxsfapiao: '!invoiced',
      isxstuihuo: 'returned',
      noxstuihuo: '!returned',
      noshoukuantz: '!announced',
      shoukuantz: 'announced',
      noyushou: '!depositPaid',
      yushou: 'depositPaid',
      no0ysk: '!paid',
      noquankuan: '!depositPaid',
      jinquankuan: 'depositPaid',
      chaoqi: overdue,
      // Fetched by the customer himself, and come back from him.
      nahuo: isFetched,
      // The `!` prefix works on state names; a test given as a function has to be negated by hand.
      nonahuo: (bill) => !isFetched(bill),
      ruku: 'returned',
      noruku: '!returned',
    },
    totals: { 含税总额: gross, 未收金额: without('paid'), 利润: profit },
    columns:
      'ProductID WareHouse KuWei MaterialNO HeHuo SiYin PartNo Brand Pack DC Qty HasSentQty realStockQty NeedQty UPNoTax ' +
      'UPNoShowTax UPIncludeTax Amount InPrice RMBYuJiProfit RMBYuJiProfitPercent SPQ LT DeliveryDate ' +
      'RealUPNoTax RealUPIncludeTax YongJinFenTanPrice YongJinAmount InPurchaserID COO CusPONO Descr ' +
      'InCurrencyID InExchangeRate InTax',
  },
};

/**
 * Spread into the fields of a gift line to replace its prices and profit with zeros.
 */
const gift = { UPNoTax: '0.0000', UPIncludeTax: '0.0000', RMBProfit: '0.00', Descr: '赠送样品，不计金额' };

export const story: Story = {
  'ChuHuo approved'(office, application) {
    const { random } = office;
    office.plan(random.whole(0, 1), () => {
      const CusPONO = application.head.VenPONO;
      const lines = application.items.map((item, place) => {
        const quantity = Number(application.lines[place].HasSentQty);
        // Raised before the shipment is written, because the sales order reacts to that event by
        // comparing `sent` with the ordered quantity. Raising it later would leave the order
        // partly shipped.
        item.sent += quantity;
        return { item, quantity, fields: { HasSentQty: quantity, CusPONO } as Fields };
      });
      // A gift reuses the first item with quantity 0 and shows 10 pieces as sent. It is added
      // after the loop, so the item's `sent` count does not grow and the order's completeness is
      // unaffected.
      if (random.chance(0.03)) {
        lines.push({ item: lines[0].item, quantity: 0, fields: { ...gift, HasSentQty: 10, CusPONO } });
      }
      office.write('ChuHuoDan', {
        party: application.party,
        after: application,
        lines,
        head: { VenPONO: CusPONO, KuaiDiBillNO: `YD${random.whole(1e9, 9e9)}` },
        sender: application.sender,
      });
    });
  },
  'XSTuiHuo written': (office, back) => office.mark(originOf(back, 'ChuHuoDan')!, 'returned'),
};
