import type { ReactNode } from 'react';
import { CardAmount, CardHead, CardLines, CardPart, RowCard } from './parts';
import { amountOf, dateOf, linesOf, partOf, titleOf, type CardLayout, type Row } from './card';

interface BillListNewRootProps {
  row: Row;
  layout: CardLayout;
  onPress?: () => void;
  /** In place of the amount; null leaves it out. */
  right?: ReactNode;
  /** `right` can be pressed by itself. */
  holdsButtons?: boolean;
  /** At the foot, beside the fields: a button, for instance. */
  children?: ReactNode;
}

/** The card of one document. */
export function BillListNewRoot({
  row,
  layout,
  onPress,
  right,
  children,
  holdsButtons = !!children,
}: BillListNewRootProps) {
  const { fields = [] } = layout;
  const date = dateOf(row, layout);
  return (
    <RowCard onPress={onPress} holdsButtons={holdsButtons}>
      <CardHead title={titleOf(row, layout)}>
        {right === undefined ? <CardAmount>{amountOf(row, layout)}</CardAmount> : right}
      </CardHead>
      <CardPart PartNo={partOf(row, layout)} />
      <CardLines lines={[...(date ? [`日期：${date}`] : []), ...linesOf(row, fields)]}>{children}</CardLines>
    </RowCard>
  );
}
