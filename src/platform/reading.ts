/** Some pickers never tell that nothing comes of them. */
const patience = 2 * 60_000;

let picks = 0;

/** Whether files are still being read that the user has picked. */
export const isReadingFiles = () => picks > 0;

/** Counts a picker as long as it is at work. It covers the page, and goes on reading once it has closed. */
export function readingFiles<Picked>(picked: Promise<Picked>): Promise<Picked> {
  picks++;
  let isOver = false;
  const end = () => {
    if (!isOver) picks--;
    isOver = true;
    clearTimeout(timer);
  };
  const timer = setTimeout(end, patience);
  return picked.finally(end);
}
