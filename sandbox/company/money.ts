/** Rates to RMB. */
export const rates = { RMB: 1, USD: 7.15, HKD: 0.92, EUR: 7.8 };

export type Currency = keyof typeof rates;

/**
 * Gives text with two decimals; convert with Number before adding amounts.
 */
export const money = (amount: number) => amount.toFixed(2);
export const unitPrice = (price: number) => price.toFixed(4);
