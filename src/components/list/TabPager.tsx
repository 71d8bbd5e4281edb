import { Children, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import {
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { InertView } from '@/platform/InertView';
import { Text } from '../ui/Text';
import { AppColor, fontSizeMap } from '../ui/theme';
import { tabMargins, useTabMargin, type TabMargin, type TabPosition } from './tabPosition';

interface TabPagerProps {
  offset: TabPosition;
  /** Two or three. */
  titles: readonly string[];
  /** Called after a tap on a title has brought its page to the front; a swipe calls nothing. */
  onTabPress?: (index: number) => void;
  /** At the ends of the title row. */
  left?: ReactNode;
  right?: ReactNode;
  /** Between the title row and the pages. */
  below?: ReactNode;
  /** One page for each title. All stay mounted. */
  children: ReactNode;
}

/** Pages side by side under a row of titles. A swipe redraws the underline, never the pages. */
export function TabPager({ offset, titles, onTabPress, left, right, below, children }: TabPagerProps) {
  const margins: readonly TabMargin[] = tabMargins[titles.length === 3 ? 3 : 2];
  const pager = useRef<ScrollView>(null);
  const [width, setWidth] = useState(useWindowDimensions().width);
  const inFront = () => Math.max(0, margins.indexOf(offset.value));
  const [start] = useState(() => ({ x: inFront() * width, y: 0 }));
  const lastPlace = useRef(0);

  const show = (index: number) => {
    lastPlace.current = index;
    offset.set(margins[index]);
    pager.current?.scrollTo({ x: index * width, animated: false });
  };
  // Pages of another width have moved away from where the pager stands.
  useLayoutEffect(() => show(inFront()), [width]); // eslint-disable-line react-hooks/exhaustive-deps

  const follow = ({
    nativeEvent: { contentOffset, layoutMeasurement },
  }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // A pager that has grown or shrunk moves before its pages have their new width: nobody swipes then.
    if (Math.abs(layoutMeasurement.width - width) > 1) return;
    const place = contentOffset.x / width;
    offset.set(margins[pageAhead(lastPlace.current, place, margins.length)]);
    lastPlace.current = place;
  };

  return (
    <View style={styles.fill}>
      <View style={styles.row}>
        <View style={[styles.end, styles.left]}>{left}</View>
        <View style={[styles.titles, titles.length === 3 && styles.threeTitles]}>
          <View role="tablist" style={styles.tabs}>
            {titles.map((title, index) => (
              <Tab
                key={index}
                title={title}
                offset={offset}
                margin={margins[index]}
                onPress={() => {
                  show(index);
                  onTabPress?.(index);
                }}
              />
            ))}
          </View>
          <Underline offset={offset} />
        </View>
        <View style={[styles.end, styles.right]}>{right}</View>
      </View>
      {below}
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={follow}
        contentOffset={start}
        onLayout={({ nativeEvent }) => nativeEvent.layout.width > 0 && setWidth(nativeEvent.layout.width)}
        keyboardShouldPersistTaps="handled"
        style={styles.pager}
      >
        {Children.toArray(children).map((page, index) => (
          <Page key={index} offset={offset} margin={margins[index]} width={width}>
            {page}
          </Page>
        ))}
      </ScrollView>
    </View>
  );
}

/** The page that a swipe heads for. Places count in pages; a hair's breadth beside a page is that page. */
export function pageAhead(from: number, to: number, pages: number): number {
  const index = to > from ? Math.ceil(to - 0.02) : Math.floor(to + 0.02);
  return Math.min(Math.max(index, 0), pages - 1);
}

interface TabProps {
  title: string;
  offset: TabPosition;
  margin: TabMargin;
  onPress: () => void;
}

function Tab({ title, offset, margin, onPress }: TabProps) {
  const inFront = useTabMargin(offset, (value) => value === margin);
  return (
    <Pressable role="tab" aria-selected={inFront} onPress={onPress} style={styles.tab}>
      <Text numberOfLines={1} style={[styles.title, inFront && styles.titleInFront]}>
        {title}
      </Text>
    </Pressable>
  );
}

function Underline({ offset }: { offset: TabPosition }) {
  const marginLeft = useTabMargin(offset, (value) => value);
  return <View style={[styles.underline, { marginLeft }]} />;
}

interface PageProps {
  offset: TabPosition;
  margin: TabMargin;
  width: number;
  children: ReactNode;
}

function Page({ offset, margin, width, children }: PageProps) {
  const inFront = useTabMargin(offset, (value) => value === margin);
  return (
    <InertView inert={!inFront} style={[styles.fill, { width }]}>
      {children}
    </InertView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', height: 40, backgroundColor: AppColor.ColorW },
  end: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  left: { justifyContent: 'flex-start' },
  right: { justifyContent: 'flex-end' },
  titles: { width: '50%', height: 40 },
  threeTitles: { width: '66.67%' },
  tabs: { flex: 1, flexDirection: 'row' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: fontSizeMap.lg, color: AppColor.Color6 },
  titleInFront: { color: AppColor.ColorB, fontWeight: '600' },
  underline: {
    alignSelf: 'center',
    width: 30,
    height: 4,
    borderRadius: 10,
    backgroundColor: AppColor.MianColor,
  },
  pager: { flex: 1, backgroundColor: AppColor.MainGrey },
});
