import { BillListItemChart } from './BillListItemChart';
import { amountOf, dateOf, linesOf, titleOf, type CardLayout, type Row } from './card';
import { CardAmount, CardHead, CardLines, RowCard } from './parts';

interface PartyCardProps {
  /** `datasets` is its curve. */
  row: Row;
  layout: CardLayout;
  onPress?: () => void;
}

/** The card of a customer or a supplier, with the curve of a year's amounts. */
export function BillListNewRootCus({ row, layout, onPress }: PartyCardProps) {
  const { fields = [] } = layout;
  const date = dateOf(row, layout);
  return (
    <RowCard onPress={onPress}>
      <CardHead whole title={titleOf(row, layout)}>
        <CardAmount>{amountOf(row, layout)}</CardAmount>
      </CardHead>
      <CardLines lines={[...(date ? [`日期: ${date}`] : []), ...linesOf(row, fields)]}>
        <BillListItemChart datasets={row.datasets as number[] | undefined} />
      </CardLines>
    </RowCard>
  );
}
