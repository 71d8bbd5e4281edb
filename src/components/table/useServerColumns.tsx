import { openPage } from '@/services/navigation';
import { ClearSell, CustomColumns, SetCell } from '../layout';
import type { DslColumn } from '../layout/layout';
import { useRecord } from '../record/useRecord';
import { once } from '../useLoader';

interface ServerColumns {
  /** Name of the table on the server; none as long as there is no table. */
  tablename: string | undefined;
  /** Reads the columns, as the table shows them. */
  load: (tablename: string) => Promise<DslColumn[]>;
  /** The user has arranged them anew. */
  onSave?: (columns: DslColumn[]) => void;
}

/** The columns that the server keeps for a table. */
export function useServerColumns({ tablename = '', load, onSave }: ServerColumns) {
  const { content: columns, failed, reload, patch } = useRecord(tablename || undefined, load, once);
  const settings = () => (
    <CustomColumns
      columns={columns ?? []}
      load={() => load(tablename)}
      save={async (arranged) => {
        await SetCell(tablename, arranged);
        patch(() => arranged);
        onSave?.(arranged);
      }}
      restore={async () => {
        await ClearSell(tablename);
        const former = await load(tablename);
        patch(() => former);
        return former;
      }}
    />
  );
  return { columns, failed, reload, openSettings: () => openPage('CustomTable', { component: settings }) };
}
