/*
 * Sales and purchase invoices are defined here, along with the events that write them. A shipment
 * is billed as soon as it is invoiced, a receipt some time after it was reconciled, and both go
 * through the same helper. That helper copies the goods document onto an invoice page and plans
 * the certification that the two card toggles look for.
 */
import { gross, net } from '../engine/amounts';
import { holds } from '../engine/criteria';
import { originOf, type Office } from '../engine/office';
import type { DocumentType, DocumentTypes, Story, ToldBill } from '../engine/types';

const invoice: Pick<DocumentType, 'toggles' | 'totals' | 'criteria'> = {
  toggles: { noCard: '!certified', haveCard: 'certified' },
  totals: { 开票总额: gross, 未税总额: net },
  criteria: { ChineseInvoiceNO: ({ head }, number) => holds(head.ChineseInvoiceNO, number) },
};

export const types: DocumentTypes = {
  XSFaPiao: {
    ...invoice,
    name: '销售发票',
    handler: 'pay/xsfapiao.ashx',
    prefix: 'XF',
    side: 'sale',
    columns:
      'Type_FaPiao:发票产品名称 PartNo_FaPiao:发票型号 XiaoShouNO ChuHuoDanNO:出货单号 RuKuItem:序号 PEDate:出货日期 ' +
      'ProductID:产品编码 Type PartNo Brand UPNoTax UPIncludeTax Tax:税点 Qty:出货量 HasInvoice:已开票数量',
  },
  CGFaPiao: {
    ...invoice,
    name: '采购开票',
    handler: 'pay/cgfapiao.ashx',
    prefix: 'CF',
    side: 'buy',
    columns:
      'Type_FaPiao:发票产品名称 PartNo_FaPiao:发票型号 CaiGouDDNO:采购订单号 RuKuNO:入库单号 RuKuItem:序号 PEDate:入库日期 ' +
      'ProductID:产品编码 Type PartNo Brand UPNoTax UPIncludeTax Tax:税点 Qty:入库量 HasInvoice:已开票数量',
  },
};

/**
 * `quantity` is the name of a line field, not a number: shipments count in HasSentQty, receipts in
 * ReceiveQty. The value found there fills all three quantity fields, so an invoice covers the
 * whole line.
 */
function bill(office: Office, page: string, goods: ToldBill, quantity: string, numbers: object) {
  const { random } = office;
  const { PEDate, Tax } = goods.head;
  // Lives outside the line callback so that it goes on counting from line to line; the first line
  // gets 1.
  let place = 0;
  const written = office.copy(page, goods, {
    line: (line) => ({
      ...numbers,
      Type_FaPiao: `*电子元件*${line.Type}`,
      PartNo_FaPiao: line.PartNo,
      RuKuItem: ++place,
      PEDate,
      Tax,
      Qty: line[quantity],
      InvoiceQtys: line[quantity],
      HasInvoice: line[quantity],
    }),
    head: {
      ChineseInvoiceNO: String(random.whole(1e7, 9.9e7)),
      Code: `0440${random.whole(1e7, 9.9e7)}`,
      Together: random.pick(['是', '否']),
    },
  });
  office.plan(random.whole(3, 40), () => office.mark(written, 'certified'));
}

export const story: Story = {
  'ChuHuoDan invoiced': (office, shipment) =>
    bill(office, 'XSFaPiao', shipment, 'HasSentQty', {
      XiaoShouNO: originOf(shipment, 'XiaoShou')!.head.PENO,
      ChuHuoDanNO: shipment.head.PENO,
    }),
  'RuKu reconciled'(office, receipt) {
    // Goods bought without tax, with a Tax of 0 or left empty, get no invoice.
    if (!receipt.head.Tax) return;
    office.plan(office.random.whole(0, 10), () =>
      bill(office, 'CGFaPiao', receipt, 'ReceiveQty', {
        CaiGouDDNO: originOf(receipt, 'CaiGouDD')!.head.PENO,
        RuKuNO: receipt.head.PENO,
      }),
    );
  },
};
