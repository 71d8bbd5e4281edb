import { createContext, use, type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { hold, useRead, type Held } from '@/platform/held';
import { Text } from '../../ui/Text';
import { AppColor, edge, radius, space } from '../../ui/theme';
import { HighlightText } from './HighlightText';

/** The parts that cards are made of. */

interface RowCardProps {
  onPress?: () => void;
  /** A button inside a button would be out of reach for a screen reader. */
  holdsButtons?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The card that a row of a list is drawn on, and opened by. */
export const RowCard = ({ onPress, holdsButtons = false, style, children }: RowCardProps) => (
  <Pressable
    accessibilityRole={holdsButtons ? undefined : 'button'}
    onPress={onPress}
    style={({ pressed }) => [styles.card, pressed && styles.pressed, style]}
  >
    {children}
  </Pressable>
);

/** What is typed into the search box over the lists; titles mark it. */
export const SearchTextContext = createContext<Held<string>>(hold(''));

interface CardHeadProps {
  title: string;
  /** Shows a long title in several lines. */
  whole?: boolean;
  children?: ReactNode;
}

/** The title, and at the right the amount or what stands in its place. */
export function CardHead({ title, whole = false, children }: CardHeadProps) {
  const searched = useRead(use(SearchTextContext));
  return (
    <View style={styles.head}>
      <HighlightText
        text={title}
        keyword={searched}
        fontWeight="bold"
        numberOfLines={whole ? undefined : 1}
        ellipsizeMode="tail"
      />
      {children}
    </View>
  );
}

/** The part number below a title that names somebody, marked as titles are. */
export function CardPart({ PartNo }: { PartNo: string }) {
  const searched = useRead(use(SearchTextContext));
  return PartNo !== '' && <HighlightText text={`型号: ${PartNo}`} keyword={searched} fontSize="sm" />;
}

export const CardAmount = ({ children }: { children?: string }) =>
  children ? (
    <Text numberOfLines={1} strong style={styles.amount}>
      {children}
    </Text>
  ) : null;

/** Quiet lines, and at their right what the card's foot holds. */
export const CardLines = ({ lines, children }: { lines: readonly string[]; children?: ReactNode }) =>
  lines.length > 0 || children ? (
    <View style={styles.body}>
      {/* One text for all lines: a list draws many cards at once. */}
      <Text kind="label" style={styles.lines}>
        {lines.join('\n')}
      </Text>
      {children}
    </View>
  ) : null;

const styles = StyleSheet.create({
  card: {
    gap: space.sm,
    marginHorizontal: edge.card,
    marginTop: edge.card,
    padding: edge.inside,
    borderRadius: radius.lg,
    backgroundColor: AppColor.ColorW,
  },
  pressed: { opacity: 0.7 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.sm },
  // Stays at the right where there is no title.
  amount: { flexShrink: 0, marginLeft: 'auto' },
  body: { flexDirection: 'row', alignItems: 'flex-end', gap: space.sm },
  lines: { flex: 1, minWidth: 0, lineHeight: 22 },
});
