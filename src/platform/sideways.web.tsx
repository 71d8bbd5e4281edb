import { useId, useState, type CSSProperties, type ReactNode, type RefCallback } from 'react';
import { painted } from './painted';

type Follow = (element: HTMLElement, scroller: HTMLElement) => () => void;

/** Ties what moves with a scroll view to it, whichever of the two is there first. */
function tie(id: string) {
  let scroller: HTMLElement | null = null;
  const renewals = new Set<() => void>();
  const joining =
    (follow: Follow): RefCallback<HTMLElement> =>
    (element) => {
      let undo = () => {};
      const renew = async () => {
        // What has just been drawn hasn't been scrolled yet.
        await painted();
        undo();
        undo = element && scroller && renewals.has(renew) ? follow(element, scroller) : () => {};
      };
      renewals.add(renew);
      void renew();
      return () => {
        undo();
        renewals.delete(renew);
      };
    };
  return {
    titlesId: `titles${id}`,
    rowsId: `rows${id}`,
    setScroller: (element: HTMLElement | null) => {
      scroller = element;
      renewals.forEach((renew) => renew());
    },
    strip: joining(moveAlong),
    edge: joining(showWhileScrolled),
  };
}

export type SidewaysOffset = ReturnType<typeof tie>;

export function useSidewaysOffset(): SidewaysOffset {
  const id = useId();
  return useState(() => tie(id))[0];
}

export const titlesIdOf = ({ titlesId }: SidewaysOffset): string | undefined => titlesId;

/**
 * The browser drives the animation itself where it can: it stays in step however busy the page is. Elsewhere `step` takes
 * every move.
 */
function scrolled(
  element: HTMLElement,
  scroller: HTMLElement,
  keyframes: PropertyIndexedKeyframes,
  range: KeyframeAnimationOptions,
  step: (left: number) => void,
): () => void {
  if ('ScrollTimeline' in window) {
    const timeline = new ScrollTimeline({ source: scroller, axis: 'x' });
    let animation: Animation | undefined;
    // An animation keeps the sizes that it began with, and more columns may follow. This is called at once, too.
    const sizes = new ResizeObserver(() => {
      const former = animation;
      animation = element.animate(keyframes, { ...range, timeline, fill: 'both' });
      former?.cancel();
    });
    sizes.observe(element);
    return () => {
      sizes.disconnect();
      animation?.cancel();
    };
  }
  const move = () => step(scroller.scrollLeft);
  move();
  scroller.addEventListener('scroll', move, { passive: true });
  return () => scroller.removeEventListener('scroll', move);
}

const moveAlong: Follow = (strip, scroller) =>
  scrolled(
    strip,
    scroller,
    // At the end of the way, strip and frame end at the same place.
    { transform: ['translateX(0)', 'translateX(min(0px, 100cqi - 100%))'] },
    {},
    (left) => {
      strip.style.transform = `translateX(${-left}px)`;
    },
  );

const showWhileScrolled: Follow = (edge, scroller) =>
  scrolled(edge, scroller, { opacity: [0, 1] }, { rangeStart: '0px', rangeEnd: '6px' }, (left) => {
    edge.style.opacity = String(Math.min(left / 6, 1));
  });

interface SidewaysProps {
  offset: SidewaysOffset;
  frozen: number;
  children: ReactNode;
}

/** The titles stand elsewhere on the page; to a screen reader they are the first row. */
export const SidewaysScroll = ({
  offset: { setScroller, edge, titlesId, rowsId },
  frozen,
  children,
}: SidewaysProps) => (
  <div role="table" aria-owns={`${titlesId} ${rowsId}`} style={styles.body}>
    <div ref={setScroller} id={rowsId} role="rowgroup" tabIndex={0} style={styles.scroller}>
      {children}
    </div>
    {frozen > 0 && <div ref={edge} style={{ ...styles.edge, left: frozen }} />}
  </div>
);

export const MovesAlong = ({ offset: { strip, edge }, frozen, children }: SidewaysProps) => (
  <div style={styles.frame}>
    <div ref={strip} style={styles.strip}>
      {children}
    </div>
    {frozen > 0 && <div ref={edge} style={{ ...styles.edge, left: 0 }} />}
  </div>
);

const styles = {
  body: { position: 'relative' },
  // A swipe past the end must not leave the page.
  scroller: {
    display: 'flex',
    overflowX: 'auto',
    overflowY: 'hidden',
    overscrollBehaviorX: 'contain',
    scrollbarWidth: 'none',
    // Room for the touch areas of the last row: whatever is focused there would push the first one out.
    paddingBottom: 8,
    marginBottom: -8,
  },
  frame: { position: 'relative', flex: 1, minWidth: 0, overflow: 'hidden', containerType: 'inline-size' },
  strip: { display: 'flex', width: 'max-content', height: '100%' },
  edge: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    zIndex: 2,
    width: 6,
    opacity: 0,
    pointerEvents: 'none',
    borderLeft: '1px solid rgba(0,0,0,0.12)',
    background: 'linear-gradient(to right, rgba(0,0,0,0.1), transparent)',
  },
} satisfies Record<string, CSSProperties>;
