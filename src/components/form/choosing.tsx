import { useEffect, useMemo } from 'react';
import { askOnce } from '@/services/ask';
import { $ShowToast } from '@/services/events';
import { joinedIn, textOf } from '@/services/format';
import { openPage } from '@/services/navigation';
import type { Option } from '@/services/options';
import type { DslField } from '../layout/layout';
import { FilterMultiPickerSheet } from '../list/filters/FilterMultiPickerSheet';
import { partyFields } from '../list/filters/partyFields';
import { ActionSheet } from '../ui/ActionSheet';
import { AskedOptions } from '../ui/AskedOptions';
import { useOpen } from '../useOpen';
import { Choice, Input, InputLine, placeholderOf, type FormRecord, type FormWidgetProps } from './parts';

/** Asks for the options of a select before it is opened, unless they are many. */
function useOptions({ options, manyOptions }: DslField) {
  const early = useMemo(
    () => (manyOptions ? undefined : options && askOnce(options)),
    [options, manyOptions],
  );
  useEffect(() => void early?.().catch(() => undefined), [early]);
  return early ?? options;
}

/** Reports a choice: the field's own text first, then what the choice brings along. */
function report({ field, change }: FormWidgetProps, text: string, id: unknown, choice: FormRecord): void {
  change(field.key, text);
  if (field.idKey) change(field.idKey, textOf(id));
  Object.entries(field.fills ?? {}).forEach(([key, member]) => change(key, textOf(choice[member])));
}

export function FormItemSelect(props: FormWidgetProps) {
  const { field, value } = props;
  const ask = useOptions(field);
  const { isOpen, onOpen, onClose } = useOpen();
  const choose = (option: Option) => report(props, option.label, option.id, { ...option });
  return (
    <>
      <Choice field={field} text={textOf(value)} onPress={ask && onOpen} />
      {isOpen && ask && (
        <AskedOptions {...{ ask, onClose }}>
          {(options) => (
            <ActionSheet
              title={placeholderOf(field)}
              options={options?.map(({ label }) => label)}
              chosen={textOf(value)}
              acts={field.acts}
              onChoose={(position) => choose(options![position])}
              onClose={onClose}
            />
          )}
        </AskedOptions>
      )}
    </>
  );
}

/** Labels are joined by ",", and so are ids. */
export function FormItemChoices({ field, value, change, valueOf }: FormWidgetProps) {
  const { key, idKey } = field;
  const ask = useOptions(field);
  const { isOpen, onOpen, onClose } = useOpen();
  // Two colleagues may share a name, so that ids tell the choices apart where the form keeps them.
  const markOf = ({ id, label }: Option) => (idKey ? textOf(id) : label);
  /** Some records tell the names only. */
  const marksOf = (names: string, offered: Option[]) =>
    joinedIn(names)
      .flatMap((name) => offered.find(({ label }) => label.trim() === name) ?? [])
      .map(markOf)
      .join(',');
  const ids = textOf(idKey && valueOf(idKey));
  /** Who was chosen before may stand on a page that isn't there yet. */
  const chosenBefore = (): Option[] => {
    const names = textOf(value).split(',');
    return ids ? ids.split(',').map((id, place) => ({ id, value: id, label: names[place] ?? id })) : [];
  };
  const choose = (marks: string, offered: Option[]) => {
    const chosen = marks
      .split(',')
      .flatMap((mark) => offered.find((option) => markOf(option) === mark) ?? []);
    change(key, chosen.map(({ label }) => label).join(','));
    if (idKey) change(idKey, chosen.map(({ id }) => id).join(','));
  };
  return (
    <>
      <Choice field={field} text={textOf(value)} onPress={ask && onOpen} />
      {isOpen && ask && (
        <AskedOptions {...{ ask, onClose }}>
          {(offered, areAll) => (
            <FilterMultiPickerSheet
              options={
                // Names alone can be told only among all.
                ids || !value || areAll
                  ? offered?.map((option) => ({ label: option.label, value: markOf(option) }))
                  : undefined
              }
              value={ids || marksOf(textOf(value), offered ?? [])}
              onChange={(marks) => choose(marks, [...(offered ?? []), ...(areAll ? [] : chosenBefore())])}
              onClose={onClose}
            />
          )}
        </AskedOptions>
      )}
    </>
  );
}

/** How the party picker is opened for a field, unless its form has a way of its own. */
function partyPicker(props: FormWidgetProps): (() => void) | undefined {
  const { field, value, valueOf, jump } = props;
  const { key, party, customerKey } = field;
  if (jump) return () => jump(key);
  if (!party) return undefined;
  const { idKey, nameKey } = partyFields[party];
  return () => {
    // Another row's value: this one isn't drawn anew when it changes.
    const cusid = customerKey && textOf(valueOf(customerKey));
    if (cusid === '') return $ShowToast({ type: 'error', text: '请选择客户名称' });
    openPage('SelectCus', {
      type: party,
      check: textOf(value),
      cusid,
      select: ([chosen]: FormRecord[]) => report(props, textOf(chosen[nameKey]), chosen[idKey], chosen),
    });
  };
}

export const FormItemJump = (props: FormWidgetProps) => (
  <Choice field={props.field} text={textOf(props.value)} onPress={partyPicker(props)} />
);

export function FormItemInputSelect(props: FormWidgetProps) {
  const { field, value, change } = props;
  const type = (text: string) => {
    change(field.key, text.replace(/\n/g, ''));
    // A name that was typed is no longer the company that was picked.
    if (field.idKey) change(field.idKey, '');
  };
  return (
    <InputLine field={field} onPress={partyPicker(props)}>
      {/* An address or a company's name may take two lines. */}
      <Input field={field} value={value} onChangeText={type} multiline textAlignVertical="center" />
    </InputLine>
  );
}

/** Several colleagues: their names are joined by ",", and so are their ids. */
export function FormItemPeople({ field, value, change, valueOf }: FormWidgetProps) {
  const { idKey, nameKey } = partyFields.im;
  const take = (people: FormRecord[]) => {
    const joined = (member: string) => people.map((person) => textOf(person[member])).join(',');
    change(field.key, joined(nameKey));
    if (field.idKey) change(field.idKey, joined(idKey));
  };
  const pick = () =>
    openPage('SelectCus', {
      type: 'im',
      multipleSelect: true,
      check: textOf(value),
      ids: field.idKey && textOf(valueOf(field.idKey)),
      select: take,
    });
  return <Choice field={field} text={textOf(value)} onPress={pick} />;
}
