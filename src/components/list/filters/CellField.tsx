/*
 * Draws the field that belongs to a cell of the filter drawer and writes what is entered into the
 * drawer's live criteria. CellField reads the one criterion under the cell's key and picks a
 * component by the cell's kind. The plain kinds hand their text straight to setInfo, while the
 * others may set further keys in the same edit, such as an id beside a name. Anything that happens
 * later, after an answer or on a tap, reads live.value rather than the value drawn last.
 */
import { textOf } from '@/services/format';
import { openPage } from '@/services/navigation';
import type { BillRecord } from '@/services/rows';
import type { Criterion } from '../criteria';
import { AskedOptions } from '../../ui/AskedOptions';
import { useOpen } from '../../useOpen';
import { choiceIn, chosen, severalChosen, tickable } from './choices';
import { useCriteria, useDrawerForm, useOptions } from './drawerForm';
import { FilterDatePicker } from './FilterDatePicker';
import { FilterMultiPickerSheet } from './FilterMultiPickerSheet';
import { FilterSelectCriteria } from './FilterSelectCriteria';
import { SelectField } from './SelectField';
import { FilterTextInput } from './FilterTextInput';
import { partyFields } from './partyFields';
import type { Cell } from './types';

/**
 * Picks the member of the Cell union with this kind, so that each field component sees just the
 * properties its own kind has.
 */
type CellOf<Kind extends Cell['kind']> = Extract<Cell, { kind: Kind }>;

/** The field of a cell. */
export function CellField({ cell }: { cell: Cell }) {
  const { setInfo } = useDrawerForm();
  const { key, placeholder } = cell;
  const value = useCriteria((criteria) => criteria[key]);
  // Shared by the kinds that store plain text under their own key. An edit names one key and
  // setInfo merges it, so the other criteria stay as they are.
  const field = { placeholder, value, onChange: (next: string) => setInfo({ [key]: next }) };
  switch (cell.kind) {
    case 'text':
      return <TextField cell={cell} value={value} />;
    case 'number':
      return <FilterTextInput {...field} inputMode="decimal" />;
    case 'date':
      return <FilterDatePicker {...field} />;
    case 'choice':
      return <ChoiceField cell={cell} value={value} />;
    case 'choices':
      return <ChoicesField cell={cell} value={value} />;
    case 'party':
      return <PartyField cell={cell} value={value} />;
  }
}

interface FieldProps<Kind extends Cell['kind']> {
  cell: CellOf<Kind>;
  value?: Criterion;
}

function TextField({ cell: { key, placeholder, maxLength, searches }, value }: FieldProps<'text'>) {
  const { live, ask, setInfo } = useDrawerForm();
  const type = (text: string) => {
    setInfo({ [key]: text });
    if (!searches) return;
    const { textKey, idKey, options: fields } = searches;
    // The answer may come after more typing, so the label is compared with the live text and not
    // with the text that started the request. Without a match, or when the request fails, the id
    // is left as it is and the typed text still counts.
    ask(fields).then(
      (found) => {
        const id = found.find(({ label }) => label === live.value[textKey])?.id;
        if (id) setInfo({ [idKey]: id });
      },
      () => undefined,
    );
  };
  return <FilterTextInput {...{ placeholder, value, maxLength }} onChange={type} />;
}

function ChoiceField({ cell, value }: FieldProps<'choice'>) {
  const { live, ask, setInfo } = useDrawerForm();
  // A cell has either fixed options or a function of the criteria. With the function, a change in
  // another field can yield a different source, and both the options drawn and those asked for on
  // a tap come from it.
  const source = useCriteria((criteria) => cell.options ?? cell.optionsFor(criteria));
  const options = useOptions(source);
  return (
    <FilterSelectCriteria
      placeholder={cell.placeholder}
      value={value}
      current={() => choiceIn(cell, live.value)}
      options={options}
      ask={() => ask(source)}
      onChange={(option, offered) => setInfo(chosen(cell, option, offered))}
    />
  );
}

function ChoicesField({ cell, value }: FieldProps<'choices'>) {
  const { live, ask, setInfo } = useDrawerForm();
  // So that they are there at the tap.
  useOptions(cell.options);
  // The sheet is mounted only while it is open, so it takes its ticks from the live criteria at
  // each opening. They are held under idKey where the cell has one, which keeps two options with
  // the same label apart.
  const sheet = useOpen();
  return (
    <>
      <SelectField placeholder={cell.placeholder} value={value} onPress={sheet.onOpen} />
      {sheet.isOpen && (
        <AskedOptions ask={() => ask(cell.options)} onClose={sheet.onClose}>
          {(found) => (
            <FilterMultiPickerSheet
              options={found && tickable(cell, found)}
              value={textOf(live.value[cell.idKey ?? cell.key])}
              onChange={(ticked) => setInfo(severalChosen(cell, ticked, found ?? [], live.value))}
              onClose={sheet.onClose}
            />
          )}
        </AskedOptions>
      )}
    </>
  );
}

function PartyField({ cell: { key, placeholder, type, idKey }, value }: FieldProps<'party'>) {
  const { setInfo } = useDrawerForm();
  const fields = partyFields[type];
  // Takes just the first of the rows handed back. Name and id go into one edit, so the two never
  // stand for different parties in between; without an idKey only the name is set.
  const select = ([party]: BillRecord[]) =>
    setInfo({
      [key]: textOf(party[fields.nameKey]),
      ...(idKey && { [idKey]: textOf(party[fields.idKey]) }),
    });
  return (
    <SelectField
      placeholder={placeholder}
      value={value}
      onPress={() => openPage('SelectCus', { type, check: textOf(value), select })}
    />
  );
}
