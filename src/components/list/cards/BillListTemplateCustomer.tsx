import { BillListItemChart } from './BillListItemChart';
import { BillListTemplateBtn } from './BillListTemplateBtn';
import type { CardLayout, Row } from './card';

interface CompactPartyCardProps {
  /** `datasets` is its curve. */
  row: Row;
  layout?: CardLayout;
  onPress?: () => void;
}

const usual: CardLayout = {
  top: ['CompanyName', 'CreateTime', 'RMBAmount'],
  fields: ['CompanyName', 'OwnerID'],
};

/** A dense card of a customer or a supplier, with the curve of a year's amounts. */
export const BillListTemplateCustomer = ({ row, layout, ...card }: CompactPartyCardProps) => (
  <BillListTemplateBtn
    {...card}
    row={row}
    layout={{ ...usual, ...layout }}
    end={<BillListItemChart datasets={(row.datasets as number[] | undefined) ?? []} />}
  />
);
