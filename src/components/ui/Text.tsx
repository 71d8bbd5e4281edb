import { StyleSheet, Text as NativeText, TextInput as NativeInput } from 'react-native';
import type { Ref } from 'react';
import type { TextInputProps, TextProps as NativeTextProps, TextStyle } from 'react-native';
import { AppColor, fontFamily, fontSizeMap, ink } from './theme';

/** What a ref to an input holds. */
export type InputHandle = NativeInput;

export interface TextProps extends NativeTextProps {
  /** What the text is on its page. */
  kind?: keyof typeof kinds;
  /** What its colour means. */
  tone?: keyof typeof ink;
  strong?: boolean;
}

/** The system's font size setting scales neither texts nor inputs. */
export function Text({ kind = 'value', tone, strong, style, ...props }: TextProps) {
  return (
    <NativeText
      allowFontScaling={false}
      aria-level={props.role === 'heading' ? (levels[kind] ?? 2) : undefined}
      {...props}
      style={[kinds[kind], strong && styles.strong, tone && tones[tone], style]}
    />
  );
}

export function TextInput({ style, ref, ...props }: TextInputProps & { ref?: Ref<InputHandle> }) {
  return (
    <NativeInput
      ref={ref}
      allowFontScaling={false}
      placeholderTextColor={ink.hint}
      selectionColor={AppColor.MianColor}
      underlineColorAndroid="transparent"
      {...props}
      style={[kinds.value, styles.input, style]}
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

const styles = StyleSheet.create({ strong: { fontWeight: '600' }, input: { padding: 0 } });
