/*
 * Starts the deals of a day by letting customers ask for prices. Customers and suppliers are
 * limited to those trading on that day, and each enquiry covers one or two of the customer's
 * brands. Its items are made at once, but the document is written in a planned step.
 */
import { TODAY } from '../../company/calendar';
import { customers, suppliers, tradingOn, type Party } from '../../company/parties';
import { partsOf } from '../../company/parts';
import type { DocumentTypes, Morning } from '../../engine/types';

export const types: DocumentTypes = {
  Enquiry: {
    name: '客户询价',
    handler: 'sale/enquiry.ashx',
    prefix: 'XJ',
    side: 'sale',
    criteria: { ImpValueF: ({ head }, importance) => head.ImpValueF === importance },
    toggles: { baojia: 'quoted', nobaojia: '!quoted', dingdan: 'ordered', nodingdan: '!ordered' },
    columns: 'ProductID PartNo Brand Pack DC Qty MaterialNO UPNoTax UPIncludeTax LT DeliveryDate Descr',
  },
};

/** Every deal begins with a customer who asks for prices. */
export const morning: Morning = (office) => {
  const { random, day } = office;
  const sellers = tradingOn(suppliers, day);
  const ask = (customer: Party) => {
    const items = random.some(customer.brands, random.chance(0.6) ? 1 : 2).flatMap((brand) => {
      // Picked once per brand, so the parts of a brand share a supplier, while an enquiry over two
      // brands may involve two. Some trading supplier has to carry the brand.
      const supplier = random.pick(sellers.filter((one) => one.brands.includes(brand)));
      return random
        .some(partsOf(brand), random.whole(1, 3))
        .map((part) => office.item(part, customer, supplier));
    });
    office.plan(0, () =>
      office.write('Enquiry', {
        party: customer,
        lines: items.map((item) => ({
          item,
          quantity: item.qty,
          fields: { Supplier: item.supplier.CompanyName },
        })),
        head: {
          UserName_text: items[0].supplier.owner.name,
          ImpValueF: random.pick(['紧急', '重要', '一般', '一般']),
        },
      }),
    );
  };
  // The last 30 days get six enquiries each; earlier days get two to four, such as 3 on day 7.
  const count = day > TODAY - 30 ? 6 : 2 + (day % 3);
  for (let enquiry = 0; enquiry < count; enquiry++) ask(random.pick(tradingOn(customers, day)));
  // Whoever is won has asked for something.
  if (day) customers.filter(({ won }) => won === day).forEach(ask);
};
