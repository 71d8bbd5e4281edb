import { createContext, use } from 'react';
import { Pressable, StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { showAlert } from '@/platform/alert';
import { Text } from './Text';
import { AppColor, finger, radius, space } from './theme';

interface BtnProps {
  title?: string;
  onPress?: () => void;
  /** White, for the lesser of two buttons. */
  quiet?: boolean;
  btnStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
}

/** In a page's foot: the width that each button takes of it. */
export const WidthInFoot = createContext<`${number}%` | undefined>(undefined);

/** The shared filled button. */
export function Btn({
  title = '下一步',
  onPress = () => showAlert('', '请传入下一步方法'),
  quiet = false,
  btnStyle,
  textStyle,
  disabled = false,
}: BtnProps) {
  const width = use(WidthInFoot);
  return (
    <Pressable
      accessibilityRole="button"
      disabled={disabled}
      onPress={() => onPress()}
      style={({ pressed }) => [
        styles.box,
        width && { width, marginTop: 0 },
        quiet && styles.quiet,
        disabled && (quiet ? styles.disabledQuiet : styles.disabled),
        pressed && styles.pressed,
        btnStyle,
      ]}
    >
      <Text strong tone={quiet ? 'blue' : 'white'} style={[styles.title, textStyle]}>
        {title}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    minHeight: finger,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 10,
    padding: space.md,
    borderRadius: radius.md,
    backgroundColor: AppColor.MianColor,
  },
  quiet: {
    padding: space.md - 1,
    borderWidth: 1,
    borderColor: AppColor.borderColor,
    backgroundColor: AppColor.ColorW,
  },
  disabled: { backgroundColor: AppColor.ColorGrey },
  disabledQuiet: { opacity: 0.5 },
  pressed: { opacity: 0.8 },
  title: { fontWeight: 'bold' },
});
