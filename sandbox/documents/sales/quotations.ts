/*
 * Answers most enquiries with a quotation on the same day, and turns a few approved quotations
 * into sample orders. Both are copies of the document before them, with some line fields replaced
 * by functions that get the old line's fields. Sample orders have no shipped or returned state of
 * their own here: their toggles look through the bills of the same deal.
 */
import { money } from '../../company/money';
import { gross } from '../../engine/amounts';
import { originOf } from '../../engine/office';
import type { Bill, DocumentTypes, Story } from '../../engine/types';

const columns =
  'ProductID MaterialNO MaterialType:客户品名 CusPartNo:客户型号 CusBrand:客户品牌 Type PartNo Brand Pack DC Qty:数量 ' +
  'HuiFuQty:采回复量 realStockQty UPNoTax UPIncludeTax Amount SPQ MOQ:起订量 LT DeliveryDate YongJinFenTanPrice ' +
  'YongJinAmount SiYin TechniqueData NewOld PartNoState InPurchaserID RMBYuJiPurPriceNoTax:RMB预计进价 Descr ' +
  'InVendorID:供方编码 InCurrencyID InPrice InExchangeRate InTax EnquiryNO:询价单号 COO';

/**
 * Makes a test that holds when the deal contains a bill of the given type, whichever bill led to
 * it.
 */
const followedBy =
  (type: string) =>
  ({ deal }: Bill) =>
    deal.some(({ page }) => page === type);

/**
 * The literal types are kept so that the list fits where role names are expected; plain strings
 * would be too wide.
 */
const by = ['admin' as const, 'busadmin' as const, 'finance' as const];

export const types: DocumentTypes = {
  BaoJiaDan: {
    name: '报价单',
    handler: 'sale/baojiadan.ashx',
    prefix: 'BJ',
    side: 'sale',
    totals: { 报价总额: gross },
    columns,
    approvals: { baojiadan: { path: 'BaoJiaDan', by } },
  },
  YangPin: {
    name: '样品订单',
    handler: 'sale/yangpin.ashx',
    prefix: 'YP',
    side: 'sale',
    toggles: {
      ischuhuo: followedBy('ChuHuo'),
      noxstuihuo: (bill) => !followedBy('XSTuiHuo')(bill),
      isxstuihuo: followedBy('XSTuiHuo'),
    },
    columns,
    approvals: { yangpin: { path: 'YangPin', by } },
  },
};

export const story: Story = {
  'Enquiry written'(office, enquiry) {
    if (!office.random.chance(0.85)) return;
    office.plan(0, () => {
      office.copy('BaoJiaDan', enquiry, {
        line: ({ Qty, SPQ, PartNo, Brand, Type, InPrice, SiYin }) => ({
          MaterialType: Type,
          CusPartNo: PartNo,
          CusBrand: Brand,
          HuiFuQty: Qty,
          MOQ: SPQ,
          RMBYuJiPurPriceNoTax: InPrice,
          InVendorID: `G${SiYin}`,
          EnquiryNO: enquiry.head.PENO,
        }),
        head: { LT_Bill: '3-5天' },
      });
      // Marked in the same step that writes the quotation, so the two cannot drift apart in time.
      office.mark(enquiry, 'quoted');
    });
  },
  /** Samples are few, and half of them free. */
  'BaoJiaDan approved'(office, quotation) {
    if (!office.random.chance(0.1)) return;
    // Drawn outside the line function, so a sample order is free as a whole or paid for as a
    // whole.
    const free = office.random.chance(0.5);
    office.plan(office.random.whole(1, 3), () =>
      office.copy('YangPin', quotation, {
        // A sample is 10 pieces, whatever was quoted. Paid samples take their share of the quoted
        // profit: 300 on 100 pieces is 3 each, so 30. Free ones lose their cost instead: a
        // purchase price of 2 at a rate of 1 gives -20. The quoted `Qty` is a divisor and must not
        // be zero.
        line: ({ UPIncludeTax, RMBProfit, Qty, InPrice, InExchangeRate }) => ({
          Qty: 10,
          Amount: free ? '0.00' : money(10 * Number(UPIncludeTax)),
          RMBProfit: money(
            10 * (free ? -Number(InPrice) * Number(InExchangeRate) : Number(RMBProfit) / Number(Qty)),
          ),
          Descr: free ? '免费样品' : '',
        }),
        head: {
          EnquiryNO: originOf(quotation, 'Enquiry')!.head.PENO,
          LT_Bill: quotation.head.LT_Bill,
        },
      }),
    );
  },
};
