import { BillListNewRoot } from '@/components/list/cards/BillListNewRoot';
import type { Row } from '@/components/list/cards/card';
import { FilteredList } from '@/components/list/FilteredList';
import type { CardProps } from '@/components/list/TabList';
import { criteria as common, partNumber, row } from '@/documents/engine';
import shipments from '@/documents/sales/shipments';
import { openPage } from '@/services/navigation';
import { ShipmentRows } from './ShipmentRows';

const criteria = {
  ...common.otherParties,
  leftlike: 'on',
  ...common.common,
  ...common.billDates,
  ...common.ownerAndCompany(),
  ...common.off('onlyChuHuoDan', 'onlyShenHe', 'onlyShenHeyes', 'isBlack'),
  ...common.more,
  LevelCode: '',
  Country: '',
  CusVenSource: '',
};

const drawer = { blocks: [row(partNumber)] };

const layout = {
  top: ['CompanyName', 'PEDate', 'SubTotalAddTax'],
  fields: [
    { name: '代用型号:', key: 'PartNo' },
    { name: '产品编码:', key: 'ProductID' },
    { name: '品牌:', key: 'Brand' },
  ],
};

const SubstituteCard = (card: CardProps<Row>) => (
  <BillListNewRoot {...card} onPress={() => openPage('DaiYongXingHaoBillCh')} />
);

/** Parts that were sent in place of others. Only the lines of a shipment name its parts. */
export default function SubstituteList() {
  return (
    <FilteredList name="代用型号" drawerName="CusListBottomDrawer" criteria={criteria} drawer={drawer}>
      {(params) => (
        <ShipmentRows
          request={shipments.requests.lines}
          params={params}
          card={SubstituteCard}
          layout={layout}
        />
      )}
    </FilteredList>
  );
}
