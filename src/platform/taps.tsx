import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { moment, useMoved } from './useMoved';

/** When the tap was made that is being answered. */
export const tappedAt = (): number => performance.now();

/** What is touched can be dragged. Phones take no tap at the end of that. */
export const noteDrag = (): void => undefined;

export interface StillRowsProps {
  /** A name for each row. */
  order: readonly string[];
  children: ReactNode;
}

/** The rows of a list. Where one has come to another's place, they take no tap for a moment. Phones see to it themselves where pages open. */
export function StillRows({ order, children }: StillRowsProps) {
  const moved = useMoved(order);
  return (
    <View
      onStartShouldSetResponderCapture={() => moved.current.some((time) => performance.now() - time < moment)}
      removeClippedSubviews={Platform.OS === 'android'}
    >
      {children}
    </View>
  );
}
