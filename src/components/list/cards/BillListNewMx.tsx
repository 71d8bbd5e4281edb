import { Pressable, StyleSheet, View } from 'react-native';
import { textOf } from '@/services/format';
import { Text } from '../../ui/Text';
import { AppColor, space } from '../../ui/theme';
import { BillListItemCustomField, type FieldEntry } from './BillListItem';
import { cardStyles, rightOf, signOf, type RightContent, type Row } from './card';

interface BillListNewMxProps {
  /** The document's first line, with the total of its lines. */
  DataDan: Row;
  DataMx: readonly Row[];
  /** Keys of title, document number and amount. */
  topField: readonly string[];
  /** What is shown of each line. */
  field: readonly FieldEntry[];
  onPress?: () => void;
  RightContent?: RightContent;
}

/** The card of one document's lines. */
export function BillListNewMx({
  DataDan,
  DataMx,
  topField,
  field,
  onPress,
  RightContent,
}: BillListNewMxProps) {
  const [titleKey, numberKey, amountKey] = topField;
  const number = textOf(DataDan[numberKey]);
  const sign = signOf({ CurrencyID: DataDan.CurrencyID || 'RMB' });
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [cardStyles.card, pressed && cardStyles.pressed]}
    >
      <View style={cardStyles.head}>
        <Text style={cardStyles.title}>{textOf(DataDan[titleKey])}</Text>
        {rightOf(
          RightContent,
          DataDan,
          <Text numberOfLines={1} style={cardStyles.amount}>
            {sign + textOf(DataDan[amountKey])}
          </Text>,
        )}
      </View>
      {DataMx.map((line, index) => (
        <BillListItemCustomField
          key={index}
          field={field}
          data={line}
          customFieldItemTextStyle={styles.value}
        />
      ))}
      {number !== '' && <Text style={[cardStyles.line, styles.number]}>{`单号：${number}`}</Text>}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  value: { color: '#6B7280' },
  number: {
    paddingTop: space.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColor.borderColor,
  },
});
