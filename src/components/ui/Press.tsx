import { Pressable, StyleSheet, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { Deed } from './Deed';
import { Icon, type IconName } from './Icon';
import { Text } from './Text';
import { finger, ink, space } from './theme';

interface PressProps extends Omit<PressableProps, 'style'> {
  /** It changes something without a question. */
  acts?: boolean;
  /** Takes no more room than what it shows: its touch area reaches over the neighbours' empty edges. */
  inline?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface IconButtonProps extends Omit<PressProps, 'children'> {
  icon: IconName;
  /** What a screen reader says. */
  label: string;
  size?: number;
  color?: string;
}

/** An icon that is pressed. */
export function IconButton({
  icon,
  label,
  size = 22,
  color,
  acts,
  inline,
  style,
  ...props
}: IconButtonProps) {
  const margin = inline ? Math.min(0, (size - finger) / 2) : 0;
  const Button = acts ? Deed : Pressable;
  return (
    <Button
      accessibilityRole="button"
      accessibilityLabel={label}
      {...props}
      style={({ pressed }) => [styles.area, pressed && styles.pressed, { margin }, style]}
    >
      <Icon name={icon} size={size} color={props.disabled ? ink.hint : color} />
    </Button>
  );
}

interface WordButtonProps extends Omit<PressProps, 'children'> {
  title: string;
  tone?: keyof typeof ink;
  /** Stands behind the word. */
  icon?: IconName;
}

/** A word that is pressed: in a page's header, beside a title, in a row. */
export function WordButton({ title, tone = 'blue', icon, acts, inline, style, ...props }: WordButtonProps) {
  const colour = props.disabled ? 'hint' : tone;
  const Button = acts ? Deed : Pressable;
  return (
    <Button
      accessibilityRole="button"
      {...props}
      style={({ pressed }) => [
        styles.area,
        styles.word,
        inline && styles.inlineWord,
        pressed && styles.pressed,
        style,
      ]}
    >
      <Text tone={colour} numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {icon && <Icon name={icon} size={16} color={ink[colour]} />}
    </Button>
  );
}

const styles = StyleSheet.create({
  area: { minWidth: finger, minHeight: finger, alignItems: 'center', justifyContent: 'center' },
  word: { flexDirection: 'row', gap: space.xs, paddingHorizontal: space.sm },
  title: { flexShrink: 1 },
  inlineWord: { marginVertical: -space.md, marginHorizontal: -space.sm },
  pressed: { opacity: 0.5 },
});
