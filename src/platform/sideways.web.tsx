import { useState, type CSSProperties, type ReactNode } from 'react';

/** Ties a strip to the scroll view that it moves with, whichever of the two is there first. */
function tie() {
  let scroller: HTMLElement | null = null;
  let strip: HTMLElement | null = null;
  let undo: (() => void) | undefined;
  const renew = () => {
    undo?.();
    undo = scroller && strip ? moveAlong(strip, scroller) : undefined;
  };
  return {
    setScroller: (element: HTMLElement | null) => {
      scroller = element;
      renew();
    },
    setStrip: (element: HTMLElement | null) => {
      strip = element;
      renew();
    },
  };
}

export type SidewaysOffset = ReturnType<typeof tie>;

export const useSidewaysOffset = (): SidewaysOffset => useState(tie)[0];

/** The browser moves the strip itself where it can: it stays in step however busy the page is. */
function moveAlong(strip: HTMLElement, scroller: HTMLElement): () => void {
  if ('ScrollTimeline' in window) {
    const animation = strip.animate(
      // At the end of the way, strip and frame end at the same place.
      { transform: ['translateX(0)', 'translateX(min(0px, 100cqi - 100%))'] },
      { timeline: new ScrollTimeline({ source: scroller, axis: 'x' }), fill: 'both' },
    );
    return () => animation.cancel();
  }
  const move = () => {
    strip.style.transform = `translateX(${-scroller.scrollLeft}px)`;
  };
  move();
  scroller.addEventListener('scroll', move, { passive: true });
  return () => scroller.removeEventListener('scroll', move);
}

interface SidewaysProps {
  offset: SidewaysOffset;
  children: ReactNode;
}

export const SidewaysScroll = ({ offset: { setScroller }, children }: SidewaysProps) => (
  <div ref={setScroller} style={styles.scroller}>
    {children}
  </div>
);

export const MovesAlong = ({ offset: { setStrip }, children }: SidewaysProps) => (
  <div style={styles.frame}>
    <div ref={setStrip} style={styles.strip}>
      {children}
    </div>
  </div>
);

const styles = {
  // A swipe past the end must not leave the page.
  scroller: {
    display: 'flex',
    overflowX: 'auto',
    overflowY: 'hidden',
    overscrollBehaviorX: 'contain',
    scrollbarWidth: 'none',
  },
  frame: { flex: 1, minWidth: 0, overflow: 'hidden', containerType: 'inline-size' },
  strip: { display: 'flex', width: 'max-content', height: '100%' },
} satisfies Record<string, CSSProperties>;
