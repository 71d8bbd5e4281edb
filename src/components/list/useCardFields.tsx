import { useEffect, useMemo, useState } from 'react';
import { ask, change, formOf } from '@/services/ask';
import { textOf } from '@/services/format';
import { openPage } from '@/services/navigation';
import { rowsOf } from '@/services/rows';
import { readItem, setItem_Ls } from '@/services/storage';
import { StockForm, type ColumnItem } from '../layout/StockForm';
import { useRecord } from '../record/useRecord';
import type { LabelledKey } from './cards/card';

/** Fields of a list's cards that the user chooses. The server keeps the choice. */
export interface CardFields {
  /** Names the list to the server. */
  BillPage: string;
  /** What the cards show as long as the server has kept nothing. */
  fields: readonly LabelledKey[];
  /** Key of the phone's copy, for a quick start. */
  storage: string;
  /** Key under which "恢复" keeps what the settings were opened with. */
  restored: string;
  /** Labels that are no lines of a card. */
  hidden?: readonly string[];
  /** Keys that the rows have instead of what the server says, by label. */
  keys?: Readonly<Record<string, string>>;
}

const path = 'sys/sys_config_app_stock.ashx?action=';
const freshness = { changes: [`${path}Save`], lasting: true };

/** The fields that the cards show, and the page on which the user chooses them. */
export function useCardFields({ BillPage, fields, storage, restored, hidden, keys }: CardFields) {
  const load = async (): Promise<ColumnItem[]> => {
    const rows = rowsOf(await ask(`${path}List`, { body: formOf({ BillPage }) }));
    return rows.map((row) => entryOf(row, keys)).sort((one, other) => one.Sort - other.Sort);
  };
  const { content: entries, patch } = useRecord(BillPage, load, freshness);

  const [copy, setCopy] = useState<readonly LabelledKey[]>();
  useEffect(() => {
    let open = true;
    readItem<LabelledKey[]>(storage).then((stored) => open && Array.isArray(stored) && setCopy(stored));
    return () => {
      open = false;
    };
  }, [storage]);

  const chosen = useMemo(
    () =>
      entries?.length
        ? entries
            .filter(({ show, name }) => show && !hidden?.includes(name))
            .map(({ name, key }) => ({ name, key: textOf(key) }))
        : undefined,
    [entries, hidden],
  );
  useEffect(() => {
    if (chosen) setItem_Ls(storage, chosen).catch(() => undefined);
  }, [chosen, storage]);

  const save = async (edited: ColumnItem[]) => {
    const DetailData = JSON.stringify(edited.map(settingOf));
    // Settings that are opened meanwhile begin with these.
    patch(() => edited);
    try {
      await change(`${path}Save`, { body: formOf({ BillPage, DetailData }), sets: BillPage });
    } catch (reason) {
      patch((now) => (now === edited && entries ? entries : now));
      throw reason;
    }
  };
  const builtIn = () => fields.map(({ name, key }) => ({ name: name.replace(':', ''), key, show: true }));
  const offered = (kept: ColumnItem[]) => (kept.length ? kept : builtIn());
  return {
    fields: chosen ?? copy ?? fields,
    choose: () =>
      openPage('CustomTable', {
        component: () => (
          <StockForm
            formArr={entries && offered(entries)}
            load={async () => offered(await load())}
            saveDsl={save}
            storage={restored}
          />
        ),
      }),
  };
}

const entryOf = (row: Record<string, unknown>, keys?: CardFields['keys']) => {
  const name = textOf(row.DetailField_text);
  return {
    name,
    key: keys?.[name] ?? textOf(row.DetailField),
    show: row.isselect === '1',
    id: row.id,
    Sort: Number(row.Sort) || 0,
  };
};

const settingOf = ({ key, name, id, show }: ColumnItem, place: number) => ({
  DetailField: key,
  DetailField_text: name,
  id,
  isselect: show ? '1' : '',
  Sort: String(place + 1),
});
