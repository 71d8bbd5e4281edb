import { StyleSheet, View, ScrollView } from 'react-native';
import { splineOf } from '@/components/list/cards/BillListItemChart';
import { Card } from '@/components/ui/Card';
import { Tag } from '@/components/ui/Tag';
import { Text } from '@/components/ui/Text';
import { AppColor, px2dp, space } from '@/components/ui/theme';
import { Path, Svg } from '@/platform/svg';

/** Examples: nothing supplies a share price or cash flows yet. */
const quote = {
  name: '示例股份',
  code: '600000',
  prices: [11.2, 11.4, 11.1, 11.6, 11.9, 11.7, 12.1, 12.4, 12.2, 12.6, 12.5, 12.9, 13.1, 13.4],
  change: '+2.29%',
};
const years = ['2022', '2023', '2024', '2025', '2026'];
const cashFlow = [
  ['😈', '1.2亿', '1.4亿', '1.3亿', '1.7亿', '1.9亿'],
  ['😊', '+820万', '-160万', '+430万', '+1200万', '+960万'],
];

/** A share price and the cash flows of five years. */
export default function ProfitCount() {
  return (
    <ScrollView>
      <Card style={styles.quote}>
        <View>
          <Text kind="title" strong>
            {quote.name}
          </Text>
          <View style={styles.code}>
            <Tag text="SH" tone="red" />
            <Text kind="note">{quote.code}</Text>
          </View>
        </View>
        <Sparkline values={quote.prices} />
        <Figure value={quote.prices.at(-1)!.toFixed(2)} label="当前价格" />
        <Figure value={quote.change} label="涨跌幅" />
      </Card>
      <Card style={styles.flows}>
        <Tag text="现金流量表" tone="orange" />
        <View style={styles.row}>
          {['', ...years].map((year) => (
            <Text key={year} kind="note" strong style={styles.cell}>
              {year}
            </Text>
          ))}
        </View>
        {cashFlow.map((row, place) => (
          <View key={row[0]} style={styles.row}>
            {row.map((value) => (
              <Text key={value} kind="note" tone={toneOf(value, place)} style={styles.cell}>
                {value}
              </Text>
            ))}
          </View>
        ))}
      </Card>
    </ScrollView>
  );
}

/** Only the second row tells gains from losses. */
const toneOf = (value: string, row: number) =>
  row === 0 ? 'plain' : value.startsWith('+') ? 'red' : value.startsWith('-') ? 'green' : 'plain';

const Figure = ({ value, label }: { value: string; label: string }) => (
  <View style={styles.figure}>
    <Text strong tone="red">
      {value}
    </Text>
    <Text kind="note">{label}</Text>
  </View>
);

const [width, height] = [px2dp(100), 50];

/** A line from zero up, over a pale fill. */
function Sparkline({ values }: { values: number[] }) {
  const highest = Math.max(...values);
  const line = splineOf(
    values.map((value, place) => [
      (place / (values.length - 1)) * width,
      height - (value / highest) * (height - 2),
    ]),
  );
  return (
    <Svg width={width} height={height} aria-hidden>
      <Path d={`${line}V${height}H0Z`} fill={AppColor.LightRed} />
      <Path d={line} stroke={AppColor.colorRed} strokeWidth={1.5} fill="none" />
    </Svg>
  );
}

const styles = StyleSheet.create({
  quote: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  code: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  figure: { alignItems: 'center' },
  flows: { alignItems: 'flex-start' },
  row: { alignSelf: 'stretch', flexDirection: 'row', marginTop: space.md },
  cell: { flex: 1, textAlign: 'center' },
});
