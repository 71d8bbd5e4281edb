/*
 * Turns some new enquiries into a supplier quotation on the same day, with one line for each
 * enquired item. The party and contact come from the first item's supplier, while each line names
 * the supplier of its own item. Prices are worked out from the item's cost, and the criteria let
 * the list be searched by a line's supplier or by importance.
 */
import { money, unitPrice } from '../../company/money';
import type { DocumentTypes, Story } from '../../engine/types';

export const types: DocumentTypes = {
  VenQuote: {
    name: '采临时询价',
    handler: 'buy/venquote.ashx',
    prefix: 'VQ',
    side: 'buy',
    criteria: {
      // The wanted id is compared as text, so the stored one is turned into a string first; one
      // matching line is enough.
      VendorID: ({ lines }, id) => lines.some(({ SupplierID }) => String(SupplierID) === id),
      ImpValueF: ({ head }, importance) => head.ImpValueF === importance,
    },
    columns:
      'ProductID Type PartNo Brand Pack DC Qty:报价数量 EnquiryQty:询价数量 WebQty:平台数量 InPrice:供方未税价 ' +
      'InPriceTax:供方含税价 Amount Profit:利润率% QuotePrice:参考报价 realStockQty TargetPrice:客接受价 ' +
      'CusCurrencyID:客币种 InPrice2:供方报价2 InPrice3:供方报价3 SPQ MOQ:起订量 LT NewOld CusFeedBack:客户要求 Descr2:备注',
  },
};

export const story: Story = {
  /** One enquiry may go to several suppliers; some answer without a price. */
  'Enquiry written'(office, enquiry) {
    const { random } = office;
    if (!random.chance(0.4)) return;
    office.plan(0, () => {
      const [{ supplier }] = enquiry.items;
      const [contact] = supplier.contacts;
      office.write('VenQuote', {
        party: supplier,
        after: enquiry,
        lines: enquiry.items.map((item) => {
          // Drawn once per line, so all supplier prices of a line are present or blank together.
          // An unanswered line stays in the document with quantity 0 and amount 0.
          const answered = random.chance(0.9);
          const price = (change: number) => (answered ? unitPrice(item.cost * change) : '');
          const CurrencyID = item.supplier.currency;
          const Tax = CurrencyID === 'RMB' ? 13 : 0;
          // Only suppliers paid in RMB add tax: a cost of 10 gives 11.3 with tax at 13, while in
          // another currency both prices are 10. The amount is multiplied from this formatted
          // price, so it agrees with the price shown on the line.
          const InPriceTax = price(1 + Tax / 100);
          return {
            item,
            quantity: answered ? item.qty : 0,
            fields: {
              Supplier: item.supplier.CompanyName,
              SupplierID: item.supplier.id,
              EnquiryQty: item.qty,
              WebQty: random.whole(0, 20) * item.part.SPQ,
              InPrice: price(1),
              InPriceTax,
              CurrencyID,
              Tax,
              Amount: money(answered ? item.qty * Number(InPriceTax) : 0),
              InPrice2: price(0.98),
              InPrice3: price(0.95),
              Profit: random.whole(8, 25),
              QuotePrice: unitPrice(item.price),
              TargetPrice: random.chance(0.5) ? unitPrice(item.price * 0.96) : '',
              CusCurrencyID: item.customer.currency,
              MOQ: item.part.SPQ,
              CusFeedBack: random.chance(0.2) ? '要求原厂标签' : '',
              Descr2: '',
            },
          };
        }),
        head: {
          UserName_text: random.pick(['邓佳怡', '潘文博', '周敏']),
          VenContact: contact.Contact,
          VenMobile: contact.Tel,
          VenTel: '',
          QQ: '',
          VenAddress: supplier.address,
          ImpValueF: random.pick(['紧急', '重要', '一般', '一般']),
        },
      });
    });
  },
};
