import { useEffect, useMemo, type ReactNode } from 'react';
import { Animated, StyleSheet, useAnimatedValue, View } from 'react-native';

/** How far something has been scrolled sideways. What follows it moves on the UI thread, without being drawn again. */
export type SidewaysOffset = Animated.Value;

export const useSidewaysOffset = (): SidewaysOffset => useAnimatedValue(0);

interface SidewaysProps {
  offset: SidewaysOffset;
  children: ReactNode;
}

export function SidewaysScroll({ offset, children }: SidewaysProps) {
  const follow = useMemo(
    () => Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], { useNativeDriver: true }),
    [offset],
  );
  // A new scroll view starts at the left, wherever the one before it was left.
  useEffect(() => offset.setValue(0), [offset]);
  return (
    <Animated.ScrollView
      horizontal
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={1}
      onScroll={follow}
      contentContainerStyle={styles.content}
    >
      {children}
    </Animated.ScrollView>
  );
}

/** A strip outside the scroll view that moves as the content does. */
export function MovesAlong({ offset, children }: SidewaysProps) {
  const back = useMemo(() => Animated.multiply(offset, -1), [offset]);
  return (
    <View style={styles.frame}>
      <Animated.View style={[styles.strip, { transform: [{ translateX: back }] }]}>{children}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  frame: { flex: 1, overflow: 'hidden' },
  strip: { flex: 1, flexDirection: 'row' },
});
