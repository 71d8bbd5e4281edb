import { Platform, StyleSheet, Text as NativeText, TextInput as NativeInput } from 'react-native';
import { use, useEffect, useEffectEvent, useId, useRef, useState, type ReactNode, type Ref } from 'react';
import type {
  TextInputInstance,
  TextInputProps,
  TextProps as NativeTextProps,
  TextStyle,
} from 'react-native';
import { leastFieldSize } from '@/platform/fieldSize';
import { $ShowToast } from '@/services/events';
import { beginningOf } from '@/services/format';
import { FormTexts } from './textLimits';
import { AppColor, fontFamily, fontSizeMap, ink } from './theme';

/** What a ref to an input holds. */
export type InputHandle = TextInputInstance;

export interface TextProps extends NativeTextProps {
  /** What the text is on its page. */
  kind?: keyof typeof kinds;
  /** What its colour means. */
  tone?: keyof typeof ink;
  strong?: boolean;
  /** People read it to its end, however long it is. */
  whole?: boolean;
}

const beginning = (part: ReactNode) => (typeof part === 'string' ? beginningOf(part) : part);

/** The system's font size setting scales neither texts nor inputs. */
export function Text({ kind = 'value', tone, strong, whole, style, children, ...props }: TextProps) {
  return (
    <NativeText
      allowFontScaling={false}
      aria-level={props.role === 'heading' ? (levels[kind] ?? 2) : undefined}
      {...props}
      style={[kinds[kind], strong && styles.strong, tone && tones[tone], style]}
    >
      {whole ? children : Array.isArray(children) ? children.map(beginning) : beginning(children)}
    </NativeText>
  );
}

type InputProps = TextInputProps & { ref?: Ref<InputHandle> };

/** A text that doesn't fit is never cut without a word. */
export function TextInput({ maxLength, ...props }: InputProps) {
  return maxLength === undefined || props.value === undefined ? (
    <Input maxLength={maxLength} {...props} />
  ) : (
    <ShortInput maxLength={maxLength} {...props} value={props.value} />
  );
}

function ShortInput({
  maxLength,
  value,
  onChange,
  onChangeText,
  onFocus,
  onBlur,
  style,
  ...props
}: InputProps & { maxLength: number; value: string }) {
  const form = use(FormTexts);
  const id = useId();
  const name = props['aria-label'] ?? props.placeholder?.replace(/^请(输入|填写)/, '') ?? '';
  const sayOf = ({ length }: string) =>
    `${name}最多${maxLength}个字，${form ? `现在有${length}个` : '超出的部分没有输入'}`;
  const isLong = value.length > maxLength;
  const problem = isLong ? sayOf(value) : undefined;
  useEffect(() => {
    if (!form || !problem) return;
    form.set(id, problem);
    return () => void form.delete(id);
  }, [form, id, problem]);

  /**
   * Letters on their way to becoming a word of Chinese don't count yet. Browsers don't tell when they have become one. iPhones
   * don't tell of them at all: there a text counts when its field is left.
   */
  const countsLate = Platform.OS === 'ios' && !props.inputMode && !props.keyboardType;
  const isComposing = useRef(false);
  const [isInside, setIsInside] = useState(false);
  const take = (text: string) => {
    const fits = text.length <= maxLength || isComposing.current;
    if (!fits && !(form && isLong)) $ShowToast({ type: 'warning', text: sayOf(text) });
    onChangeText?.(fits || form ? text : text.slice(0, maxLength));
  };
  const finish = () => {
    const wasComposing = isComposing.current;
    isComposing.current = false;
    if (wasComposing && isLong && !form) take(value);
  };
  // A sheet may close with the field in it.
  const leave = useEffectEvent(finish);
  useEffect(() => () => leave(), []);
  return (
    <Input
      {...props}
      value={value}
      onChange={(event) => {
        const { isComposing: composes } = event.nativeEvent as { isComposing?: boolean };
        isComposing.current = countsLate || composes === true;
        onChange?.(event);
      }}
      onChangeText={take}
      onFocus={(event) => {
        setIsInside(countsLate);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setIsInside(false);
        finish();
        onBlur?.(event);
      }}
      // Another colour would end the word that is being composed.
      style={[style, isLong && !isInside && tones.red]}
    />
  );
}

function Input({ style, ref, autoFocus, ...props }: InputProps) {
  // Android gives the keyboard only to a window that is in front already. A dialog's isn't yet when it is drawn.
  const [isLate] = useState(autoFocus && Platform.OS === 'android');
  const field = useRef<InputHandle>(null);
  useEffect(() => {
    if (!isLate) return undefined;
    const timer = setTimeout(() => field.current?.focus(), 200);
    return () => clearTimeout(timer);
  }, [isLate]);
  const { fontSize = kinds.value.fontSize } = StyleSheet.flatten(style) ?? {};
  return (
    <NativeInput
      ref={isLate ? field : ref}
      autoFocus={autoFocus && !isLate}
      allowFontScaling={false}
      placeholderTextColor={ink.hint}
      selectionColor={AppColor.MianColor}
      underlineColorAndroid="transparent"
      // An iPhone would put right the brands and names that are searched for.
      {...(Platform.OS !== 'android' &&
        props.returnKeyType === 'search' && { autoCorrect: false, autoCapitalize: 'none' })}
      // Browsers know it by this name only (react-native-web 0.21.4).
      blurOnSubmit={props.submitBehavior === 'submit' ? false : undefined}
      {...props}
      style={[kinds.value, styles.input, style, fontSize < leastFieldSize && styles.leastSize]}
    />
  );
}

/** Figures are equally wide everywhere, so that amounts and dates stand under each other. */
const base = { fontFamily, fontVariant: ['tabular-nums' as const] };

const kinds = StyleSheet.create({
  /** Greets, or opens the app. */
  headline: { ...base, fontSize: fontSizeMap['2xl'], fontWeight: '700', color: ink.plain },
  pageTitle: { ...base, fontSize: fontSizeMap.lg, fontWeight: '600', color: ink.plain },
  blockTitle: { ...base, fontSize: fontSizeMap.md, fontWeight: '600', color: ink.plain },
  /** Leads a row or a card. */
  title: { ...base, fontSize: fontSizeMap.md, color: ink.plain },
  value: { ...base, fontSize: fontSizeMap.sm, color: ink.plain },
  label: { ...base, fontSize: fontSizeMap.sm, color: ink.quiet },
  note: { ...base, fontSize: fontSizeMap.xs, color: ink.quiet },
  /** A key figure of a dashboard or a total. */
  figure: { ...base, fontSize: fontSizeMap.xl, fontWeight: '600', color: ink.plain },
  /** Inside another text: looks as that one does. */
  same: {},
});

// Made once: a style that is made while drawing costs a browser far more.
const tones = StyleSheet.create(
  Object.fromEntries(Object.entries(ink).map(([tone, color]) => [tone, { color }])) as Record<
    keyof typeof ink,
    TextStyle
  >,
);

/** Of a heading, as a screen reader tells it. */
const levels: Partial<Record<keyof typeof kinds, number>> = { headline: 1, pageTitle: 1 };

const styles = StyleSheet.create({
  strong: { fontWeight: '600' },
  input: { padding: 0 },
  leastSize: { fontSize: leastFieldSize },
});
