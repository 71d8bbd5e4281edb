/*
 * Draws a table of labelled rows with two columns of amounts. Rows without members are plain
 * lines; those with members become a Group, which folds them out below itself. Line lays out
 * headings, rows and members alike, so the columns stay in line, and textsOf turns amounts into
 * the cells' texts. Each Group keeps its own open state, so several can be open at once.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, Platform, Pressable, StyleSheet, View } from 'react-native';
import { Divider } from '@/components/ui/Divider';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, finger, fontSizeMap, ink, px2dp, space } from '@/components/ui/theme';
import { formatAmount } from '@/services/format';

interface Item {
  label: string;
  /** Under the two headings; what has no amount shows a dash. */
  amounts?: readonly (number | undefined)[];
  /** Stands for what lies behind the item, though there is nothing to open yet. */
  arrow?: true;
  /** Fold out below it. */
  members?: readonly string[];
}

interface StatementTableProps {
  headings: readonly [string, string];
  items: readonly Item[];
}

const arrowSize = 14;

/**
 * Labels are the keys, so they must differ within a table. An empty members array still makes a
 * Group, with nothing to fold out.
 */
export const StatementTable = ({ headings, items }: StatementTableProps) => (
  <View style={styles.table}>
    <Line label={<Text kind="label">项目</Text>} cells={headings} />
    {items.map((item) =>
      item.members ? (
        <Group key={item.label} {...item} members={item.members} />
      ) : (
        <Line key={item.label} label={<Label {...item} />} cells={textsOf(item)} plain />
      ),
    )}
  </View>
);

/**
 * Gives two texts whatever the length of amounts: [5] yields 5 formatted and a dash, and a third
 * amount would be ignored. Zero is an amount, not a gap, and is formatted.
 */
const textsOf = ({ amounts = [] }: Item) =>
  [0, 1].map((place) => (amounts[place] === undefined ? '——' : formatAmount(amounts[place])));

const Label = ({ label, arrow }: Item) => (
  <>
    {arrow && <Icon name="ion/chevron-forward" size={arrowSize} color={ink.hint} />}
    <Text>{label}</Text>
  </>
);

/**
 * Headings and members leave plain out and stay quiet throughout; in a plain row it is the dashes
 * alone that stay quiet.
 */
const Line = ({ label, cells, plain }: { label: ReactNode; cells: readonly string[]; plain?: boolean }) => (
  <>
    <View style={styles.line}>
      <View style={styles.label}>{label}</View>
      {cells.map((text, place) => (
        <Text key={place} tone={plain && text !== '——' ? 'plain' : 'quiet'} style={styles.amount}>
          {text}
        </Text>
      ))}
    </View>
    <Divider />
  </>
);

/**
 * The web has no native driver for animations, so there they run in JavaScript. The curve is that
 * of CSS ease.
 */
const motion = { useNativeDriver: Platform.OS !== 'web', easing: Easing.bezier(0.25, 0.1, 0.25, 1) };

function Group({ members, ...item }: Item & { members: readonly string[] }) {
  const [open, setOpen] = useState(false);
  /** Members keep their room until they have faded. */
  const [roomy, setRoomy] = useState(false);
  // Kept in state so that one value lasts as long as the Group; a new one per render would break
  // off the animation.
  const [turn] = useState(() => new Animated.Value(0));
  // Opening shows the members at once through open, and roomy follows after 300 ms. On folding,
  // roomy holds them in place until the fade ends and the callback clears it. A press midway stops
  // the running animation, which reports finished as false and leaves roomy alone, and the next
  // one starts from the value reached.
  useEffect(() => {
    const animation = Animated.timing(turn, { ...motion, toValue: open ? 1 : 0, duration: 300 });
    animation.start(({ finished }) => finished && setRoomy(open));
    return () => animation.stop();
  }, [turn, open]);
  // The same value turns the arrow and fades the members: at 0.5 the arrow stands at 45 degrees
  // and the members are half opaque.
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '90deg'] });
  return (
    <>
      <Pressable accessibilityRole="button" aria-expanded={open} onPress={() => setOpen(!open)}>
        <Line
          plain
          label={
            <>
              <Animated.View style={{ transform: [{ rotate }] }}>
                <Icon name="ion/chevron-forward" size={arrowSize} color={ink.hint} />
              </Animated.View>
              <Text>{item.label}</Text>
            </>
          }
          cells={textsOf(item)}
        />
      </Pressable>
      {(open || roomy) && (
        <Animated.View style={{ opacity: turn }}>
          {members.map((label) => (
            <Line
              key={label}
              label={
                <Text kind="label" style={styles.member}>
                  {label}
                </Text>
              }
              cells={textsOf({ label })}
            />
          ))}
        </Animated.View>
      )}
    </>
  );
}

/**
 * Two amounts of 30% leave 40% of the line to the label.
 */
const styles = StyleSheet.create({
  table: { marginTop: edge.card, paddingHorizontal: edge.inside, backgroundColor: AppColor.ColorW },
  line: { flexDirection: 'row', alignItems: 'center', minHeight: finger },
  label: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.xs },
  /** Under the name of its group. */
  member: { marginLeft: arrowSize + space.xs },
  /** Smaller on a narrow phone, where an amount of millions has to stay on its line. */
  amount: {
    width: '30%',
    fontSize: Math.min(fontSizeMap.sm, px2dp(fontSizeMap.sm)),
    textAlign: 'right',
  },
});
