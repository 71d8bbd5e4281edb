import {
  Children,
  startTransition,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  type ReactNode,
} from 'react';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewInstance,
} from 'react-native';
import { useRead } from '@/platform/held';
import { InertView } from '@/platform/InertView';
import type { TabPosition } from './TabStrip';

interface PagerProps {
  position: TabPosition;
  /** Inside a page that scrolls, the pager is as high as the page in front; else it fills its place. */
  inScrollingPage?: boolean;
  /** How much narrower than the window it is. Without it the pages would shrink once they have been drawn. */
  narrowerBy?: number;
  /** The pages, which stay mounted once they have been. */
  children: ReactNode;
}

/** Farther away than this, a page waits until the user comes nearer. */
const near = 2;

/** Pages side by side. A swipe moves the position, and whoever moves the position moves the pages. */
export function Pager({ position, inScrollingPage = false, narrowerBy = 0, children }: PagerProps) {
  const pages = Children.toArray(children);
  const pager = useRef<ScrollViewInstance>(null);
  const [width, setWidth] = useState(useWindowDimensions().width - narrowerBy);
  const [start] = useState(() => ({ x: position.value * width, y: 0 }));
  const place = useRef(position.value);
  const swiped = useRef(false);

  useLayoutEffect(() => {
    const show = () => {
      if (swiped.current) return;
      place.current = position.value;
      pager.current?.scrollTo({ x: position.value * width, animated: false });
    };
    // Pages of another width have moved away from where the pager stands; the first one never does.
    if (position.value > 0) show();
    return position.subscribe(show);
  }, [position, width]);

  const follow = ({
    nativeEvent: { contentOffset, layoutMeasurement },
  }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // A pager that has grown or shrunk moves before its pages have their new width: nobody swipes then.
    if (Math.abs(layoutMeasurement.width - width) > 1) return;
    const next = contentOffset.x / width;
    swiped.current = true;
    position.set(pageAhead(place.current, next, pages.length));
    swiped.current = false;
    place.current = next;
  };

  const [heights, setHeights] = useState<Readonly<Record<number, number>>>({});
  const height = useRead(position, (index) => (inScrollingPage ? heights[index] : undefined));
  return (
    <ScrollView
      ref={pager}
      horizontal
      pagingEnabled
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={follow}
      contentOffset={start}
      onLayout={({ nativeEvent }) => nativeEvent.layout.width > 0 && setWidth(nativeEvent.layout.width)}
      keyboardShouldPersistTaps="handled"
      style={inScrollingPage ? { flexGrow: 0, height } : styles.fill}
      contentContainerStyle={inScrollingPage && styles.ownHeights}
    >
      {pages.map((page, index) => (
        <Page
          key={index}
          position={position}
          index={index}
          width={width}
          onHeight={
            inScrollingPage ? (own) => setHeights((others) => ({ ...others, [index]: own })) : undefined
          }
        >
          {page}
        </Page>
      ))}
    </ScrollView>
  );
}

/** The page that a swipe heads for. Places count in pages; a hair's breadth beside a page is that page. */
export function pageAhead(from: number, to: number, pages: number): number {
  const index = to > from ? Math.ceil(to - 0.02) : Math.floor(to + 0.02);
  return Math.min(Math.max(index, 0), pages - 1);
}

interface PageProps {
  position: TabPosition;
  index: number;
  width: number;
  onHeight?: (height: number) => void;
  children: ReactNode;
}

function Page({ position, index, width, onHeight, children }: PageProps) {
  const inFront = useRead(position, (value) => value === index);
  const isNear = useRead(position, (value) => Math.abs(value - index) <= near);
  const [mounted, setMounted] = useState(inFront);
  if (inFront && !mounted) setMounted(true);
  // The page in front is drawn first, with what it has asked for.
  useEffect(() => {
    if (!isNear) return;
    const timer = setTimeout(() => startTransition(() => setMounted(true)), 500);
    return () => clearTimeout(timer);
  }, [isNear]);
  return (
    <InertView
      inert={!inFront}
      onLayout={onHeight && (({ nativeEvent }) => onHeight(nativeEvent.layout.height))}
      style={[!onHeight && styles.fill, { width }]}
    >
      {mounted && children}
    </InertView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  ownHeights: { alignItems: 'flex-start' },
});
