/** The label that was taken last. It lies before the camera as long as it is seen, and for a moment longer. */
let last: { code: string; scanner: string; until: number } | undefined;

const moment = 1500;
/** Until a camera has started, and reads. */
const start = 5000;

/** After a failure the next attempt takes the same label. */
export function noteTaken(code: string, scanner: string): void {
  last = { code, scanner, until: Date.now() + start };
}

/** While no camera looks, nothing can be seen to go. */
export function beginToLook(): void {
  if (last) last.until = Date.now() + start;
}

/**
 * Whether a label still lies there from the last time. Papers are taken once; a shelf may get several goods, one after the
 * other, but it is no batch: such a scanner `takesAgain` what it has taken itself.
 */
export function isJustTaken(code: string, scanner: string, takesAgain = false): boolean {
  if (last?.code !== code || Date.now() > last.until) return false;
  if (takesAgain && last.scanner === scanner) return false;
  last.until = Date.now() + moment;
  return true;
}
