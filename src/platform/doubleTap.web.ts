/**
 * Pages open and dialogs close at once here. The second half of a double tap belongs to what the first one hit, not to the
 * button that has come to its place.
 */
let last: MouseEvent | undefined;

/** It lies under another page by now, or was in a dialog that has closed. */
const isGone = (hit: Element) =>
  hit.checkVisibility?.() === false && (hit.isConnected || hit.closest('[role=dialog]') !== null);

addEventListener(
  'click',
  (event) => {
    const isSecond =
      last !== undefined &&
      event.detail > 0 &&
      event.timeStamp - last.timeStamp < 350 &&
      Math.hypot(event.clientX - last.clientX, event.clientY - last.clientY) < 24;
    if (isSecond && isGone(last!.target as Element)) {
      event.stopPropagation();
      event.preventDefault();
    } else last = event;
  },
  { capture: true },
);
