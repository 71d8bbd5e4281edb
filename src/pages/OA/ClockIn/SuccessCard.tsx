import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { Btn } from '@/components/ui/Btn';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, radius, space } from '@/components/ui/theme';

const turned = { duration: 500, easing: Easing.bezier(0.1, 0.1, 0.1, 1), useNativeDriver: true };

/** Turns once on its way in, and back on its way out. */
export function SuccessCard({ onKnow }: { onKnow: () => void }) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(turn, { ...turned, toValue: 1 }).start();
  }, [turn]);
  const leave = () => Animated.timing(turn, { ...turned, toValue: 0 }).start(onKnow);
  const rotateY = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View style={[styles.card, { opacity: turn, transform: [{ rotateY }] }]}>
      <Icon name="ion/checkmark-circle" size={120} color={AppColor.MianColor} />
      <Text kind="headline" role="status">
        打卡成功
      </Text>
      <Btn title="我知道了" onPress={leave} btnStyle={styles.button} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xl,
    height: '75%',
    margin: edge.inside,
    borderRadius: radius.lg,
    backgroundColor: AppColor.ColorW,
  },
  button: { minWidth: 180, borderRadius: radius.pill },
});
