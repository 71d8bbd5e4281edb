import { createContext, useState } from 'react';
import { Dimensions, type ScrollView, type ScrollViewProps, type View } from 'react-native';

export interface ScrollWindow {
  /**
   * Tells where the window lies, counted from the view's top: at once, and whenever that may have changed. Gives a
   * function that ends it.
   */
  watch: (view: View, tell: (top: number, bottom: number) => void) => () => void;
}

/** The window of the scroll view around a component. What is long mounts only what lies near it. */
export const ScrollWindowContext = createContext<ScrollWindow | null>(null);

/** Missing in the toolkit's types. */
type Scroller = ScrollView & { getInnerViewRef: () => View | null };

function openWindow() {
  let scroller: Scroller | null = null;
  const watchers = new Set<() => void>();
  const lookAll = () => watchers.forEach((look) => look());
  let top = 0;
  // Until the first scroll tells better.
  let height = Dimensions.get('window').height;

  const window: ScrollWindow = {
    watch(view, tell) {
      const look = () => {
        const content = scroller?.getInnerViewRef();
        if (content) view.measureLayout(content, (_x, y) => tell(top - y, top - y + height));
      };
      look();
      watchers.add(look);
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
  };
  const ref = (view: ScrollView | null) => {
    scroller = view as Scroller | null;
  };
  return { window, props: { ...props, ref } };
}

/** For the scroll view itself: its props, and the window that it gives to what it holds. */
export const useScrollWindow = () => useState(openWindow)[0];
