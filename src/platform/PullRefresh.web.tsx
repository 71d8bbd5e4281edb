import { useEffect, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import type { PullRefreshProps } from './PullRefresh';
import { useSteady } from './useSteady';

/** How far the content follows the finger. */
const give = 0.6;
const gliding = 200;

/** A browser has no refresh control: here a finger pulls the content down, and the header above it into view. */
export function PullRefresh({ header, children, ...actions }: PullRefreshProps) {
  const frame = useRef<ViewInstance>(null);
  const onRefresh = useSteady(actions.onRefresh);
  const onClose = useSteady(actions.onClose);
  useEffect(
    () => followPulls(frame.current as unknown as HTMLElement, { onRefresh, onClose }),
    [onRefresh, onClose],
  );
  return (
    <View ref={frame} style={styles.frame}>
      <View style={styles.sheet}>
        <View style={styles.header}>{header}</View>
        {children}
      </View>
    </View>
  );
}

/** Moves the page past React: the content must not be drawn again while it follows a finger. */
function followPulls(
  frame: HTMLElement,
  { onRefresh, onClose }: Pick<PullRefreshProps, 'onRefresh' | 'onClose'>,
): () => void {
  const sheet = frame.firstElementChild as HTMLElement;
  const header = sheet.firstElementChild as HTMLElement;
  let start: Touch | undefined;
  let pulled = 0;
  let busy = false;

  const moveTo = (distance: number, glides: boolean) => {
    sheet.style.transition = glides ? `transform ${gliding}ms` : '';
    sheet.style.transform = distance ? `translateY(${distance}px)` : '';
  };
  const close = async () => {
    moveTo(0, true);
    await new Promise((resolve) => setTimeout(resolve, gliding));
    if (!pulled) header.style.visibility = 'hidden';
  };

  const begin = (event: TouchEvent) => {
    // A second finger ends the pull of the first.
    if (pulled) close();
    pulled = 0;
    start = busy || event.touches.length > 1 || isScrolled(event, frame) ? undefined : event.touches[0];
  };
  const follow = (event: TouchEvent) => {
    if (!start) return;
    const down = event.touches[0].clientY - start.clientY;
    const aside = Math.abs(event.touches[0].clientX - start.clientX);
    // Once the browser scrolls, the touch is its own.
    if (!pulled && (down <= aside || !event.cancelable)) {
      start = undefined;
      return;
    }
    event.preventDefault();
    if (!pulled) {
      header.style.visibility = 'visible';
      // What was pressed under the finger is let go, as when the browser scrolls.
      frame.dispatchEvent(new Event('scroll'));
    }
    pulled = Math.max(1, down * give);
    moveTo(pulled, false);
  };
  const release = async () => {
    if (!start || !pulled) return;
    const far = pulled >= header.offsetHeight;
    start = undefined;
    pulled = 0;
    if (!far) {
      close();
      return;
    }
    busy = true;
    moveTo(header.offsetHeight, true);
    await onRefresh();
    await close();
    busy = false;
    onClose();
  };

  header.style.visibility = 'hidden';
  frame.addEventListener('touchstart', begin, { passive: true });
  frame.addEventListener('touchmove', follow, { passive: false });
  frame.addEventListener('touchend', release);
  frame.addEventListener('touchcancel', release);
  return () => {
    frame.removeEventListener('touchstart', begin);
    frame.removeEventListener('touchmove', follow);
    frame.removeEventListener('touchend', release);
    frame.removeEventListener('touchcancel', release);
  };
}

/** Something between the finger and the edge of the frame can still scroll back. */
function isScrolled({ target }: TouchEvent, frame: HTMLElement): boolean {
  for (let node = target as HTMLElement | null; node && node !== frame; node = node.parentElement) {
    if (node.scrollTop > 0) return true;
  }
  return false;
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  sheet: { flex: 1 },
  header: { position: 'absolute', bottom: '100%', left: 0, right: 0 },
});
