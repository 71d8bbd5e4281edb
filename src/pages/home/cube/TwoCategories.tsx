/*
 * Compares two kinds of business by amount, profit and number of customers, as three rings and a
 * table. The request merges the server's rows into one record, from which one row for each kind is
 * picked by joining a field prefix to a measure. The rings and the table both read those two rows,
 * so they can't disagree. Order matters throughout: place 0 is the first kind and blue, place 1
 * the second and red, in the prefixes, captions and colours alike.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { chartColors } from '@/components/chart/config';
import { askForRows, type FigureRow } from '@/components/figures/figureRows';
import { MiniTable, type MiniColumn } from '@/components/figures/MiniTable';
import { Card } from '@/components/ui/Card';
import { EmptyState } from '@/components/ui/EmptyState';
import { Text } from '@/components/ui/Text';
import { BlockTitle } from '@/components/ui/Titles';
import { radius, space } from '@/components/ui/theme';
import { useRequest } from '@/components/useRequest';
import { Circle, Svg } from '@/platform/svg';
import { ApiNext } from '@/services/endpoints';
import { numberOf, formatAmount } from '@/services/format';
import { useUser } from '@/services/state';

interface Comparison {
  title: string;
  action: string;
  /** Of both kinds: the first one is blue, the second red. */
  captions: [string, string];
  /** Begin the names of their figures. */
  fields: [string, string];
}

const colors = [chartColors.blue, '#FE5D4D'] as const;

/**
 * `field` is the end of the server's name and `key` the name in the table: 'YangPin' and
 * 'RMBAmount' together read 'YangPinRMBAmount', which is stored under 金额.
 */
const measures = [
  { title: '总金额', key: '金额', field: 'RMBAmount' },
  { title: '总利润', key: '利润', field: 'RMBTotalProfit' },
  { title: '客户数', key: '客户数', field: 'Cus' },
];

export const samplesAndOrders: Comparison = {
  title: '订单分析',
  action: 'DingDan',
  captions: ['样品订单', '批量订单'],
  fields: ['YangPin', 'PiLiang'],
};
export const oldAndNew: Comparison = {
  title: '客户分析',
  action: 'NewOrOld',
  captions: ['老客户', '新客户'],
  fields: ['Old', 'New'],
};

/** Buyers read their own orders. */
const ofBuyers = { title: '采购分析', captions: ['小订单', '大订单'] };

/**
 * The first column has no heading and draws the colour that each row carries, which links the
 * table to the captions.
 */
const columns: MiniColumn[] = [
  { name: '', key: 'color', width: 30, cell: ({ row }) => <Dot color={String(row.color)} /> },
  ...measures.map(({ key }) => ({ name: key, key })),
];

/** Two kinds of business beside each other: their shares in the whole, and their figures. */
export function TwoCategories(comparison: Comparison) {
  const { action, fields } = comparison;
  const request = useCallback(async () => {
    const rows = await askForRows(ApiNext.MoFangHome + action);
    // Throwing makes this a failed request, so the block offers a retry and does not show one kind
    // against nothing.
    if (rows.length < 2) throw new Error('One kind is missing.');
    // Later rows overwrite equal keys of earlier ones. The figures survive the merge because their
    // names begin with different prefixes.
    return Object.assign({}, ...rows) as FigureRow;
  }, [action]);
  const { content, retry } = useRequest(request);
  // For buyers only the title and the captions change; the path and the prefixes still come from
  // `comparison`.
  const { title, captions } = useUser().role === 'pur' ? ofBuyers : comparison;
  const rows = fields.map((field, place) => ({
    color: colors[place],
    ...Object.fromEntries(measures.map((measure) => [measure.key, content?.[field + measure.field]])),
  })) as FigureRow[];
  // Stands below the hooks, including useUser, because React needs the same hooks in the same
  // order on each render.
  if (retry)
    return (
      <Card>
        <BlockTitle title={title} />
        <View style={styles.place}>
          <EmptyState onPress={retry} />
        </View>
      </Card>
    );
  return (
    <Card style={styles.card}>
      <BlockTitle title={title} />
      <View style={styles.rings}>
        {measures.map((measure) => {
          // With 300 and 100 the ring shows 400 and the arc covers 100 / 400 = 0.25. With 300 and
          // -100 the sum is 200, but the extent stays 400 and the share 0.25; dividing by the sum
          // would give -0.5. If both are 0, the share is set to 0 and nothing is divided by zero.
          const [first, second] = rows.map((row) => numberOf(row[measure.key]));
          const whole = first + second;
          // A loss takes its room, too.
          const extent = Math.abs(first) + Math.abs(second);
          // Customers are counted, so their sum is shown as it is and not formatted as an amount.
          const isCount = measure.field === 'Cus';
          return (
            <Ring
              key={measure.key}
              title={measure.title}
              share={extent ? Math.abs(second) / extent : 0}
              value={content ? (isCount ? String(whole) : formatAmount(whole)) : '--'}
            />
          );
        })}
      </View>
      <View style={styles.captions}>
        {captions.map((caption, place) => (
          <View key={caption} style={styles.caption}>
            <Dot color={colors[place]} />
            <Text kind="note">{caption}</Text>
          </View>
        ))}
      </View>
      <MiniTable columns={columns} rows={rows} />
    </Card>
  );
}

const Dot = ({ color }: { color: string }) => <View style={[styles.dot, { backgroundColor: color }]} />;

const size = 96;
const thickness = 8;
/**
 * The length of the ring along the middle of its stroke, about 276.5. The blue circle is drawn
 * whole and the red one over it with a dash of share * round: 0.25 gives about 69. The gap is a
 * full turn long, so no second dash appears. SVG circles start at the right, and the turn by -90
 * degrees moves the start to the top.
 */
const round = Math.PI * (size - thickness);

/** The second category's share is the arc. */
const Ring = ({ title, value, share }: { title: string; value: string; share: number }) => (
  <View style={styles.ring}>
    <Svg
      aria-hidden
      viewBox={`0 0 ${size} ${size}`}
      width="100%"
      height="100%"
      style={StyleSheet.absoluteFill}
    >
      {colors.map((color, place) => (
        <Circle
          key={color}
          cx={size / 2}
          cy={size / 2}
          r={(size - thickness) / 2}
          fill="none"
          stroke={color}
          strokeWidth={thickness}
          strokeDasharray={place ? [share * round, round] : undefined}
          transform={`rotate(-90 ${size / 2} ${size / 2})`}
        />
      ))}
    </Svg>
    <Text kind="note">{title}</Text>
    <Text strong style={{ fontSize: value.length > 8 ? 10 : 14 }}>
      {value}
    </Text>
  </View>
);

/**
 * `maxWidth` equals the side of the drawing's viewBox, so a ring may shrink on a narrow screen but
 * does not grow past 96.
 */
const styles = StyleSheet.create({
  place: { height: 200 },
  card: { gap: space.sm },
  rings: { flexDirection: 'row', justifyContent: 'space-between' },
  ring: { width: '31%', maxWidth: size, aspectRatio: 1, alignItems: 'center', justifyContent: 'center' },
  captions: { flexDirection: 'row', justifyContent: 'center', gap: space.lg },
  caption: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  dot: { width: 8, height: 8, borderRadius: radius.pill },
});
