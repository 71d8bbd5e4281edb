/*
 * Shows a balance sheet drawn from the sample figures, as an overview and a table of details
 * inside Statement. The totals are worked out once, when the module loads, and the capital is
 * derived from them so that both sides balance. Overview and Total read these shared values
 * directly, so the page component has nothing to pass but the table's rows.
 */
import { StyleSheet, View } from 'react-native';
import { ListMenu } from '@/components/ui/Card';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, finger, fontSizeMap, ink, px2dp, radius, space } from '@/components/ui/theme';
import { formatAmount } from '@/services/format';
import { assets, debts, expenses } from './sampleFigures';
import { Statement } from './Statement';
import { StatementTable } from './StatementTable';

/**
 * Gives 0 for an empty record. A negative amount, such as that of 其他负债, lowers the sum.
 */
const sum = (amounts: Record<string, number>) =>
  Object.values(amounts).reduce((total, amount) => total + amount, 0);

/**
 * The assets come to 10,471,926.71 and the debts to 4,168,344.31, which leaves 6,303,582.40 as
 * capital.
 */
const total = sum(assets);
/** What belongs to the owners is all that is owed to nobody else. */
const liabilities = { ...debts, 应收资本: total - sum(debts) };
/**
 * These three make up the first row of the details, 9,964,805.31. That row has one amount, so its
 * second column shows a dash.
 */
const { 货币资金, 应收账款, 存货 } = assets;

export default function BalanceSheet() {
  return (
    <Statement
      overview={<Overview />}
      details={
        <StatementTable
          headings={['期末数', '年初数']}
          items={[
            {
              label: '流动资产合计',
              amounts: [货币资金 + 应收账款 + 存货],
              members: ['其中：消费税', '营业税'],
            },
            { label: '销售费用', amounts: expenses.selling, arrow: true },
            { label: '管理费用', amounts: expenses.administration, arrow: true },
            { label: '财务费用', amounts: expenses.financing, arrow: true },
          ]}
        />
      }
    />
  );
}

/**
 * Both totals can show the same number because the liabilities were completed to equal the assets.
 * A row's title is its key and also decides its colour by being found in assets or not, so no
 * title may stand on both sides.
 */
const Overview = () => (
  <>
    <View style={styles.totals}>
      <Total title="资产" color={AppColor.MianColor} />
      <Icon name="ion/chevron-back" size={16} color={ink.red} />
      <Total title="负债+所有者权益" color={ink.orange} />
    </View>
    <ListMenu>
      {[...Object.entries(assets), ...Object.entries(liabilities)].map(([title, amount]) => (
        <View key={title} style={styles.row}>
          <Text kind="title">{title}</Text>
          <Text kind="title" style={{ color: title in assets ? AppColor.MianColor : ink.orange }}>
            {formatAmount(amount)}
          </Text>
        </View>
      ))}
    </ListMenu>
  </>
);

/** The colour is that of its items. */
const Total = ({ title, color }: { title: string; color: string }) => (
  <View style={styles.total}>
    <View style={styles.title}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text kind="label">{title}</Text>
    </View>
    <Text kind="figure" style={styles.figure}>
      {formatAmount(total)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  totals: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    height: 80,
    marginTop: edge.card,
    marginHorizontal: edge.card,
    borderRadius: radius.lg,
    backgroundColor: AppColor.ColorW,
  },
  total: { alignItems: 'center' },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  figure: { fontSize: Math.min(fontSizeMap.xl, px2dp(fontSizeMap.xl)) },
  dot: { width: 6, height: 6, borderRadius: 3 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: finger,
  },
});
