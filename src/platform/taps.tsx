import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { moment, useMoved } from './useMoved';

export interface StillRowsProps {
  /** Changes when a row comes, goes or moves. */
  order: string;
  children: ReactNode;
}

/** The rows of a list. They take no tap until they have stood for a moment. Phones see to it themselves where pages open. */
export function StillRows({ order, children }: StillRowsProps) {
  const moved = useMoved(order);
  return (
    <View
      onStartShouldSetResponderCapture={() => performance.now() - moved.current < moment}
      removeClippedSubviews={Platform.OS === 'android'}
    >
      {children}
    </View>
  );
}
