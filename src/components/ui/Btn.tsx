import { createContext, use, type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { showAlert } from '@/platform/alert';
import { Deed } from './Deed';
import { Icon, type IconName } from './Icon';
import { Text } from './Text';
import { AppColor, finger, radius, space } from './theme';

interface BtnProps {
  title?: string;
  onPress?: () => void;
  /** It changes something without a question. */
  acts?: boolean;
  /** White, for the lesser of two buttons. */
  quiet?: boolean;
  btnStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
  /** Stands before the title. */
  icon?: IconName;
}

/** What holds buttons side by side says how wide each is, and keeps the room around them. */
export const BtnPlace = createContext<ViewStyle | undefined>(undefined);

const equal: ViewStyle = { flex: 1 };

/** Buttons side by side, equally wide. At the foot of a page they stand in a `Foot` instead. */
export const ButtonRow = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>
    <BtnPlace value={equal}>{children}</BtnPlace>
  </View>
);

/** The shared filled button. */
export function Btn({
  title = '下一步',
  onPress = () => showAlert('', '请传入下一步方法'),
  acts = false,
  quiet = false,
  btnStyle,
  textStyle,
  disabled = false,
  icon,
}: BtnProps) {
  const place = use(BtnPlace);
  const Button = acts ? Deed : Pressable;
  return (
    <Button
      accessibilityRole="button"
      disabled={disabled}
      onPress={() => onPress()}
      style={({ pressed }) => [
        styles.box,
        place && [styles.placed, place],
        quiet && styles.quiet,
        disabled && (quiet ? styles.disabledQuiet : styles.disabled),
        pressed && styles.pressed,
        btnStyle,
      ]}
    >
      {icon && <Icon name={icon} size={18} color={quiet ? AppColor.MianColor : AppColor.ColorW} />}
      <Text strong tone={quiet ? 'blue' : 'white'} style={[styles.title, textStyle]}>
        {title}
      </Text>
    </Button>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: space.xs,
    minHeight: finger,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 10,
    padding: space.md,
    borderRadius: radius.md,
    backgroundColor: AppColor.MianColor,
  },
  placed: { marginTop: 0, paddingHorizontal: space.xs },
  row: { flexDirection: 'row', gap: space.sm },
  quiet: {
    padding: space.md - 1,
    borderWidth: 1,
    borderColor: AppColor.borderColor,
    backgroundColor: AppColor.ColorW,
  },
  disabled: { backgroundColor: AppColor.ColorGrey },
  disabledQuiet: { opacity: 0.5 },
  pressed: { opacity: 0.8 },
  title: { flexShrink: 1, fontWeight: 'bold' },
});
