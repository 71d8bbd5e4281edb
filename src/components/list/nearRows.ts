import { startTransition, useContext, useEffect, useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';
import { ScrollWindowContext } from './scrollWindow';

/** Rows are mounted and measured by the block: they differ in height. */
export const blockRows = 4;

interface Blocks {
  first: number;
  last: number;
}

/** One more block at either end, so that no frame waits for many rows; after a jump, the blocks in the middle first. */
function approach(now: Blocks, wanted: Blocks): Blocks {
  if (now.first === wanted.first && now.last === wanted.last) return now;
  if (now.last < wanted.first || now.first > wanted.last) {
    const middle = Math.floor((wanted.first + wanted.last) / 2);
    return { first: Math.max(middle - 1, wanted.first), last: Math.min(middle + 1, wanted.last) };
  }
  return { first: Math.max(now.first - 1, wanted.first), last: Math.min(now.last + 1, wanted.last) };
}

/** Heights of the blocks that have been mounted. */
function createMeasures() {
  const heights: number[] = [];
  return {
    heightOf: (block: number) => heights[block] || undefined,
    note: (first: number, measured: number[]) =>
      measured.forEach((height, place) => (heights[first + place] = height)),
  };
}

/** Which blocks of rows lie near the window of the scroll view, and the room that the others take. It begins with `start` blocks. */
export function useNearRows(rows: number, rowHeight: number, start = 1) {
  const around = useContext(ScrollWindowContext);
  const body = useRef<ViewInstance>(null);
  const [{ heightOf, note }] = useState(createMeasures);
  // The first rows are there soon; the others follow.
  const [mounted, setMounted] = useState<Blocks>({ first: 0, last: start - 1 });

  const end = Math.ceil(rows / blockRows) - 1;
  const first = around ? Math.min(mounted.first, Math.max(end, 0)) : 0;
  const last = around ? Math.min(mounted.last, end) : end;

  const filled = rows > 0;
  useEffect(() => {
    if (!around || !filled || !body.current) return;
    let asked = false;
    return around.watch(body.current, ({ top, bottom, heights }) => {
      // Another step before this one is done would start it over.
      if (asked) return;
      // The blocks stand between the rooms of those above and below. They may hold other rows than before.
      note(first, heights().slice(1, -1));
      const height = (block: number) => heightOf(block) ?? blockRows * rowHeight;
      const ahead = (bottom - top) / 2;
      const wanted = { first: 0, last: 0 };
      let foot = height(0);
      while (foot < top - ahead) foot += height(++wanted.first);
      wanted.last = wanted.first;
      while (foot < bottom + ahead) foot += height(++wanted.last);
      const next = approach(mounted, wanted);
      if (next === mounted) return;
      asked = true;
      startTransition(() => setMounted(next));
    });
  }, [around, filled, first, heightOf, note, rowHeight, mounted]);

  const roomOf = (from: number, to: number) => {
    let room = 0;
    for (let block = from; block <= to; block++) {
      room += heightOf(block) ?? Math.min(blockRows, rows - block * blockRows) * rowHeight;
    }
    return room;
  };
  return { body, first, last, above: roomOf(0, first - 1), below: roomOf(last + 1, end) };
}
