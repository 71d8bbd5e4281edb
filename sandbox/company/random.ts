/** Chance that repeats itself: the same seed gives the same company every day. */
export class Random {
  constructor(private state: number) {}

  between(from: number, to: number) {
    this.state = (this.state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.state ^ (this.state >>> 15), 1 | this.state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return from + (((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32) * (to - from);
  }

  whole(from: number, to: number) {
    return Math.floor(this.between(from, to + 1));
  }

  pick<T>(list: readonly T[]): T {
    return list[this.whole(0, list.length - 1)];
  }

  chance(share: number) {
    return this.between(0, 1) < share;
  }

  /** Different entries, in the order of the list. */
  some<T>(list: readonly T[], count: number): T[] {
    const chosen = new Set<number>();
    while (chosen.size < Math.min(count, list.length)) chosen.add(this.whole(0, list.length - 1));
    return list.filter((_, index) => chosen.has(index));
  }
}

/** A number of its own for every text. */
export function seedOf(text: string) {
  let seed = 0x811c9dc5;
  for (let place = 0; place < text.length; place++)
    seed = Math.imul(seed ^ text.charCodeAt(place), 0x01000193);
  return seed;
}
