import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../ui/Icon';
import { Text, TextInput } from '../ui/Text';
import { AppColor, edge, radius, space } from '../ui/theme';

interface HeadingProps {
  title: string;
  optional?: boolean;
  /** Stands at the right. */
  children?: ReactNode;
}

/** Names a part of a page on which users write, or read what was written. */
export const Heading = ({ title, optional = false, children }: HeadingProps) => (
  <View style={styles.heading}>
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

interface WrittenProps {
  text: string;
  prompt?: string;
  /** Without it the text can only be read. */
  onChange?: (text: string) => void;
}

const longest = 200;

/** The text itself. */
export const Written = ({ text, prompt, onChange }: WrittenProps) => (
  <View style={styles.box}>
    <TextInput
      multiline
      value={text}
      editable={!!onChange}
      maxLength={onChange && longest}
      placeholder={prompt}
      onChangeText={onChange}
      style={styles.input}
    />
    {onChange && <Text kind="note" style={styles.count}>{`${text.length}/${longest}`}</Text>}
  </View>
);

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    marginTop: space.xl,
    marginBottom: 10,
  },
  optional: { fontWeight: 'normal' },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: space.md,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColor.LightGrey,
  },
  pressed: { opacity: 0.6 },
  choiceText: { flex: 1 },
  box: { height: 180, padding: space.md, borderRadius: radius.lg, backgroundColor: AppColor.MainGrey },
  input: { flex: 1, lineHeight: 22, textAlignVertical: 'top' },
  count: { marginTop: space.xs, textAlign: 'right' },
});

export const pageStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.ColorW },
  fields: { padding: edge.inside },
});
