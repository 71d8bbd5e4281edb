import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../ui/Icon';
import { Text } from '../ui/Text';
import { AppColor, finger, radius, space } from '../ui/theme';
import { startWindow, step, tapSlot } from './paging';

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
  const [slots, setSlots] = useState(() => startWindow(total));
  const turn = (next: ReturnType<typeof step>) => {
    setSlots(next.slots);
    setCurrentPage(next.page);
  };
  return (
    <View style={styles.row}>
      <Arrow
        name="上一页"
        icon="ion/chevron-back"
        onPress={() => turn(step(slots, total, currentPage, -1))}
      />
      {slots.map((slot, index) => {
        const current = slot === currentPage;
        return (
          <Pressable
            key={index}
            accessibilityRole="button"
            // The first is for browsers, the second for phones.
            aria-current={current ? 'page' : undefined}
            accessibilityState={{ selected: current }}
            onPress={() => turn(tapSlot(slots, total, index))}
            style={styles.area}
          >
            <View style={[styles.button, current && styles.current]}>
              <Text tone={current ? 'white' : 'blue'}>{slot}</Text>
            </View>
          </Pressable>
        );
      })}
      <Arrow
        name="下一页"
        icon="ion/chevron-forward"
        onPress={() => turn(step(slots, total, currentPage, 1))}
      />
    </View>
  );
}

interface ArrowProps {
  name: string;
  icon: 'ion/chevron-back' | 'ion/chevron-forward';
  onPress: () => void;
}

const Arrow = ({ name, icon, onPress }: ArrowProps) => (
  <Pressable accessibilityRole="button" accessibilityLabel={name} onPress={onPress} style={styles.area}>
    <View style={styles.button}>
      <Icon name={icon} size={18} color={AppColor.MianColor} />
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', paddingVertical: space.sm },
  // Ten of them side by side leave no finger's width.
  area: { height: finger, justifyContent: 'center', paddingHorizontal: 1.5 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 32,
    height: 32,
    borderRadius: radius.sm,
    backgroundColor: AppColor.ColorW,
  },
  current: { backgroundColor: AppColor.MianColor },
});
