import { memo, useEffect, useRef, useState, type ReactNode } from 'react';
import {
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type ScrollViewInstance,
} from 'react-native';
import { useHeld, useRead, type Held } from '@/platform/held';
import { useSteady } from '@/platform/useSteady';
import { Text } from '../ui/Text';
import { AppColor, finger, keepsSwipes, space } from '../ui/theme';

/** Which tab is in front, counted from 0. It outlives the list: one that is built anew opens on the same tab. */
export type TabPosition = Held<number>;

/** For the page that owns the tabs. */
export const useTabPosition = (first = 0): TabPosition => useHeld(first);

interface TabStripProps {
  position: TabPosition;
  titles: readonly string[];
  /** Stand beside the titles, in the same order; not every title has one. */
  counts?: readonly (number | undefined)[];
  /** Called after a tap on a title; a swipe calls nothing. */
  onPress?: (index: number) => void;
  /** Of the title in front. */
  tone?: 'plain' | 'blue';
  /** At the ends of the strip. */
  left?: ReactNode;
  right?: ReactNode;
}

/** The titles of pages that lie side by side. A swipe redraws the titles, never the pages. */
export function TabStrip({ position, titles, counts, onPress, tone = 'plain', left, right }: TabStripProps) {
  const { width } = useWindowDimensions();
  const strip = useRef<ScrollViewInstance>(null);
  /** A title that moves tells nothing, but one that grows does. */
  const widths = useRef<number[]>([]);
  const shown = useRef({ x: 0, width });
  const [rightWidth, setRightWidth] = useState(0);

  // Brings a title that lies outside the strip to its middle.
  useEffect(
    () =>
      position.subscribe(() => {
        const title = widths.current[position.value];
        const start = widths.current.slice(0, position.value).reduce((sum, other) => sum + other, 0);
        const { x, width: room } = shown.current;
        if (!title || (start >= x && start + title <= x + room)) return;
        strip.current?.scrollTo({ x: Math.max(0, start + (title - room) / 2) });
      }),
    [position],
  );

  const press = useSteady((index: number) => {
    position.set(index);
    onPress?.(index);
  });
  const keepWidth = useSteady((index: number, title: number) => {
    widths.current[index] = title;
  });

  // Two titles take half of the window and three take two thirds; more share what there is.
  const minWidth = width * Math.min(1 / 4, 2 / 3 / titles.length);
  return (
    <View style={styles.row}>
      {/* As wide as the other end where there is room: the titles stand in the middle then. */}
      {(left || right) && <View style={[styles.end, styles.left, { flexBasis: rightWidth }]}>{left}</View>}
      <ScrollView
        ref={strip}
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          shown.current.x = nativeEvent.contentOffset.x;
        }}
        onLayout={({ nativeEvent }) => {
          shown.current.width = nativeEvent.layout.width;
        }}
        style={[keepsSwipes, left || right ? styles.between : undefined]}
        contentContainerStyle={styles.titles}
      >
        {titles.map((title, index) => (
          <Tab
            key={index}
            title={title}
            count={counts?.[index]}
            position={position}
            index={index}
            minWidth={minWidth}
            tone={tone}
            onWidth={keepWidth}
            onPress={press}
          />
        ))}
      </ScrollView>
      {(left || right) && (
        <View style={[styles.end, styles.right]}>
          <View
            onLayout={({ nativeEvent }) => setRightWidth(nativeEvent.layout.width)}
            style={styles.actions}
          >
            {right}
          </View>
        </View>
      )}
    </View>
  );
}

interface TabProps extends Required<Pick<TabStripProps, 'tone'>> {
  title: string;
  count?: number;
  position: TabPosition;
  index: number;
  minWidth: number;
  onWidth: (index: number, width: number) => void;
  onPress: (index: number) => void;
}

const Tab = memo(function Tab({ title, count, position, index, minWidth, tone, onWidth, onPress }: TabProps) {
  const inFront = useRead(position, (value) => value === index);
  return (
    <Pressable
      role="tab"
      aria-selected={inFront}
      onPress={() => onPress(index)}
      onLayout={({ nativeEvent }) => onWidth(index, nativeEvent.layout.width)}
      style={[styles.tab, { minWidth }]}
    >
      <View style={styles.name}>
        <Text
          kind="pageTitle"
          tone={inFront ? tone : 'quiet'}
          numberOfLines={1}
          style={[styles.title, !inFront && styles.behind]}
        >
          {title}
        </Text>
        {count !== undefined && (
          <Text kind="note" tone={count > 0 ? 'red' : 'quiet'} style={styles.count}>
            {count < 99 ? count : '99+'}
          </Text>
        )}
      </View>
      <View style={[styles.underline, inFront && styles.underlineInFront]} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: finger, backgroundColor: AppColor.ColorW },
  end: { flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  left: { flexShrink: 1000, minWidth: finger },
  right: { flexShrink: 0, justifyContent: 'flex-end' },
  actions: { flexDirection: 'row', alignItems: 'center' },
  between: { flexGrow: 0, flexShrink: 1 },
  titles: { flexGrow: 1, justifyContent: 'center' },
  tab: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: space.md },
  name: { flexDirection: 'row' },
  count: { lineHeight: 20 },
  title: { lineHeight: 36 },
  behind: { fontWeight: '400' },
  underline: { width: 30, height: 4, borderRadius: 10 },
  underlineInFront: { backgroundColor: AppColor.MianColor },
});
