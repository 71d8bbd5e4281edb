import { useEffect, useMemo, useState } from 'react';
import { painted } from '@/platform/painted';
import { still } from '@/platform/still';
import type { BillPage } from '@/services/billPages';
import type { BillRecord } from '@/services/rows';
import { linePictureCount } from './requests';

/** The lines, each with the number of its pictures as soon as that is known. The server counts for one line at a time. */
export function useLinePictures(BillPage: BillPage, lines: BillRecord[]): BillRecord[] {
  const [counts, setCounts] = useState<ReadonlyMap<unknown, number>>(new Map());

  useEffect(() => {
    let wanted = true;
    const countAll = async () => {
      await painted();
      for (const { id } of lines) {
        await still();
        if (!wanted) return;
        const count = await linePictureCount(BillPage, id);
        setCounts((now) => ((now.get(id) ?? 0) === count ? now : new Map(now).set(id, count)));
      }
    };
    countAll();
    return () => {
      wanted = false;
    };
  }, [BillPage, lines]);

  /** A line is drawn anew only when its own number has changed. */
  const [counted] = useState(() => new WeakMap<BillRecord, BillRecord>());
  return useMemo(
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
}
