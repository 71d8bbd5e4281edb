import { isOn, type Criteria } from '../criteria';
import type { Toggle } from './types';

/** Opposites: each turns the others off and leaves all else alone. */
export const opposites = <Key extends string>(
  ...members: [label: string, key: Key][]
): Toggle<NoInfer<Key>>[] =>
  members.map(([label, key]) => ({
    label,
    key,
    clears: members.map(([, other]) => other).filter((other) => other !== key),
  }));

/** A toggle that stands alone: it turns every other one off. */
export const alone = <Key extends string>(label: string, key: Key): Toggle<Key> => ({ label, key });

/** A toggle that leaves all others alone. */
export const apart = <Key extends string>(label: string, key: Key): Toggle<Key> => ({
  label,
  key,
  clears: [key],
});

export const matchModes = opposites(['左匹配', 'leftlike'], ['精确', 'nolike']);

/** The criteria after a tap on a toggle. What it clears goes off whether the tap turns it on or off. */
export function tapped(form: Criteria, { key, clears }: Pick<Toggle, 'key' | 'clears'>): Criteria {
  const others = Object.keys(form).filter((other) => other !== key && typeof form[other] === 'boolean');
  const cleared = clears?.length ? clears : others;
  return {
    ...form,
    ...Object.fromEntries(cleared.map((other) => [other, false])),
    [key]: !isOn(form[key]),
  };
}
