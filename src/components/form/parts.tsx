import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type TextInputProps } from 'react-native';
import { closeKeyboard } from '@/platform/keyboard';
import { textOf } from '@/services/format';
import type { DslField, FieldComponent } from '../layout/layout';
import { Icon, type IconName } from '../ui/Icon';
import { IconButton } from '../ui/Press';
import { Text, TextInput } from '../ui/Text';
import { AppColor, ink, finger, fontSizeMap, space } from '../ui/theme';
import { labelRoom } from './FormItem';

/** Values by field key. */
export type FormRecord = Record<string, unknown>;

export interface FormWidgetProps {
  field: DslField;
  value?: unknown;
  /** Reports the new value of a field, which need not be this one. */
  change: (key: string, value: unknown) => void;
  /** Another value of the record, as it stands now. It is for taps: a change of that value draws this row not anew. */
  valueOf: (key: string) => unknown;
  /** Opens the page on which the value is chosen. */
  jump?: (key: string) => void;
  /** The record's currency, for an amount. */
  currency?: unknown;
}

const chosen: readonly FieldComponent[] = ['select', 'choices', 'people', 'time'];

export const placeholderOf = ({ placeholder, component, name }: DslField) =>
  placeholder ?? `${chosen.includes(component) ? '请选择' : '请输入'}${name}`;

type InputProps = Pick<FormWidgetProps, 'field' | 'value'> &
  Pick<TextInputProps, 'onChangeText' | 'multiline' | 'textAlignVertical' | 'maxLength'>;

export const Input = ({ field, value, ...props }: InputProps) => (
  <TextInput
    aria-label={field.name}
    placeholder={placeholderOf(field)}
    value={textOf(value)}
    inputMode={field.keyboard}
    maxLength={field.maxLength}
    {...props}
    style={[styles.text, styles.input]}
  />
);

/** A text of several lines, which has the whole width. */
export const LongInput = ({ style, ...props }: TextInputProps) => (
  <TextInput multiline {...props} style={[styles.text, styles.long, style]} />
);

const icons: Partial<Record<FieldComponent, IconName>> = {
  date: 'ion/calendar-outline',
  time: 'ion/calendar-outline',
};

interface ChoiceProps extends Pick<FormWidgetProps, 'field'> {
  text: string;
  onPress?: () => void;
}

/** A value that is chosen, not typed. */
export function Choice({ field, text, onPress }: ChoiceProps) {
  const shown = text || placeholderOf(field);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${field.name} ${shown}`}
      disabled={!onPress}
      onPress={() => {
        closeKeyboard();
        onPress?.();
      }}
      style={({ pressed }) => [styles.line, styles.choice, pressed && styles.pressed]}
    >
      <Text numberOfLines={2} style={[styles.text, styles.grow, !text && styles.empty]}>
        {shown}
      </Text>
      <Icon
        name={field.icon ?? icons[field.component] ?? 'ion/chevron-forward'}
        size={18}
        color={field.icon ? AppColor.MianColor : AppColor.ColorGrey}
      />
    </Pressable>
  );
}

interface InputLineProps extends Pick<FormWidgetProps, 'field'> {
  children: ReactNode;
  onPress?: () => void;
}

/** A text that can be typed, with an arrow that offers something to choose. */
export const InputLine = ({ field, children, onPress }: InputLineProps) => (
  <View style={styles.line}>
    {children}
    <IconButton
      inline
      icon={field.icon ?? 'ion/chevron-forward'}
      label={`选择${field.name}`}
      size={18}
      color={field.icon ? AppColor.MianColor : AppColor.ColorGrey}
      disabled={!onPress}
      onPress={() => {
        closeKeyboard();
        onPress?.();
      }}
    />
  </View>
);

/** As high as its signs: what is higher than its line scrolls in a browser, in place of the page around it. */
const lineHeight = 28;

/** Of what a form's user types, and of what stands beside it. */
export const inputText = { fontSize: fontSizeMap.lg, lineHeight, textAlign: 'left' } as const;

const styles = StyleSheet.create({
  text: inputText,
  input: { flex: 1, minWidth: 0, minHeight: finger, paddingVertical: (finger - lineHeight) / 2 },
  long: { minHeight: 72, fontSize: fontSizeMap.md, lineHeight: 24, textAlignVertical: 'top' },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs, minHeight: finger },
  choice: {
    // A finger on the label means the value too.
    marginLeft: -labelRoom,
    paddingLeft: labelRoom,
    // Around the text, not in it: there, a browser would show a part of the third line.
    paddingVertical: (finger - lineHeight) / 2,
  },
  grow: { flex: 1 },
  empty: { color: ink.hint },
  pressed: { opacity: 0.6 },
});
