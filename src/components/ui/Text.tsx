import { StyleSheet, Text as NativeText, TextInput as NativeInput } from 'react-native';
import type { Ref } from 'react';
import type { TextInputProps, TextProps } from 'react-native';
import { AppColor, fontFamily, fontSizeMap } from './theme';

/** What a ref to an input holds. */
export type InputHandle = NativeInput;

/** The system's font size setting scales neither texts nor inputs. */
export function Text({ style, ...props }: TextProps) {
  return <NativeText allowFontScaling={false} {...props} style={[styles.text, style]} />;
}

export function TextInput({ style, ref, ...props }: TextInputProps & { ref?: Ref<InputHandle> }) {
  return (
    <NativeInput
      ref={ref}
      allowFontScaling={false}
      placeholderTextColor={AppColor.ColorGrey}
      selectionColor={AppColor.MianColor}
      underlineColorAndroid="transparent"
      {...props}
      style={[styles.text, styles.input, style]}
    />
  );
}

const styles = StyleSheet.create({
  text: { fontFamily, fontSize: fontSizeMap.sm, color: AppColor.ColorB },
  input: { padding: 0 },
});
