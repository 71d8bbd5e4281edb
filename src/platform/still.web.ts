const pause = 500;
let moved = -pause;

const note = () => (moved = performance.now());
['touchstart', 'touchmove', 'wheel', 'scroll'].forEach((move) =>
  addEventListener(move, note, { capture: true, passive: true }),
);

/** Until nothing moves under the user's finger: what is done meanwhile makes that stutter. */
export async function still(): Promise<void> {
  for (let left; (left = moved + pause - performance.now()) > 0;) {
    await new Promise((resolve) => setTimeout(resolve, left));
  }
}
