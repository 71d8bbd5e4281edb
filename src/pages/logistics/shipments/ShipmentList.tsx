import { BillListTemplateBtn } from '@/components/list/cards/BillListTemplateBtn';
import type { Row } from '@/components/list/cards/card';
import { FilteredList } from '@/components/list/FilteredList';
import type { Drawer } from '@/components/list/filters/types';
import type { CardProps } from '@/components/list/TabList';
import {
  criteria as common,
  FilterBrand,
  FilterDateSelect,
  FilterDepartment,
  FilterOwner,
  FilterPENO,
  FilterTypeCustomer,
} from '@/documents/engine';
import shipments, { settled } from '@/documents/sales/shipments';
import { textOf } from '@/services/format';
import { openPage } from '@/services/navigation';
import { ShipmentRows } from './ShipmentRows';

const criteria = {
  ...common.matchedLeft,
  ...common.order,
  ...common.off('shoukuan', 'noshoukuan', 'noyushoukuan', 'yushoukuan'),
  ...common.off('noxsfapiao', 'xsfapiao', 'noxstuihuo', 'isxstuihuo'),
  ...common.more,
};

const drawer: Drawer<keyof typeof criteria> = {
  sqliteName: 'HQChuHuoDanState',
  blocks: [
    {
      kind: 'toggles',
      chips: settled,
    },
    FilterTypeCustomer,
    FilterBrand('ChuHuoDan'),
    FilterDateSelect,
    FilterPENO,
    FilterOwner,
    FilterDepartment,
  ],
};

const layout = {
  top: ['CompanyName', 'PEDate'],
  fields: [
    { name: '单号:', key: 'PENO' },
    { name: '业务员:', key: 'OwnerID' },
  ],
};

const ShipmentCard = (card: CardProps<Row>) => (
  <BillListTemplateBtn
    {...card}
    onPress={() => openPage('HouQinChuHuoDanBillCh', { BillID: textOf(card.row.BillID), title: '出货单' })}
  />
);

/** All shipments, as the warehouse looks them up. */
export default function ShipmentList() {
  return (
    <FilteredList name="出货单" drawerName="CusListBottomDrawer" criteria={criteria} drawer={drawer}>
      {(params) => (
        <ShipmentRows request={shipments.requests.list} params={params} card={ShipmentCard} layout={layout} />
      )}
    </FilteredList>
  );
}
