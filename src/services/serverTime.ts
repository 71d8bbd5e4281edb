/** How far the server's clock is ahead of the phone's, in milliseconds. */
let ahead = 0;

/** Takes the date of an answer, which tells seconds only: less than that isn't worth a correction. */
export function noteServerDate(date: unknown): void {
  const difference = Date.parse(String(date)) + 500 - Date.now();
  if (!Number.isNaN(difference)) ahead = Math.abs(difference) < 2000 ? 0 : difference;
}

/** What is written on the phone stands between what others have written, whatever its clock says. */
export const serverTime = () => Date.now() + ahead;
