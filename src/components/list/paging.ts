/** What a page button shows: a page, or pages left out. */
export type Slot = number | '...';

interface Turn {
  slots: Slot[];
  page: number;
}

const count = 8;
const from = (first: number, length: number) => Array.from({ length }, (_, index) => first + index);

/** The last page; a footer that isn't told the number of pages steps up to 10. */
export const lastPage = (total: number) => total || 10;

export const startWindow = (total: number): Slot[] =>
  total > count ? [...from(1, 6), '...', total] : from(1, total);
const endWindow = (last: number): Slot[] => [1, '...', ...from(last - 5, 6)];
const middleWindow = (first: number, last: number): Slot[] => [1, '...', ...from(first, 4), '...', last];

const forward = (slots: Slot[], last: number): Slot[] => {
  const shown = slots[5] as number;
  return shown + 6 >= last ? endWindow(last) : middleWindow(shown + 1, last);
};
const back = (slots: Slot[], last: number): Slot[] => {
  const shown = slots[2] as number;
  return shown <= 7 ? startWindow(last) : middleWindow(shown - 4, last);
};

/** A tap on a page button: the pages that the buttons show then, and the page to load. */
export function tapSlot(slots: Slot[], total: number, index: number): Turn {
  const slot = slots[index];
  if (slot === '...') {
    const moved = index === 1 ? back(slots, total) : forward(slots, total);
    return { slots: moved, page: moved[2] as number };
  }
  if (total > count && index === 0) return { slots: startWindow(total), page: 1 };
  if (total > count && index === count - 1) return { slots: endWindow(total), page: total };
  return { slots, page: slot };
}

/** A tap on an arrow. The window moves when the page beside the current one is left out. */
export function step(slots: Slot[], total: number, current: number, by: 1 | -1): Turn {
  const last = lastPage(total);
  const page = current + by;
  if (page < 1 || page > last) return { slots, page: current };
  const place = slots.indexOf(current);
  const leavesWindow = place > 0 && slots[place + by] === '...';
  if (!leavesWindow) return { slots, page };
  return { slots: by > 0 ? forward(slots, last) : back(slots, last), page };
}
