import { Fragment } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { formatAmount, money, thousands } from '@/services/format';
import { Text } from '../../ui/Text';
import { AppColor, space } from '../../ui/theme';
import { isEmpty, isInRMB, labelled, valueOf, type FieldEntry, type Row } from './card';

interface CustomFieldProps {
  fields: readonly FieldEntry[];
  row: Row;
  style?: StyleProp<TextStyle>;
}

const amounts = ['Amount', 'InPriceTax', 'OriginAmount', 'RMBHasPaid', 'UPIncludeTax'];

function textIn(row: Row, key: string): string {
  const value = row[key];
  if (key === 'Amount') return formatAmount(value as string | number | null);
  if (isEmpty(value)) return '';
  // Each supplier offers in his own currency.
  if (key === 'InPriceTax') return money(value, row.CurrencyID ?? 'RMB');
  return amounts.includes(key) && !isInRMB(key) ? thousands(value) : valueOf(row, key);
}

/** Values of a row side by side, with bars between them. An amount takes the free width, so that it stands at the right. */
export function BillListItemCustomField({ fields, row, style }: CustomFieldProps) {
  const last = fields.length - 1;
  return (
    <View style={styles.fields}>
      {fields.map(labelled).map(({ name, key }, index, entries) => (
        <Fragment key={index}>
          <Text
            kind="label"
            numberOfLines={1}
            style={[
              styles.value,
              index === last && styles.last,
              amounts.includes(key) && styles.amount,
              style,
            ]}
          >
            {name}
            {textIn(row, key) || <Text tone="hint"> - </Text>}
          </Text>
          {index < last && !amounts.includes(entries[index + 1].key) && <View style={styles.bar} />}
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  value: { maxWidth: '90%', lineHeight: 20 },
  last: { textAlign: 'right' },
  amount: { flexGrow: 1, maxWidth: '100%', paddingLeft: space.sm },
  bar: { width: 1, height: 10, marginHorizontal: 6, backgroundColor: AppColor.ColorGrey },
});
