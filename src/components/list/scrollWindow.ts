import { createContext, useState } from 'react';
import { Dimensions, type ScrollViewInstance, type ScrollViewProps, type ViewInstance } from 'react-native';
import { painted } from '@/platform/painted';

/** Where the window lies, counted from a view's top. */
export interface Seen {
  top: number;
  bottom: number;
  /** Heights of the view's children. */
  heights: () => number[];
}

export interface ScrollWindow {
  /** Tells once it has been painted, and whenever it may have changed, what is seen of a view. Gives a function that ends it. */
  watch: (view: ViewInstance, tell: (seen: Seen) => void) => () => void;
}

/** The window of the scroll view around a component. What is long mounts only what lies near it. */
export const ScrollWindowContext = createContext<ScrollWindow | null>(null);

const rectOf = (element: Pick<Element, 'getBoundingClientRect'>) => element.getBoundingClientRect();

function openWindow() {
  let scroller: ScrollViewInstance | null = null;
  const watchers = new Set<() => void>();
  const measured = new WeakSet<ViewInstance>();
  const lookAll = () => watchers.forEach((look) => look());
  let top = 0;
  // Until the first scroll tells better.
  let height = Dimensions.get('window').height;

  const window: ScrollWindow = {
    watch(view, tell) {
      const look = () => {
        const content = scroller?.getInnerViewRef();
        if (!content) return;
        const seenTop = top - (rectOf(view).top - rectOf(content).top);
        const heights = () => Array.from(view.children, (child) => rectOf(child).height);
        tell({ top: seenTop, bottom: seenTop + height, heights });
      };
      watchers.add(look);
      if (measured.has(view)) look();
      // Before its first frame it would be laid out twice.
      else void painted().then(() => watchers.has(look) && look());
      measured.add(view);
      return () => watchers.delete(look);
    },
  };
  const props: ScrollViewProps = {
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
      top = contentOffset.y;
      height = layoutMeasurement.height;
      lookAll();
    },
    onContentSizeChange: lookAll,
    // A phone that has been turned shows more rows.
    onLayout: ({ nativeEvent: { layout } }) => {
      if (layout.height <= height) return;
      height = layout.height;
      lookAll();
    },
  };
  const ref = (view: ScrollViewInstance | null) => {
    scroller = view;
  };
  const toTop = () => scroller?.scrollTo({ y: 0, animated: false });
  return { window, props: { ...props, ref }, toTop };
}

/** For the scroll view itself: its props, and the window that it gives to what it holds. */
export const useScrollWindow = () => useState(openWindow)[0];
