import { Pressable, StyleSheet } from 'react-native';
import { Icon, type IconName } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, radius, space } from '@/components/ui/theme';

interface PillButtonProps {
  icon: IconName;
  title: string;
  onPress: () => void;
}

/** What comes after the scan, at the head of the page. */
export const PillButton = ({ icon, title, onPress }: PillButtonProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
  >
    <Icon name={icon} size={22} color={AppColor.colorYellow} />
    <Text kind="title">{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    gap: space.sm,
    width: '60%',
    height: 50,
    marginTop: space.lg,
    borderRadius: radius.pill,
    backgroundColor: AppColor.ColorW,
  },
  pressed: { opacity: 0.6 },
});
