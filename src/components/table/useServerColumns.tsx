import { useState } from 'react';
import { openPage } from '@/services/navigation';
import { areColumnsSaving, ClearSell, CustomColumns, SetCell } from '../layout';
import type { DslColumn } from '../layout/layout';
import { useRecord } from '../record/useRecord';
import { once } from '../useLoader';

interface ServerColumns {
  /** Name of the table on the server; none as long as there is no table. */
  tablename: string | undefined;
  /** Reads the columns, as the table shows them. Without an answer it rejects, so that nobody saves others over the user's own. */
  load: (tablename: string) => Promise<DslColumn[]>;
  /** What the table shows until they can be read. */
  otherwise?: () => Promise<DslColumn[]>;
  /** The user has arranged them anew. */
  onSave?: (columns: DslColumn[]) => void;
}

/** The columns that the server keeps for a table. */
export function useServerColumns({ tablename = '', load, otherwise, onSave }: ServerColumns) {
  const [others, setOthers] = useState<DslColumn[]>();
  const read = async (name: string) => {
    // They come once they have been saved, and that may take a while.
    if (areColumnsSaving(name)) void otherwise?.().then(setOthers);
    try {
      return await load(name);
    } catch (reason) {
      setOthers(await otherwise?.());
      throw reason;
    }
  };
  const { content, retry, patch } = useRecord(tablename || undefined, read, {
    ...once,
    pulled: true,
  });
  const columns = content ?? others;
  const settings = () => (
    <CustomColumns
      columns={columns ?? []}
      load={() => load(tablename)}
      save={async (arranged) => {
        let former = arranged;
        // Settings that are opened meanwhile begin with these.
        patch((now) => {
          former = now;
          return arranged;
        });
        try {
          await SetCell(tablename, arranged);
        } catch (reason) {
          patch((now) => (now === arranged ? former : now));
          throw reason;
        }
        // A pull may have brought the former ones back.
        patch(() => arranged);
        onSave?.(arranged);
      }}
      restore={async () => {
        await ClearSell(tablename);
        let before: DslColumn[] | undefined;
        patch((now) => (before = now));
        const former = await load(tablename);
        // The user may have arranged them anew.
        patch((now) => (now === before ? former : now));
        return former;
      }}
    />
  );
  return { columns, retry, openSettings: () => openPage('CustomTable', { component: settings }) };
}
