/** The label that was taken last. It lies before the camera as long as it is seen, and for a moment longer. */
let last: { code: string; scanner: string; takesAgain: boolean; until: number } | undefined;

const moment = 1500;
/** Until a camera that has started reads. */
const start = 2500;

/** After a failure the next attempt takes the same label. */
export function noteTaken(code: string, scanner: string, takesAgain = false): void {
  last = { code, scanner, takesAgain, until: Date.now() + start };
}

/** While no camera looks, nothing can be seen to go. After a minute it has. */
export function beginToLook(): void {
  if (last && Date.now() < last.until + 60_000) last.until = Date.now() + start;
}

/**
 * Whether a label still lies there from the last time. A scanner takes a paper once, and the next step's scanner takes it
 * then. A shelf may get several goods, one after the other, but it is no batch: that is what `takesAgain` says.
 */
export function isJustTaken(code: string, scanner: string): boolean {
  if (last?.code !== code || Date.now() > last.until) return false;
  if ((last.scanner === scanner) === last.takesAgain) return false;
  last.until = Date.now() + moment;
  return true;
}
