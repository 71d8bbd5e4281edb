let picks = 0;

export const isReadingFiles = () => picks > 0;

let stopListening = () => {};

/** A browser's dialog may be cancelled without a word: what counts begins with the files that it has given. */
export function readingFiles<Picked>(picked: Promise<Picked>): Promise<Picked> {
  stopListening();
  let isBegun = false;
  const begin = ({ target }: Event) => {
    if (isBegun || !(target instanceof HTMLInputElement) || target.type !== 'file') return;
    isBegun = true;
    picks++;
  };
  const stop = () => window.removeEventListener('change', begin, true);
  stopListening = stop;
  window.addEventListener('change', begin, true);
  return picked.finally(() => {
    stop();
    if (isBegun) picks--;
  });
}
