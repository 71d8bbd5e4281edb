/*
 * Goods bought in a foreign currency pass through customs with two documents. Once their notice is
 * collected, a declaration is copied from it with all prices turned into dollars. A receipt
 * follows from the declaration after a while, and the declaration then counts as received. The two
 * types share their totals, columns and search criteria.
 */
import { money, rates, unitPrice } from '../../company/money';
import { broker, forwarder } from '../../company/parties';
import { gross } from '../../engine/amounts';
import { holds } from '../../engine/criteria';
import type { Bill, DocumentType, DocumentTypes, Story } from '../../engine/types';

/** The head names the forwarder as the company; what is searched is the broker. */
const customs: Pick<DocumentType, 'side' | 'totals' | 'columns' | 'criteria'> = {
  side: 'buy',
  totals: { 报关总额: gross },
  columns: 'PartNo Brand Pack UPNoTax:单价 Qty:数量 Amount:金额',
  criteria: {
    // The document itself isn't looked at: the broker's id matches every declaration, any other id
    // none.
    VendorID: (_: Bill, id: string) => String(broker.id) === id,
    CompanyName: ({ head }, name) => holds(head.CompanyName2, name),
    RuCang: ({ head }, number) => holds(head.RuCang, number),
  },
};

export const types: DocumentTypes = {
  BGDan: {
    ...customs,
    name: '报关单',
    handler: 'baoguan/bgdan.ashx',
    prefix: 'BD',
    toggles: { noruku: '!received', ruku: 'received' },
  },
  BGRuKu: { ...customs, name: '报关入库单', handler: 'baoguan/bgruku.ashx', prefix: 'BR' },
};

export const story: Story = {
  /** Goods from abroad are declared before they come in. */
  'RuKuTZ collected'(office, notice) {
    // The supplier's currency decides, not its address: whoever is paid in RMB needs no
    // declaration.
    if (notice.party.currency === 'RMB') return;
    const { random } = office;
    // Whatever was paid in, the customs reckon in dollars.
    const inDollars = (amount: string | number) =>
      (Number(amount) * rates[notice.party.currency]) / rates.USD;
    // Amounts go through RMB on their way to dollars. If EUR stood at 7.8 and USD at 7.2, 100 EUR
    // would become 100 × 7.8 / 7.2 = 108.33. Unit prices and amount are each converted and rounded
    // on their own, so quantity times price can differ slightly from the amount.
    office.copy('BGDan', notice, {
      line: ({ UPNoTax, UPIncludeTax, Amount, ReceiveQty }) => ({
        Qty: ReceiveQty,
        UPNoTax: unitPrice(inDollars(UPNoTax)),
        UPIncludeTax: unitPrice(inDollars(UPIncludeTax)),
        Amount: money(inDollars(Amount)),
      }),
      head: {
        CurrencyID: 'USD',
        CompanyName: forwarder.CompanyName,
        CompanyName2: broker.CompanyName,
        Perkilogram: random.whole(4, 12),
        Rate: random.pick([1, 1.5, 2, 3]),
        RuCang: `RC${random.whole(10000, 99999)}`,
      },
    });
  },
  'BGDan written'(office, declaration) {
    office.plan(office.random.whole(1, 12), () => {
      const { CompanyName, CompanyName2, Perkilogram, Rate, RuCang, CurrencyID } = declaration.head;
      // CurrencyID has to come along with the rest, since the declaration is in dollars while the
      // supplier's own currency may be another.
      office.copy('BGRuKu', declaration, {
        head: { CompanyName, CompanyName2, Perkilogram, Rate, RuCang, CurrencyID },
      });
      office.mark(declaration, 'received');
    });
  },
};
