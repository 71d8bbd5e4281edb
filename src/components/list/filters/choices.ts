import { textOf } from '@/services/format';
import type { Option } from '@/services/options';
import type { Criteria } from '../criteria';
import type { Cell } from './types';

type Choice = Extract<Cell, { kind: 'choice' }>;
type Choices = Extract<Cell, { kind: 'choices' }>;

/** What the criteria say of a choice, whether it is on offer or not. */
export const choiceIn = ({ key, textKey, idKey }: Choice, criteria: Criteria): Option => ({
  value: textOf(criteria[key]),
  label: textOf(textKey && criteria[textKey]),
  id: textOf(idKey && criteria[idKey]),
});

/** What the criteria take when an option is chosen. One that is `offered` without an id leaves the former one. */
export function chosen(cell: Choice, { value, label, id }: Option, offered: boolean): Criteria {
  const { key, textKey, idKey, clears = [] } = cell;
  return {
    ...Object.fromEntries(clears.map((other) => [other, ''])),
    [key]: value,
    ...(textKey && { [textKey]: label }),
    ...(idKey && (id || !offered) && { [idKey]: id ?? '' }),
  };
}

const split = (text: unknown) => (text ? String(text).split(',') : []);

/** What is ticked: ids where the criteria keep them, as two members of staff may have one name. */
export const tickable = ({ idKey }: Choices, options: Option[]): Option[] =>
  idKey ? options.map(({ label, id, value }) => ({ label, value: id || value })) : options;

/** The names in the order of the ids. One that is no longer among the options stays as it was. */
export function severalChosen(
  { key, idKey }: Choices,
  ticked: string,
  options: Option[],
  criteria: Criteria,
): Criteria {
  if (!idKey) return { [key]: ticked };
  const formerNames = split(criteria[key]);
  const names = new Map(split(criteria[idKey]).map((id, position) => [id, formerNames[position]]));
  options.forEach(({ id, value }) => names.set(id || value, value));
  return {
    [key]: split(ticked)
      .map((id) => names.get(id))
      .join(','),
    [idKey]: ticked,
  };
}
