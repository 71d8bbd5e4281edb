import type { MouseEvent as ReactMouseEvent } from 'react';
import type { StillRowsProps } from './taps';
import { moment, useMoved } from './useMoved';

/** How far apart the halves of a double tap lie at most, in points and in time. */
const reach = 24;
const interval = 350;

/** A busy phone hears late of a tap: it counts when it was made. */
export const tappedAt = (): number => window.event?.timeStamp || performance.now();

let last: { time: number; x: number; y: number; button: Element } | undefined;

/** Where the pointer has come down, and whether it has moved away since. */
let down = { x: 0, y: 0, drags: false, hasLeft: false };

/** What the pointer has come down on can be dragged: the click that ends that is no tap. */
export const noteDrag = (): void => {
  down.drags = true;
};

addEventListener(
  'pointerdown',
  ({ clientX: x, clientY: y }) => (down = { x, y, drags: false, hasLeft: false }),
  { capture: true },
);
addEventListener(
  'pointermove',
  ({ clientX, clientY }) => (down.hasLeft ||= Math.hypot(clientX - down.x, clientY - down.y) > 10),
  { capture: true },
);

const buttonAt = (hit: Element) => hit.closest('button, a, input, textarea, [tabindex]') ?? hit;

/**
 * Pages open and dialogs close at once here. So the second half of a double tap counts only for the button that the first one
 * hit, and not for another one that has come to its place.
 */
addEventListener(
  'click',
  (event) => {
    // Keys and scripts aim at nothing.
    if (event.detail === 0) return;
    const button = buttonAt(event.target as Element);
    const isSecond =
      last !== undefined &&
      event.timeStamp - last.time < interval &&
      Math.hypot(event.clientX - last.x, event.clientY - last.y) < reach;
    const first = isSecond ? last!.button : button;
    last = { time: event.timeStamp, x: event.clientX, y: event.clientY, button: first };
    if (button === first && !(down.drags && down.hasLeft)) return;
    event.stopPropagation();
    event.preventDefault();
  },
  { capture: true },
);

/** The rows of a list. One that has come to another's place takes no tap for a moment. */
export function StillRows({ order, children }: StillRowsProps) {
  const moved = useMoved(order);
  const check = (event: ReactMouseEvent) => {
    const rows = [...event.currentTarget.children];
    const place = rows.findIndex((row) => row.contains(event.target as Element));
    if (event.detail === 0 || tappedAt() - (moved.current[place] ?? -moment) >= moment) return;
    event.stopPropagation();
    event.preventDefault();
  };
  return (
    <div onClickCapture={check} style={{ display: 'contents' }}>
      {children}
    </div>
  );
}
