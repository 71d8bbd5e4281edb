import { useEffect, useEffectEvent, useRef } from 'react';
import {
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type ScrollViewInstance,
} from 'react-native';
import { BottomSheet } from '@/components/ui/BottomSheet';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, finger, space } from '@/components/ui/theme';
import type { OrderProps } from './expressPage';
import { daysFrom, slotOf, slotsOf, withSlot } from './order';

interface DatePopProps extends OrderProps {
  /** When the form was opened: its days stay as they were then. */
  opened: Date;
  onClose: () => void;
}

/** When the courier is to come. */
export function DatePop({ expressInfo, edit, opened, onClose }: DatePopProps) {
  const { height } = useWindowDimensions();
  const { dayType } = expressInfo;
  const slots = slotsOf(dayType, new Date());
  const chosen = slotOf(expressInfo);

  const list = useRef<ScrollViewInstance>(null);
  const showChosen = useEffectEvent(() => {
    const place = slots.indexOf(chosen);
    if (place > 0) list.current?.scrollTo({ y: place * finger });
  });
  useEffect(() => {
    const timer = setTimeout(showChosen, 100);
    return () => clearTimeout(timer);
  }, [dayType]);

  return (
    <BottomSheet height={height / 2} onClose={onClose}>
      <Text kind="blockTitle" style={styles.title}>
        期望上门时间
      </Text>
      <View style={styles.columns}>
        <View role="radiogroup" aria-label="日期" style={styles.days}>
          {daysFrom(opened).map((day) => (
            <Pressable
              key={day}
              role="radio"
              aria-checked={day === dayType}
              onPress={() => edit({ dayType: day })}
              style={[styles.row, day === dayType && styles.day]}
            >
              <Text strong tone={day === dayType ? 'blue' : 'plain'}>
                {day}
              </Text>
            </Pressable>
          ))}
        </View>
        <ScrollView ref={list} role="radiogroup" aria-label="时间" style={styles.slots}>
          {slots.map((slot) => (
            <Pressable
              key={slot}
              role="radio"
              aria-checked={slot === chosen}
              onPress={() => edit(withSlot(slot))}
              style={styles.row}
            >
              <Text tone={slot === chosen ? 'blue' : 'plain'}>{slot}</Text>
              {slot === chosen && <Icon name="ion/checkmark" size={18} color={AppColor.MianColor} />}
            </Pressable>
          ))}
          {!slots.length && (
            <Text kind="label" style={styles.none}>
              今天已没有可预约的时间，请选择其他日期
            </Text>
          )}
        </ScrollView>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: edge.text, paddingBottom: space.md },
  columns: { flex: 1, flexDirection: 'row' },
  days: { width: '33%', backgroundColor: AppColor.MainGrey },
  day: { backgroundColor: AppColor.ColorW },
  slots: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: finger,
    paddingHorizontal: edge.text,
  },
  none: { padding: edge.text },
});
