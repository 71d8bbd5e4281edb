import { createContext } from 'react';

/** Stands in the same place for a field whose files are still being read. */
export const reading = Symbol('reading');

/**
 * What is too long in a form, in words for its user, by field. Such a text stays whole in its field, and isn't sent; where
 * there is no form, a field takes what fits.
 */
export type TooLong = Map<string, string | typeof reading>;

export const FormTexts = createContext<TooLong | null>(null);
