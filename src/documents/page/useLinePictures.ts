import { useEffect, useMemo, useState } from 'react';
import { painted } from '@/platform/painted';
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

  return useMemo(
    () =>
      lines.map((line) => {
        const Count = counts.get(line.id);
        return Count === undefined ? line : { ...line, Count };
      }),
    [lines, counts],
  );
}
