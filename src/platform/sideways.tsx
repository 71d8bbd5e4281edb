import { useEffect, useMemo, type ReactNode } from 'react';
import { Animated, StyleSheet, useAnimatedValue, View } from 'react-native';

/** How far something has been scrolled sideways. What follows it moves on the UI thread, without being drawn again. */
export type SidewaysOffset = Animated.Value;

export const useSidewaysOffset = (): SidewaysOffset => useAnimatedValue(0);

/** Under which id a table's titles are found from its rows. A phone has no use for one. */
export const titlesIdOf = (_offset: SidewaysOffset): string | undefined => undefined;

interface SidewaysProps {
  offset: SidewaysOffset;
  /** Width of the columns that keep their place at the left. */
  frozen: number;
  children: ReactNode;
}

/** Shows that something lies scrolled under the columns that keep their place. */
function Edge({ offset, left }: { offset: SidewaysOffset; left: number }) {
  const opacity = useMemo(
    () => offset.interpolate({ inputRange: [0, 6], outputRange: [0, 1], extrapolate: 'clamp' }),
    [offset],
  );
  return (
    <Animated.View style={[styles.edge, { left, opacity }]}>
      <View style={styles.line} />
      <View style={styles.shade} />
      <View style={[styles.shade, styles.lighter]} />
    </Animated.View>
  );
}

export function SidewaysScroll({ offset, frozen, children }: SidewaysProps) {
  const follow = useMemo(
    () => Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], { useNativeDriver: true }),
    [offset],
  );
  // A new scroll view starts at the left, wherever the one before it was left.
  useEffect(() => offset.setValue(0), [offset]);
  return (
    <View>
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
      {frozen > 0 && <Edge offset={offset} left={frozen} />}
    </View>
  );
}

/** A strip outside the scroll view that moves as the content does. */
export function MovesAlong({ offset, frozen, children }: SidewaysProps) {
  const back = useMemo(() => Animated.multiply(offset, -1), [offset]);
  return (
    <View style={styles.frame}>
      <Animated.View style={[styles.strip, { transform: [{ translateX: back }] }]}>{children}</Animated.View>
      {frozen > 0 && <Edge offset={offset} left={0} />}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  frame: { flex: 1, overflow: 'hidden' },
  strip: { flex: 1, flexDirection: 'row' },
  // No shadow of the system's: a table may be too high for one.
  edge: { position: 'absolute', top: 0, bottom: 0, flexDirection: 'row', pointerEvents: 'none' },
  line: { width: StyleSheet.hairlineWidth, backgroundColor: 'rgba(0,0,0,0.25)' },
  shade: { width: 2, backgroundColor: 'rgba(0,0,0,0.08)' },
  lighter: { opacity: 0.5 },
});
