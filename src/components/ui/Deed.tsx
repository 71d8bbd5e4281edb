import { useLayoutEffect, useRef } from 'react';
import { Pressable, type PressableProps } from 'react-native';
import { tappedAt } from '@/platform/taps';
import { lastScreenChange, moment, noteScreenChange } from '@/platform/useMoved';

/**
 * For what changes something without a question. It takes no tap until it has been in sight for a moment, nor the second half
 * of a double tap. It has to stand anew when it is `about` something else.
 */
export function useDeed<Given extends unknown[]>(act: (...given: Given) => unknown, about?: unknown) {
  const since = useRef(0);
  useLayoutEffect(() => {
    since.current = performance.now();
  }, [about]);
  return (...given: Given): void => {
    if (tappedAt() - Math.max(since.current, lastScreenChange.at) < moment) return;
    noteScreenChange();
    act(...given);
  };
}

/** A button that does such a thing. */
export function Deed({ about, onPress, ...props }: PressableProps & { about?: unknown }) {
  return <Pressable {...props} onPress={useDeed(onPress ?? (() => undefined), about)} />;
}
