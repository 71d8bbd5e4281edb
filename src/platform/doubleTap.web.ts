/**
 * A page opens at once here, while phones slide it in. The second half of a double tap belongs to what the first one hit,
 * not to the button of the new page that stands at its place.
 */
let last: MouseEvent | undefined;

addEventListener(
  'click',
  (event) => {
    const first = last?.target as Element | undefined;
    const isSecond =
      last !== undefined &&
      event.detail > 0 &&
      event.timeStamp - last.timeStamp < 350 &&
      Math.hypot(event.clientX - last.clientX, event.clientY - last.clientY) < 24;
    if (isSecond && first?.isConnected && first.checkVisibility?.() === false) {
      event.stopPropagation();
      event.preventDefault();
    } else last = event;
  },
  { capture: true },
);
