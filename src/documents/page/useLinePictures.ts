import { useCallback, useEffect, useMemo, useState } from 'react';
import { painted } from '@/platform/painted';
import { still } from '@/platform/still';
import type { BillPage } from '@/services/billPages';
import type { BillRecord } from '@/services/rows';
import { linePictureCount } from './requests';

/** The lines, each with the number of its pictures as soon as that is known. The server counts for one line at a time. */
export function useLinePictures(BillPage: BillPage, lines: BillRecord[]) {
  const [counts, setCounts] = useState<ReadonlyMap<unknown, number>>(new Map());
  /** Also after an upload: a line that has a picture already comes back as it was. */
  const count = useCallback(
    async ({ id }: BillRecord) => {
      const found = await linePictureCount(BillPage, id);
      setCounts((now) => ((now.get(id) ?? 0) === found ? now : new Map(now).set(id, found)));
    },
    [BillPage],
  );

  /** What comes back unchanged needn't be asked about again. */
  const [asked] = useState(() => new WeakSet<BillRecord>());
  useEffect(() => {
    let wanted = true;
    const countAll = async () => {
      await painted();
      for (const line of lines.filter((one) => !asked.has(one))) {
        await still();
        if (!wanted) return;
        asked.add(line);
        await count(line);
      }
    };
    countAll();
    return () => {
      wanted = false;
    };
  }, [count, lines, asked]);

  /** A line is drawn anew only when its own number has changed. */
  const [counted] = useState(() => new WeakMap<BillRecord, BillRecord>());
  const shown = useMemo(
    () =>
      lines.map((line) => {
        const Count = counts.get(line.id);
        if (Count === undefined) return line;
        const known = counted.get(line);
        if (known?.Count === Count) return known;
        const changed = { ...line, Count };
        counted.set(line, changed);
        return changed;
      }),
    [lines, counts, counted],
  );
  return { lines: shown, count };
}
