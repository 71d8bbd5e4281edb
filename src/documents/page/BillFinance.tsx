import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import { money, textOf } from '@/services/format';
import type { BillRecord } from '@/services/rows';

const rows = [
  ['币种', 'CurrencyID'],
  ['发票类型', 'Tax_text'],
  ['额度RMB', 'CusCreditBalance'],
  ['付款方式', 'NotYueJiePayment'],
  ['对账日', 'DuiZhangDate'],
  ['付款月数', 'PayMonthCnt'],
  ['付款日', 'PayDate'],
] as const;

const write: Partial<Record<string, (value: string) => string>> = {
  CusCreditBalance: (value) => value && money(value, 'RMB'),
  // Who doesn't pay by the month has the terms named here.
  NotYueJiePayment: (value) => (value ? `非月结(${value})` : '月结'),
};

/** The payment terms of a customer or supplier. */
export function BillFinance({ finance }: { finance: BillRecord }) {
  return (
    <View style={styles.page}>
      {rows.map(([label, key], index) => {
        const text = write[key]?.(textOf(finance[key])) ?? textOf(finance[key]);
        return (
          <View key={key} style={[styles.row, index > 0 && styles.next]}>
            <Text kind="label">{label}</Text>
            <Text tone={text ? 'plain' : 'hint'} style={styles.value}>
              {text || '-'}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: edge.text, backgroundColor: AppColor.ColorW },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: space.lg,
    paddingVertical: space.md,
  },
  next: { borderTopWidth: 1, borderTopColor: AppColor.MainGrey },
  value: { flexShrink: 1 },
});
