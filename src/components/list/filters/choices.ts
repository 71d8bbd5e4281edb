import type { Option } from '@/services/options';
import type { Criteria } from '../criteria';
import type { Cell } from './types';

type Choice = Extract<Cell, { kind: 'choice' }>;
type Choices = Extract<Cell, { kind: 'choices' }>;

const nothing: Option = { label: '', value: '' };

/** What the criteria take when an option is chosen. An option without an id leaves the former one. */
export function chosen(cell: Choice, value: string, options: Option[]): Criteria {
  const { key, textKey, idKey, clears = [] } = cell;
  const option = options.find((other) => other.value === value) ?? (value === '' ? nothing : undefined);
  if (!option) return {};
  return {
    ...Object.fromEntries(clears.map((other) => [other, ''])),
    [key]: value,
    ...(textKey && { [textKey]: option.label }),
    ...(idKey && (option.id || option === nothing) && { [idKey]: option.id ?? '' }),
  };
}

const split = (text: unknown) => (text ? String(text).split(',') : []);

/** The ids in the order of the chosen values. A value that is no longer among the options keeps the id that it had. */
export function severalChosen(
  { key, idKey }: Choices,
  values: string,
  options: Option[],
  criteria: Criteria,
): Criteria {
  if (!idKey) return { [key]: values };
  const formerIds = split(criteria[idKey]);
  const former = new Map(split(criteria[key]).map((value, position) => [value, formerIds[position]]));
  const ids = split(values).map(
    (value) => options.find((option) => option.value === value)?.id ?? former.get(value),
  );
  return { [key]: values, [idKey]: ids.filter(Boolean).join(',') };
}
