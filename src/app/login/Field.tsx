/*
 * Draws one row of the login form: an icon, the text input, and what the caller puts at the right
 * end. It keeps track of the focus itself and recolours the row and icon by it.
 */
import { useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type TextInputProps } from 'react-native';
import { Icon, type IconName } from '@/components/ui/Icon';
import { TextInput, type InputHandle } from '@/components/ui/Text';
import { AppColor, edge, fontSizeMap, radius, space } from '@/components/ui/theme';

interface FieldProps extends TextInputProps {
  icon: IconName;
  /** Stands at the right end. */
  children?: ReactNode;
  /**
   * Not taken out in Field, so it travels with the other props to the TextInput; that lets the
   * form move the focus from one field to the next.
   */
  ref?: Ref<InputHandle>;
}

/** One input of the login, with its icon. */
export function Field({ icon, children, ...input }: FieldProps) {
  // The caller's props are spread after the handlers that set this, so an onFocus or onBlur from
  // outside would replace them and the highlight would stop following.
  const [focused, setFocused] = useState(false);
  return (
    <View style={[styles.row, focused && styles.focused]}>
      <Icon name={icon} color={focused ? AppColor.MianColor : AppColor.ColorGrey} />
      <TextInput
        accessibilityLabel={input.placeholder}
        autoCapitalize="none"
        autoCorrect={false}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={styles.input}
        {...input}
      />
      {children}
    </View>
  );
}

/**
 * Focus changes colours but not the border width, so nothing shifts.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    height: 52,
    paddingHorizontal: edge.inside,
    borderWidth: 1,
    borderColor: AppColor.TP,
    borderRadius: radius.lg,
    backgroundColor: AppColor.MainGrey,
  },
  focused: { borderColor: AppColor.MianColor, backgroundColor: AppColor.ColorW },
  input: { flex: 1, minWidth: 0, height: '100%', fontSize: fontSizeMap.md },
});
