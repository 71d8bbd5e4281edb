import {
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  type CSSProperties,
  type Dispatch,
  type MouseEvent,
  type RefObject,
  type SetStateAction,
  type Touch,
  type TouchEvent,
} from 'react';
import type { PicturePagerProps } from './PicturePager';

/**
 * Shows pictures one at a time in a scroller that rests at each. Two fingers enlarge the picture, not the page around it,
 * which would stay large afterwards; so does a double click. A swipe upwards closes.
 */
export function PicturePager({ pictures, first, onClose, onTap, onHold, header }: PicturePagerProps) {
  const scroller = useRef<HTMLDivElement>(null);
  const [position, setPosition] = useState(first);

  const [asked, setAsked] = useState({ position: first });
  useLayoutEffect(() => {
    const { current: room } = scroller;
    if (room) room.scrollLeft = asked.position * room.clientWidth;
  }, [asked]);

  const turn = (by: number) =>
    scroller.current?.scrollBy({ left: by * scroller.current.clientWidth, behavior: 'smooth' });
  useEffect(() => {
    const press = (event: KeyboardEvent) => {
      const by = { ArrowLeft: -1, ArrowRight: 1 }[event.key];
      if (!by) return;
      event.preventDefault();
      turn(by);
    };
    window.addEventListener('keydown', press);
    return () => window.removeEventListener('keydown', press);
  }, []);

  return (
    <div data-whole-window style={styles.room}>
      <div
        ref={scroller}
        style={styles.scroller}
        onClick={onTap && (() => tapped(onTap))}
        onDoubleClick={stopTap}
        onContextMenu={
          onHold &&
          ((event) => {
            event.preventDefault();
            onHold(position);
          })
        }
        onScroll={({ currentTarget: { scrollLeft, clientWidth } }) =>
          setPosition(Math.round(scrollLeft / clientWidth))
        }
      >
        {pictures.map((uri, index) => (
          <Page key={index} uri={uri} near={Math.abs(index - position) < 2} onClose={onClose} />
        ))}
      </div>
      {mouse && position > 0 && <Arrow side="left" label="上一张" onClick={() => turn(-1)} />}
      {mouse && position < pictures.length - 1 && (
        <Arrow side="right" label="下一张" onClick={() => turn(1)} />
      )}
      {header(position, (next) => setAsked({ position: next }))}
    </div>
  );
}

let waitingTap: ReturnType<typeof setTimeout> | undefined;
const stopTap = () => clearTimeout(waitingTap);
/** A second tap enlarges instead. */
const tapped = (act: () => void) => {
  stopTap();
  waitingTap = setTimeout(act, 250);
};

const mouse = typeof window !== 'undefined' && window.matchMedia?.('(hover: hover)').matches;

const enlarged = 3;

interface Point {
  x: number;
  y: number;
}

interface Zoom {
  scale: number;
  /** Point of the picture, in parts of it, that is held. */
  held: Point;
  /** Where it is held, from the corner of the page. */
  at: Point;
}

const pointOn = (page: HTMLElement, { clientX, clientY }: Pick<Touch, 'clientX' | 'clientY'>): Point => {
  const { left, top } = page.getBoundingClientRect();
  return { x: clientX - left, y: clientY - top };
};

const grip = (page: HTMLElement, at: Point): Pick<Zoom, 'held' | 'at'> => ({
  at,
  held: { x: (page.scrollLeft + at.x) / page.scrollWidth, y: (page.scrollTop + at.y) / page.scrollHeight },
});

/** Lets two fingers on the page set its zoom. */
function usePinch(page: RefObject<HTMLElement | null>, setZoom: Dispatch<SetStateAction<Zoom | undefined>>) {
  useEffect(() => {
    const { current: room } = page;
    if (!room) return;
    let begun: { apart: number; scale: number; held: Point } | undefined;
    const move = (event: globalThis.TouchEvent) => {
      if (event.touches.length !== 2) return;
      event.preventDefault();
      const [one, other] = event.touches;
      const apart = Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY);
      const at = pointOn(room, {
        clientX: (one.clientX + other.clientX) / 2,
        clientY: (one.clientY + other.clientY) / 2,
      });
      begun ??= { apart, scale: room.scrollWidth / room.clientWidth, held: grip(room, at).held };
      setZoom({ scale: Math.max(1, (begun.scale * apart) / begun.apart), held: begun.held, at });
    };
    const end = () => {
      if (!begun) return;
      begun = undefined;
      setZoom((now) => (now && now.scale > 1 ? { ...now, scale: Math.min(now.scale, enlarged) } : undefined));
    };
    // React's own listener couldn't keep the browser from scrolling.
    room.addEventListener('touchmove', move, { passive: false });
    room.addEventListener('touchend', end);
    room.addEventListener('touchcancel', end);
    return () => {
      room.removeEventListener('touchmove', move);
      room.removeEventListener('touchend', end);
      room.removeEventListener('touchcancel', end);
    };
  }, [page, setZoom]);
}

/** A long way up, or a shorter one in a hurry. */
const isSwipeUp = (from: Touch, to: Touch, ms: number) => {
  const up = from.clientY - to.clientY;
  return up > Math.abs(from.clientX - to.clientX) && (up > 200 || (up > 50 && up > ms));
};

function Page({ uri, near, onClose }: { uri: string; near: boolean; onClose: () => void }) {
  const page = useRef<HTMLDivElement>(null);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [zoom, setZoom] = useState<Zoom>();
  usePinch(page, setZoom);

  useLayoutEffect(() => {
    const { current: room } = page;
    if (!room || !zoom) return;
    room.scrollLeft = zoom.held.x * room.scrollWidth - zoom.at.x;
    room.scrollTop = zoom.held.y * room.scrollHeight - zoom.at.y;
  }, [zoom]);

  const toggleZoom = (event: MouseEvent<HTMLElement>) => {
    const { currentTarget: room } = event;
    setZoom(zoom ? undefined : { scale: enlarged, ...grip(room, pointOn(room, event)) });
  };

  const swipe = useRef<{ from: Touch; at: number }>(undefined);
  const touch = ({ touches, timeStamp }: TouchEvent) => {
    const moves = zoom || touches.length > 1 || (window.visualViewport?.scale ?? 1) > 1;
    swipe.current = moves ? undefined : { from: touches[0], at: timeStamp };
  };
  const lift = ({ changedTouches, timeStamp }: TouchEvent) => {
    const { current: begun } = swipe;
    if (begun && isSwipeUp(begun.from, changedTouches[0], timeStamp - begun.at)) onClose();
  };

  const size = `${(zoom?.scale ?? 1) * 100}%`;
  return (
    <div
      ref={page}
      onDoubleClick={toggleZoom}
      onTouchStart={touch}
      onTouchEnd={lift}
      style={{ ...styles.page, ...(zoom && styles.enlarged) }}
    >
      {near && state !== 'failed' && (
        <img
          src={uri}
          alt=""
          draggable={false}
          onLoad={() => setState('loaded')}
          onError={() => setState('failed')}
          style={{ ...styles.picture, width: size, height: size }}
        />
      )}
      {state !== 'loaded' && <div style={styles.state}>{state === 'failed' ? '加载失败' : '加载中...'}</div>}
    </div>
  );
}

function Arrow({ side, label, onClick }: { side: 'left' | 'right'; label: string; onClick: () => void }) {
  return (
    <button aria-label={label} onClick={onClick} style={{ ...styles.arrow, [side]: 12 }}>
      <svg width={44} height={44} fill="none" stroke="#fff" strokeWidth={2.5} strokeLinecap="round">
        <path d={side === 'left' ? 'M25 14l-8 8 8 8' : 'M19 14l8 8-8 8'} />
      </svg>
    </button>
  );
}

const styles = {
  room: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    background: '#000',
    touchAction: 'pan-x pan-y',
  },
  scroller: {
    display: 'flex',
    height: '100%',
    overflowX: 'auto',
    overflowY: 'hidden',
    scrollSnapType: 'x mandatory',
    scrollbarWidth: 'none',
  },
  page: {
    position: 'relative',
    flex: '0 0 100%',
    height: '100%',
    scrollSnapAlign: 'center',
    scrollSnapStop: 'always',
  },
  /** Moves on its own: the pages stay. */
  enlarged: { overflow: 'auto', scrollbarWidth: 'none', overscrollBehavior: 'contain' },
  picture: { display: 'block', objectFit: 'contain', userSelect: 'none' },
  state: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    fontSize: 14,
    color: '#fff',
    pointerEvents: 'none',
  },
  arrow: {
    position: 'absolute',
    top: '50%',
    width: 44,
    height: 44,
    marginTop: -22,
    padding: 0,
    border: 0,
    borderRadius: 22,
    background: 'rgba(255,255,255,.2)',
    cursor: 'pointer',
  },
} satisfies Record<string, CSSProperties>;
