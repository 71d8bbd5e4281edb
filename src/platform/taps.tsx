import { useLayoutEffect, useRef, type ReactNode } from 'react';
import { Platform, View } from 'react-native';

/** Nobody aims at what has stood for less: the finger was on its way to what was there before. */
const moment = 350;

interface StillRowsProps {
  /** Changes when a row comes, goes or moves. */
  order: string;
  children: ReactNode;
}

/** The rows of a list. They take no tap until they have stood for a moment. Phones see to it themselves where pages open. */
export function StillRows({ order, children }: StillRowsProps) {
  const moved = useRef(0);
  useLayoutEffect(() => void (moved.current = Date.now()), [order]);
  return (
    <View
      onStartShouldSetResponderCapture={() => Date.now() - moved.current < moment}
      removeClippedSubviews={Platform.OS === 'android'}
    >
      {children}
    </View>
  );
}
