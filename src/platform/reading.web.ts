/** Some browsers never read what they can't play. */
const patience = 2 * 60_000;

let picks = 0;

export const isReadingFiles = () => picks > 0;

let stopListening = () => {};

/** A browser's dialog may be cancelled without a word: what counts begins with the files that it has given. */
export function readingFiles<Picked>(picked: Promise<Picked>): Promise<Picked> {
  stopListening();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = () => {
    if (timer) picks--;
    clearTimeout(timer);
    timer = undefined;
  };
  const begin = ({ target }: Event) => {
    if (!(target instanceof HTMLInputElement) || target.type !== 'file') return;
    stop();
    picks++;
    timer = setTimeout(end, patience);
  };
  const stop = () => window.removeEventListener('change', begin, true);
  stopListening = stop;
  window.addEventListener('change', begin, true);
  return picked.finally(() => {
    stop();
    end();
  });
}
