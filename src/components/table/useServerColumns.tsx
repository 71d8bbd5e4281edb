import { useCallback, useEffect, useState } from 'react';
import { openPage } from '@/services/navigation';
import { ClearSell, CustomColumns, SetCell } from '../layout';
import type { DslColumn } from '../layout/layout';
import { useNewest } from '../useNewest';

interface ServerColumns {
  /** Name of the table on the server. */
  tablename: string;
  /** Reads the columns, as the table shows them. Keep it the same function. */
  load: () => Promise<DslColumn[]>;
  /** The user has arranged them anew. */
  onSave?: (columns: DslColumn[]) => void;
}

/** The columns that the server keeps for a table. */
export function useServerColumns({ tablename, load, onSave }: ServerColumns) {
  const newest = useNewest();
  const [shown, setShown] = useState<{ columns?: DslColumn[]; failed: boolean }>({ failed: false });
  const show = useCallback((columns: DslColumn[]) => setShown({ columns, failed: false }), []);
  const reload = useCallback(
    () => newest(load, show, () => setShown((now) => ({ ...now, failed: true }))),
    [newest, load, show],
  );
  useEffect(() => void reload(), [reload]);

  const settings = () => (
    <CustomColumns
      tableArr={shown.columns ?? []}
      customGetCell={load}
      saveDsl={async (columns) => {
        await SetCell(tablename, columns);
        show(columns);
        onSave?.(columns);
      }}
      clearSell={async () => {
        await ClearSell(tablename);
        const columns = await load();
        show(columns);
        return columns;
      }}
    />
  );
  return { ...shown, reload, openSettings: () => openPage('CustomTable', { component: settings }) };
}
