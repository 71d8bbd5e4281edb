import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { textOf } from '@/services/format';
import type { LineGroup } from '@/services/rows';
import { Text } from '../../ui/Text';
import { AppColor, space } from '../../ui/theme';
import { BillListItemCustomField } from './BillListItemCustomField';
import { amountOf, titleOf, type CardLayout } from './card';
import { CardAmount, CardHead, RowCard } from './parts';

interface BillListNewMxProps {
  group: LineGroup;
  /** Its fields are shown of each line. */
  layout: CardLayout;
  onPress?: () => void;
  /** In place of the amount; null leaves it out. */
  right?: ReactNode;
}

/** The card of one document's lines. */
export function BillListNewMx({ group: { dataDan, dataMx }, layout, onPress, right }: BillListNewMxProps) {
  const { top = [], fields = [] } = layout;
  const head = { ...dataDan, CurrencyID: dataDan.CurrencyID || 'RMB' };
  const number = textOf(dataDan[top[1]]);
  return (
    <RowCard onPress={onPress}>
      <CardHead title={titleOf(head, layout)}>
        {right === undefined ? <CardAmount>{amountOf(head, layout)}</CardAmount> : right}
      </CardHead>
      {dataMx.map((line, index) => (
        <BillListItemCustomField key={index} fields={fields} row={line} />
      ))}
      {number !== '' && <Text kind="label" style={styles.number}>{`单号：${number}`}</Text>}
    </RowCard>
  );
}

const styles = StyleSheet.create({
  number: {
    paddingTop: space.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColor.borderColor,
  },
});
