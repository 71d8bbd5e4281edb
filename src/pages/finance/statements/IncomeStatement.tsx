/*
 * Shows an income statement from the sample figures, as an overview of the month and a table that
 * sets the month beside the year. What the overview derives is computed once, when the module
 * loads, from the first number of each pair; the table gets the pairs whole. Statement decides
 * which of the two is seen.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/ui/Icon';
import { ListMenu } from '@/components/ui/Card';
import { Text } from '@/components/ui/Text';
import { AppColor, finger, ink, space } from '@/components/ui/theme';
import { formatAmount } from '@/services/format';
import { income } from './sampleFigures';
import { Statement } from './Statement';
import { StatementTable } from './StatementTable';

/**
 * Each is a pair, the month at 0 and the year at 1, in the order of the table's headings.
 */
const { revenue, cost, selling, administration, financing } = income;
/**
 * Financing is negative here and so lowers the expenses: 68,215.40 + 53,180.26 - 1,328.50 =
 * 120,067.16.
 */
const expenses = selling[0] + administration[0] + financing[0];

/**
 * The profit is 1,045,297.32 - 812,406.75 - 120,067.16 = 112,823.41. Titles serve as keys in the
 * list, so they have to differ.
 */
const overview = [
  { title: '收入', amount: revenue[0], color: AppColor.MianColor },
  { title: '成本', amount: cost[0], color: AppColor.colorPopular },
  { title: '费用', amount: expenses, color: AppColor.colorGreen },
  { title: '利润', amount: revenue[0] - cost[0] - expenses, color: AppColor.colorYellow },
  { title: '其他', amount: 0, color: AppColor.ColorGrey },
];

/**
 * 税金及附加 has no amounts and shows two dashes, but its members make it a row that folds out.
 */
export default function IncomeStatement() {
  return (
    <Statement
      overview={<Overview />}
      details={
        <StatementTable
          headings={['本月', '本年']}
          items={[
            { label: '一丶营业收入', amounts: revenue },
            { label: '减：营业成本', amounts: cost },
            { label: '税金及附加', members: ['其中：消费税', '营业税'] },
            { label: '销售费用', amounts: selling, arrow: true },
            { label: '管理费用', amounts: administration, arrow: true },
            { label: '财务费用', amounts: financing, arrow: true },
          ]}
        />
      }
    />
  );
}

const Overview = () => (
  <>
    <View style={styles.chart}>
      <View style={styles.ring}>
        <Text kind="title">本期收入</Text>
        <Text kind="figure">{formatAmount(revenue[0])}</Text>
      </View>
    </View>
    <ListMenu>
      {overview.map(({ title, amount, color }) => (
        <View key={title} style={styles.row}>
          <View style={[styles.marker, { borderColor: color }]} />
          <Text kind="title" style={styles.title}>
            {title}
          </Text>
          <Text kind="title">{formatAmount(amount)}</Text>
          <Icon name="ion/chevron-forward" size={14} color={ink.hint} />
        </View>
      ))}
    </ListMenu>
  </>
);

/**
 * A radius of half the side makes a circle: 95 of 190 for the ring, 6 of 12 for the markers.
 */
const styles = StyleSheet.create({
  chart: { height: 230, alignItems: 'center', justifyContent: 'center' },
  /** All of the income is one share. */
  ring: {
    width: 190,
    height: 190,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 15,
    borderRadius: 95,
    borderColor: '#FE5D4D',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm, minHeight: finger },
  marker: { width: 12, height: 12, borderWidth: 3, borderRadius: 6 },
  title: { flex: 1 },
});
