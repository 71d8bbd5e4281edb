import type { ReactNode } from 'react';

/** Nobody aims at what has stood for less: the finger was on its way to what was there before. */
const moment = 350;
/** How far apart the halves of a double tap lie at most. */
const reach = 24;

/**
 * Pages open, dialogs close and rows move up at once here. So a tap counts only for what it was aimed at, wherever in the
 * app: not for a button that has just come or moved under the finger, nor, as the second half of a double tap, for
 * another button than the first half.
 */
addEventListener(
  'click',
  (event) => {
    // Keys and scripts aim at nothing.
    if (event.detail === 0) return;
    const button = buttonAt(event.target as Element);
    const isSecond =
      last !== undefined &&
      event.timeStamp - last.time < moment &&
      Math.hypot(event.clientX - last.x, event.clientY - last.y) < reach;
    const isMeant = isSecond ? button === last!.button : !hasMovedBefore(event.timeStamp, button);
    last = {
      time: event.timeStamp,
      x: event.clientX,
      y: event.clientY,
      button: isSecond ? last!.button : button,
    };
    if (isMeant) return;
    event.stopPropagation();
    event.preventDefault();
  },
  { capture: true },
);

let last: { time: number; x: number; y: number; button: Element } | undefined;

const buttonAt = (hit: Element) => hit.closest('button, a, input, textarea, [tabindex]') ?? hit;

let changes: { time: number; records: MutationRecord[] }[] = [];
let scrolled = 0;

// What a long list draws while it scrolls moves nothing.
addEventListener('scroll', () => (scrolled = performance.now()), { capture: true, passive: true });

new MutationObserver((records) => {
  const time = performance.now();
  changes = changes.filter((change) => time - change.time < 1000);
  if (time - scrolled > 100) changes.push({ time, records });
}).observe(document, { childList: true, subtree: true });

/** Whether it has come shortly before this time, or something before it has come or gone. A busy phone hears late of a tap. */
const hasMovedBefore = (tapped: number, button: Element) =>
  changes.some(
    ({ time, records }) => tapped - time < moment && records.some((record) => moves(record, button)),
  );

function moves({ target, previousSibling, addedNodes }: MutationRecord, button: Element): boolean {
  if (target === button || !target.contains(button)) return false;
  if ([...addedNodes].some((node) => node.contains(button))) return true;
  if (!previousSibling) return true;
  const isBefore = previousSibling.compareDocumentPosition(button) & Node.DOCUMENT_POSITION_FOLLOWING;
  return previousSibling.parentNode === target && isBefore !== 0 && !previousSibling.contains(button);
}

export const StillRows = ({ children }: { order: string; children: ReactNode }) => children;
