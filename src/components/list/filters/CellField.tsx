import { openPage } from '@/services/navigation';
import type { Criteria, Criterion } from '../criteria';
import { chosen, severalChosen } from './choices';
import { useCriteria, useDrawerForm, useOptions } from './drawerForm';
import { FilterDatePicker } from './FilterDatePicker';
import { FilterSelectCriteria } from './FilterSelectCriteria';
import { FilterSelectJump } from './FilterSelectJump';
import { FilterTextInput } from './FilterTextInput';
import { partyFields } from './partyFields';
import type { Cell } from './types';

type CellOf<Kind extends Cell['kind']> = Extract<Cell, { kind: Kind }>;

/** The field of a cell. */
export function CellField({ cell }: { cell: Cell }) {
  const { setInfo } = useDrawerForm();
  const { key, placeholder } = cell;
  const form = { [key]: useCriteria((criteria) => criteria[key]) };
  const field = { form, setForm: setInfo, formKey: key, placeholder };
  switch (cell.kind) {
    case 'text':
      return <FilterTextInput {...field} maxLength={cell.maxLength} />;
    case 'date':
      return <FilterDatePicker {...field} />;
    case 'choice':
      return <ChoiceField cell={cell} form={form} />;
    case 'choices':
      return <ChoicesField cell={cell} form={form} />;
    case 'party':
      return <PartyField cell={cell} form={form} />;
  }
}

function ChoiceField({ cell, form }: { cell: CellOf<'choice'>; form: Criteria }) {
  const { setInfo } = useDrawerForm();
  const { key, placeholder } = cell;
  const options = useOptions(useCriteria((criteria) => cell.options ?? cell.optionsFor(criteria)));
  return (
    <FilterSelectCriteria
      {...{ placeholder, form }}
      setForm={({ [key]: value }) => setInfo(chosen(cell, String(value), options))}
      formKey={key}
      Children={options}
    />
  );
}

function ChoicesField({ cell, form }: { cell: CellOf<'choices'>; form: Criteria }) {
  const { criteria, setInfo } = useDrawerForm();
  const { key, placeholder } = cell;
  const options = useOptions(cell.options);
  return (
    <FilterSelectCriteria
      multiple
      {...{ placeholder, form }}
      setForm={({ [key]: values }) => setInfo(severalChosen(cell, String(values), options, criteria))}
      formKey={key}
      Children={options}
    />
  );
}

function PartyField({ cell, form }: { cell: CellOf<'party'>; form: Criteria }) {
  const { setInfo } = useDrawerForm();
  const { key, placeholder, type } = cell;
  const { idKey, nameKey } = partyFields[type];
  const select = ([party]: Record<string, Criterion>[]) =>
    setInfo({ [key]: party[nameKey], [cell.idKey]: party[idKey] });
  return (
    <FilterSelectJump
      {...{ placeholder, form }}
      formKey={key}
      onJump={() => openPage('SelectCus', { type, check: form[key], select })}
    />
  );
}
