import { Pressable, StyleSheet, View } from 'react-native';
import { Text, type TextProps } from '@/components/ui/Text';
import { AppColor, px2dp, radius, space } from '@/components/ui/theme';
import { formatAmount, textOf, thousands } from '@/services/format';
import { openStackPage, type PageKey } from '@/services/navigation';
import { useUser } from '@/services/state';

type Figure = number | string | null | undefined;

/** How a figure has changed: up is red, down is green. It keeps its line until that is known. */
export function FormatPre({ value, ...props }: { value?: unknown } & TextProps) {
  // A share comes with its sign.
  const text = textOf(value);
  const change = parseFloat(text.replace(/,/g, ''));
  return (
    <Text kind="note" tone={!change ? 'quiet' : change > 0 ? 'red' : 'green'} numberOfLines={1} {...props}>
      {text && Number.isNaN(change) ? '--' : thousands(value).replace(/\.\d$/, '$&0') || '\u00a0'}
    </Text>
  );
}

/** An amount on one line. A long one is written smaller, and never cut. */
function Amount({ value, ...props }: { value: Figure } & TextProps) {
  const text = formatAmount(value);
  const fontSize = (text.length > 13 ? 11 : text.length > 11 ? 12 : 14) * Math.min(1, px2dp(1));
  return (
    <Text strong numberOfLines={1} {...props} style={[styles.amount, { fontSize }]}>
      {text}
    </Text>
  );
}

export interface FigureTile {
  title: string;
  The: Figure;
  /** Of the period before. */
  last: Figure;
  diff: Figure;
}

/** A figure over that of the period before, and the difference. Three stand in a row. */
export const HeaderChild = ({ item: { title, The, last, diff } }: { item: FigureTile }) => (
  <View style={styles.tile}>
    <Text kind="note" numberOfLines={1}>
      {title}
    </Text>
    <Amount value={The} />
    <Amount value={last} tone="quiet" />
    <FormatPre value={diff} />
  </View>
);

export interface DaPanTileItem {
  /** As "今日出货". */
  title: string;
  money: Figure;
  oldMoney: Figure;
  /** The page that tells more about the figure. */
  href: PageKey;
}

interface DaPanChildProps {
  item: DaPanTileItem;
  action: 'Day' | 'Week' | 'Month';
  /** There when the figure couldn't be read. */
  retry?: () => unknown;
}

/** A figure of today, this week or this month. Three stand in a row. */
export function DaPanChild({ item: { title, money, oldMoney, href }, action, retry }: DaPanChildProps) {
  const { role } = useUser();
  return (
    <Pressable
      role="button"
      disabled={role !== 'admin' && !retry}
      onPress={() => (retry ? void retry() : openStackPage({ name: href, params: { action } }))}
      style={({ pressed }) => [styles.live, pressed && styles.pressed]}
    >
      <View style={styles.line}>
        {retry ? (
          <Text kind="note">点击重试</Text>
        ) : (
          <>
            {!title.includes('新客户') && <Text kind="note">￥</Text>}
            <Amount value={money} />
          </>
        )}
      </View>
      <Text numberOfLines={1} style={styles.pill}>
        {title}
      </Text>
      <View style={styles.line}>
        <Text tone="quiet" style={styles.small}>
          较上{title[1]}{' '}
        </Text>
        {oldMoney !== undefined && <FormatPre value={rounded(oldMoney)} style={styles.small} />}
        <Text tone="quiet" style={styles.small}>
          {' '}
          &gt;
        </Text>
      </View>
    </Pressable>
  );
}

/** Cents have no room beside a change by tens of millions, and say nothing about it. */
const rounded = (change: Figure) => (Math.abs(Number(change)) >= 1e7 ? Math.round(Number(change)) : change);

const styles = StyleSheet.create({
  small: { flexShrink: 0, fontSize: 10 * Math.min(1, px2dp(1)) },
  amount: { lineHeight: 22 },
  tile: { width: '30%', alignItems: 'center', marginTop: space.sm },
  live: {
    width: '31%',
    height: 80,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    marginVertical: 7,
  },
  line: { flexDirection: 'row', alignItems: 'baseline', maxWidth: '100%' },
  pill: {
    width: '100%',
    paddingVertical: 2,
    borderRadius: radius.pill,
    textAlign: 'center',
    backgroundColor: AppColor.MainGrey,
  },
  pressed: { opacity: 0.6 },
});
