/*
 * The building blocks of the pages on which feedback is written or read. They keep no state:
 * values come in as props and changes go out through callbacks, so the page must hand the new
 * value back for it to be shown. Where a choice is still empty, its prompt stands in its place, in
 * a paler tone.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../ui/Icon';
import { Text, TextInput } from '../ui/Text';
import { AppColor, edge, radius, space } from '../ui/theme';

/**
 * `optional` adds its note inside the title's own text, so both wrap together, while `children`
 * are pushed to the far end of the row.
 */
interface HeadingProps {
  title: string;
  optional?: boolean;
  /** Begins the page. */
  first?: boolean;
  /** Stands at the right. */
  children?: ReactNode;
}

/** Names a part of a page on which users write, or read what was written. */
export const Heading = ({ title, optional = false, first = false, children }: HeadingProps) => (
  <View style={[styles.heading, first && styles.first]}>
    <Text kind="blockTitle" role="heading">
      {title}
      {optional && (
        <Text kind="note" style={styles.optional}>
          （选填）
        </Text>
      )}
    </Text>
    {children}
  </View>
);

/** A row that shows a choice and opens what there is to choose from. */
export const Choice = ({ text, prompt, onPress }: { text?: string; prompt: string; onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
  >
    <Text kind="title" tone={text ? 'plain' : 'hint'} style={styles.choiceText}>
      {text || prompt}
    </Text>
    <Icon name="ion/chevron-forward" size={16} color={AppColor.ColorGrey} />
  </Pressable>
);

interface TextBoxProps {
  text: string;
  prompt: string;
  /**
   * Gets the whole text after each edit, not just what was typed.
   */
  onChange: (text: string) => void;
}

/**
 * Limits the input and is shown in the counter, so twelve characters read "12/200".
 */
const longest = 200;

/** Takes the text itself. */
export const TextBox = ({ text, prompt, onChange }: TextBoxProps) => (
  <View style={styles.box}>
    <TextInput
      aria-label="内容"
      multiline
      value={text}
      maxLength={longest}
      placeholder={prompt}
      onChangeText={onChange}
      style={styles.input}
    />
    <Text kind="note" style={styles.count}>{`${text.length}/${longest}`}</Text>
  </View>
);

/** The text as it was written. */
export const Written = ({ text }: { text: string }) => (
  <View style={styles.written}>
    <Text selectable style={styles.text}>
      {text}
    </Text>
  </View>
);

/**
 * Shared by the box for writing and the one for reading, which differ only in their least height.
 */
const box = { padding: space.md, borderRadius: radius.lg, backgroundColor: AppColor.MainGrey } as const;

/**
 * `input` fills its box, which keeps the counter at the bottom. Without `textAlignVertical`
 * Android would centre the text of a tall input.
 */
const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    marginTop: space.xl,
    marginBottom: 10,
  },
  first: { marginTop: 0 },
  optional: { fontWeight: 'normal' },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: space.md,
    paddingVertical: space.md,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColor.LightGrey,
  },
  pressed: { opacity: 0.6 },
  choiceText: { flex: 1 },
  box: { ...box, minHeight: 180 },
  written: { ...box, minHeight: 100 },
  text: { lineHeight: 22 },
  input: { flex: 1, lineHeight: 22, textAlignVertical: 'top' },
  count: { marginTop: space.xs, textAlign: 'right' },
});

/**
 * For the page itself: `page` goes around everything, `fields` on the content that scrolls.
 */
export const pageStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.ColorW },
  fields: { padding: edge.inside },
});
