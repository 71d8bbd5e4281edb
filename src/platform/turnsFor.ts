/**
 * A queue that lets so many begin at once, and a change besides; the others wait. Changes go in their order, before the
 * readings. Of those the newest goes first: it belongs to what is in front.
 */
export function turnsFor(places: number) {
  let free = places;
  const changes: (() => void)[] = [];
  const readings: (() => void)[] = [];
  return async function inTurn<Result>(work: () => Promise<Result>, isChange = false): Promise<Result> {
    if (free > (isChange ? -1 : 0)) free--;
    else await new Promise<void>((start) => (isChange ? changes : readings).push(start));
    try {
      return await work();
    } finally {
      const next = changes.shift() ?? (free < 0 ? undefined : readings.pop());
      if (next) next();
      else free++;
    }
  };
}
