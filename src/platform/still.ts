/** Phones draw what moves on a thread of its own. */
export const still = () => Promise.resolve();
