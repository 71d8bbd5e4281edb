import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { hold } from '@/platform/held';
import { useLate } from '../useLate';
import { Text } from './Text';
import { AppColor, space } from './theme';

/** How many signs of waiting the page in front shows: the overlay would be one too many. */
export const signsInFront = hold(0);

/** The sign that something is on its way. What takes only a moment shows none. */
export function Waiting() {
  const late = useLate();
  const page = use(NavigationContext);
  useEffect(() => {
    if (!late) return;
    let isCounted = false;
    const count = (inFront: boolean) => {
      if (inFront !== isCounted) signsInFront.set(signsInFront.value + (inFront ? 1 : -1));
      isCounted = inFront;
    };
    count(page?.isFocused() ?? true);
    const stops = [
      page?.addListener('focus', () => count(true)),
      page?.addListener('blur', () => count(false)),
    ];
    return () => {
      count(false);
      stops.forEach((stop) => stop?.());
    };
  }, [late, page]);
  return <View style={styles.place}>{late && <WaitingMark />}</View>;
}

export const WaitingMark = () => (
  <>
    <ActivityIndicator accessibilityLabel="加载中" color={AppColor.Color6} />
    <Text kind="label">加载中...</Text>
  </>
);

const styles = StyleSheet.create({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space.sm, padding: space.lg },
});
