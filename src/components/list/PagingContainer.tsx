import { memo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../ui/Icon';
import { Text } from '../ui/Text';
import { AppColor, finger, radius, space } from '../ui/theme';
import { useSteady } from '@/platform/useSteady';
import { startWindow, step, tapSlot, type Slot } from './paging';

interface PagingProps {
  /** Number of pages. */
  total: number;
  currentPage?: number;
  setCurrentPage: (page: number) => void;
}

/** The page buttons under a list. They show the first pages again whenever the number of pages changes. */
export function PagingContainer(props: PagingProps) {
  return <PageButtons key={props.total} {...props} />;
}

function PageButtons({ total, currentPage = 1, setCurrentPage }: PagingProps) {
  const [turned, setTurned] = useState(() => ({
    page: currentPage,
    slots: startWindow(total),
    before: startWindow(total),
  }));
  // A page that couldn't be loaded leaves the buttons as they were.
  const slots = turned.page === currentPage ? turned.slots : turned.before;
  const turn = (next: ReturnType<typeof step>) => {
    setTurned({ ...next, before: slots });
    // The page that is shown needn't be loaded.
    if (next.page !== currentPage) setCurrentPage(next.page);
  };
  const press = useSteady((place: Place) =>
    turn(
      typeof place === 'number'
        ? tapSlot(slots, total, place)
        : step(slots, total, currentPage, place === 'back' ? -1 : 1),
    ),
  );
  return (
    <View style={styles.row}>
      <PageButton place="back" onPress={press} />
      {slots.map((slot, index) => (
        <PageButton key={index} place={index} slot={slot} current={slot === currentPage} onPress={press} />
      ))}
      <PageButton place="forward" onPress={press} />
    </View>
  );
}

/** Of a button in the row: an arrow, or one of the pages. */
type Place = 'back' | 'forward' | number;

interface PageButtonProps {
  place: Place;
  slot?: Slot;
  current?: boolean;
  onPress: (place: Place) => void;
}

const arrows = {
  back: { name: '上一页', icon: 'ion/chevron-back' },
  forward: { name: '下一页', icon: 'ion/chevron-forward' },
} as const;

/** Turning a page draws two of them anew. */
const PageButton = memo(function PageButton({ place, slot, current = false, onPress }: PageButtonProps) {
  const arrow = typeof place === 'number' ? undefined : arrows[place];
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={arrow?.name}
      // The first is for browsers, the second for phones.
      aria-current={current ? 'page' : undefined}
      accessibilityState={arrow ? undefined : { selected: current }}
      onPress={() => onPress(place)}
      style={styles.area}
    >
      <View style={[styles.button, current && styles.current]}>
        {arrow ? (
          <Icon name={arrow.icon} size={18} color={AppColor.MianColor} />
        ) : (
          <Text tone={current ? 'white' : 'blue'}>{slot}</Text>
        )}
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', paddingVertical: space.sm },
  // Ten of them side by side leave no finger's width, and on the narrowest phones not even their own.
  area: { width: 35, flexShrink: 1, height: finger, justifyContent: 'center', paddingHorizontal: 1.5 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 32,
    borderRadius: radius.sm,
    backgroundColor: AppColor.ColorW,
  },
  current: { backgroundColor: AppColor.MianColor },
});
