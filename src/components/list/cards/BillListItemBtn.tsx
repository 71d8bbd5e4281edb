import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '../../ui/Text';
import { AppColor, radius, space } from '../../ui/theme';

interface BtnProps {
  title: string;
  /** None makes it a plain label. */
  onPress?: () => void;
}

/** The button at the foot of a card. */
export function BillListItemBtn({ title, onPress }: BtnProps) {
  const label = <Text kind="label">{title}</Text>;
  return onPress ? (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.box}>
      {label}
    </Pressable>
  ) : (
    <View style={styles.box}>{label}</View>
  );
}

const styles = StyleSheet.create({
  box: {
    justifyContent: 'center',
    paddingHorizontal: space.md,
    paddingVertical: 6,
    borderRadius: radius.sm,
    backgroundColor: AppColor.MianColor2,
  },
});
