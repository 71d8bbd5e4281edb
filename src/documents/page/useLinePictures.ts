import { useCallback, useEffect, useMemo, useState } from 'react';
import { linePictureCount, type BillRecord } from './requests';

/** The lines, each with the number of its pictures as soon as that is known. The server counts for one line at a time. */
export function useLinePictures(BillPage: string, lines: BillRecord[]) {
  const [counts, setCounts] = useState<ReadonlyMap<unknown, number>>(new Map());
  const note = useCallback((line: unknown, count: number) => {
    setCounts((now) => ((now.get(line) ?? 0) === count ? now : new Map(now).set(line, count)));
  }, []);

  useEffect(() => {
    let wanted = true;
    const countAll = async () => {
      for (const { id } of lines) {
        const count = await linePictureCount(BillPage, id);
        if (!wanted) return;
        note(id, count);
      }
    };
    countAll();
    return () => {
      wanted = false;
    };
  }, [BillPage, lines, note]);

  const recount = useCallback(
    async (line: unknown) => note(line, await linePictureCount(BillPage, line)),
    [BillPage, note],
  );
  const counted = useMemo(
    () =>
      lines.map((line) => {
        const Count = counts.get(line.id);
        return Count === undefined ? line : { ...line, Count };
      }),
    [lines, counts],
  );
  return { lines: counted, recount };
}
