import { Big } from 'big.js';

export type Operand = string | number;

const read = (operand: Operand) => new Big(String(operand).trim());

/** The result as text; an empty one when an operand is no decimal number, or when there is no result. */
const exactly =
  (calculate: (one: Big, other: Big) => Big) =>
  (one: Operand, other: Operand): string => {
    try {
      return calculate(read(one), read(other)).toFixed();
    } catch {
      return '';
    }
  };

/** Sums and products are exact. A quotient has 20 decimals at most. */
export const accAdd = exactly((one, other) => one.plus(other));
export const accMul = exactly((one, other) => one.times(other));
export const accDiv = exactly((one, other) => one.div(other));
