import { startWindow, step, tapSlot, type Slot } from './paging';

type Move = 'back' | 'forward' | { slot: number };

const show = (slots: Slot[]) => slots.join(' ');

/** Each move starts where the one before it ended: [move, buttons after it, page after it]. */
const walks: [total: number, page: number, steps: [Move, string, number][]][] = [
  [
    20,
    1,
    [
      ['back', '1 2 3 4 5 6 ... 20', 1],
      [{ slot: 7 }, '1 ... 7 8 9 10 ... 20', 7],
      [{ slot: 7 }, '1 ... 11 12 13 14 ... 20', 11],
      [{ slot: 7 }, '1 ... 15 16 17 18 19 20', 15],
      [{ slot: 2 }, '1 ... 11 12 13 14 ... 20', 11],
      [{ slot: 6 }, '1 ... 11 12 13 14 ... 20', 14],
      ['forward', '1 ... 15 16 17 18 19 20', 15],
      [{ slot: 1 }, '1 2 3 4 5 6 ... 20', 1],
      [{ slot: 6 }, '1 2 3 4 5 6 ... 20', 6],
      ['forward', '1 ... 7 8 9 10 ... 20', 7],
      ['back', '1 2 3 4 5 6 ... 20', 6],
      [{ slot: 8 }, '1 ... 15 16 17 18 19 20', 20],
      ['forward', '1 ... 15 16 17 18 19 20', 20],
    ],
  ],
  [9, 6, [[{ slot: 7 }, '1 ... 4 5 6 7 8 9', 4]]],
  // Stepping back from 8 keeps a button for page 7.
  [
    13,
    1,
    [
      [{ slot: 8 }, '1 ... 8 9 10 11 12 13', 13],
      [{ slot: 3 }, '1 ... 8 9 10 11 12 13', 8],
      ['back', '1 ... 4 5 6 7 ... 13', 7],
    ],
  ],
  [
    8,
    8,
    [
      ['forward', '1 2 3 4 5 6 7 8', 8],
      [{ slot: 1 }, '1 2 3 4 5 6 7 8', 1],
    ],
  ],
  [
    0,
    9,
    [
      ['forward', '', 10],
      ['forward', '', 10],
    ],
  ],
  // The number of pages has changed: the current page has no button, and the arrows still step.
  [12, 9, [['forward', '1 2 3 4 5 6 ... 12', 10]]],
];

test.each(walks)('page buttons of %i pages from page %i', (total, start, steps) => {
  let slots = startWindow(total);
  let page = start;
  for (const [move, shown, next] of steps) {
    const turn =
      typeof move === 'object'
        ? tapSlot(slots, total, move.slot - 1)
        : step(slots, total, page, move === 'forward' ? 1 : -1);
    ({ slots, page } = turn);
    expect([move, show(slots), page]).toEqual([move, shown, next]);
  }
});
