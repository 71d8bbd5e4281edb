/*
 * Draws a row of `count` dots and colours the one whose index equals the shared position, so it
 * keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import type { TabPosition } from '@/components/list/TabStrip';
import { AppColor, radius, space } from '@/components/ui/theme';
import { useRead } from '@/platform/held';

/** Marks which of the pages above is in front. */
export function PageDots({ position, count }: { position: TabPosition; count: number }) {
  // Positions count from zero: of three dots, position 1 colours the middle one, and a position
  // beyond 2 colours none.
  const selected = useRead(position);
  return (
    <View aria-hidden style={styles.dots}>
      {Array.from({ length: count }, (_, index) => (
        <View key={index} style={[styles.dot, index === selected && styles.selected]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', gap: space.sm, paddingVertical: space.sm },
  dot: { width: 6, height: 6, borderRadius: radius.pill, backgroundColor: AppColor.placeholderGrey },
  selected: { backgroundColor: AppColor.RealtimeData.HomeRed },
});
