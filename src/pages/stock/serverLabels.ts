import { useMemo } from 'react';
import type { DslField } from '@/components/layout/layout';
import { useRecord } from '@/components/record/useRecord';
import { once } from '@/components/useLoader';
import { ask } from '@/services/ask';
import { AppEvents } from '@/services/events';
import { textOf } from '@/services/format';
import { rowsOf } from '@/services/rows';

/** What the last answer said holds until the next one, or until somebody else logs in: the labels change seldom. */
let known = new Map<string, string>();
AppEvents.addListener('UserChanged', () => {
  known = new Map();
});

async function askForLabels() {
  const rows = rowsOf(await ask('sys/sys_kuozhan.ashx?action=StockCell_List&page=1&limit=1000'));
  // The first row of a key counts.
  if (rows.length)
    known = new Map(
      rows.map((row) => [textOf(row.cellname), textOf(row.describe_config)] as const).reverse(),
    );
  return known;
}

/** A company names the fields of its stock itself. */
export function useServerLabels(): (fields: DslField[]) => DslField[] {
  const { content: labels = known } = useRecord('labels', askForLabels, once);
  return useMemo(
    () => (fields) => fields.map((field) => ({ ...field, name: labels.get(field.key) || field.name })),
    [labels],
  );
}
