import { Pressable, StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { showAlert } from '@/platform/alert';
import { Text } from './Text';
import { AppColor, fontSizeMap, radius, space } from './theme';

interface BtnProps {
  title?: string;
  onPress?: () => void;
  btnStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
}

/** The shared filled button. */
export function Btn({
  title = '下一步',
  onPress = () => showAlert('', '请传入下一步方法'),
  btnStyle,
  textStyle,
  disabled = false,
}: BtnProps) {
  return (
    <Pressable
      accessibilityRole="button"
      disabled={disabled}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.box, disabled && styles.disabled, pressed && styles.pressed, btnStyle]}
    >
      <Text style={[styles.title, textStyle]}>{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 10,
    padding: space.md,
    borderRadius: radius.md,
    backgroundColor: AppColor.MianColor,
  },
  disabled: { backgroundColor: AppColor.ColorGrey },
  pressed: { opacity: 0.8 },
  title: { color: AppColor.ColorW, fontSize: fontSizeMap.sm, fontWeight: 'bold' },
});
