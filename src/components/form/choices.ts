import { currencies, owners, taxTypes, type OptionSource } from '@/services/options';

/** What a select offers, and the field that takes the option's value while its label is shown. */
interface Choices {
  options: OptionSource;
  carriesTo?: string;
}

/** By field key. Other selects have nothing to offer yet. */
export const choices: Partial<Record<string, Choices>> = {
  OwnerID_text: { options: owners },
  CurrencyID: { options: currencies, carriesTo: 'ExchangeRate' },
  Tax_text: { options: taxTypes, carriesTo: 'Tax' },
};
