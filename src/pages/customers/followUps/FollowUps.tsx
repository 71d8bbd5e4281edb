import { useCallback } from 'react';
import { View } from 'react-native';
import { BillListNewRoot } from '@/components/list/cards/BillListNewRoot';
import type { CardLayout, Row } from '@/components/list/cards/card';
import type { Criteria } from '@/components/list/criteria';
import { FilteredList } from '@/components/list/FilteredList';
import { customer, FilterDateSelect, row } from '@/components/list/filters/presets';
import { alone } from '@/components/list/filters/toggles';
import type { Drawer } from '@/components/list/filters/types';
import { TabList, type CardProps } from '@/components/list/TabList';
import { usePages } from '@/components/list/usePages';
import { AddButton } from '@/components/ui/AddButton';
import { textOf } from '@/services/format';
import { openPage } from '@/services/navigation';
import { owners } from '@/services/options';
import { GetCus_GenJin, handler } from './requests';

const criteria = {
  VendorID: '',
  CompanyName: '',
  StartBillDate: '',
  EndBillDate: '',
  CompanyType: 'CompanyID',
  CompanyType_text: '按公司',
  Self: false,
  SelfCus: false,
  showGongXiang: false,
  OwnerType: 'OwnerID',
  OwnerType_text: '拥有人',
  OwnerTypeValue_text: '',
  OwnerTypeValue: '',
};

const drawer: Drawer<keyof typeof criteria> = {
  sqliteName: 'CustomerVisitState',
  blocks: [
    {
      kind: 'toggles',
      title: '更多筛选',
      perRow: 3,
      chips: [
        alone('显示公海客户', 'showGongXiang'),
        alone('仅自己客户', 'SelfCus'),
        alone('仅自己跟进', 'Self'),
      ],
    },
    row(customer, {
      kind: 'choices',
      key: 'OwnerTypeValue_text',
      idKey: 'OwnerTypeValue',
      placeholder: '请选择拥有人',
      options: owners,
    }),
    FilterDateSelect,
  ],
};

/** How staff have seen after their customers. */
export default function FollowUps() {
  return (
    <FilteredList {...{ criteria, drawer }} name="客户跟进" drawerName="CustomerVisitBottomDrawer">
      {(params) => <List params={params} />}
    </FilteredList>
  );
}

const layout: CardLayout = {
  top: ['PENO'],
  titleElse: 'CompanyName',
  fields: [
    { name: '制单人:', key: 'UserName' },
    { name: '跟进时间:', key: 'Date_Begin' },
    { name: '下次跟进时间:', key: 'Date_Next' },
  ],
};

const open = ({ BillID, UserName }: Row) =>
  openPage('CustomerVisitPlanView', { BillID: textOf(BillID), UserName: textOf(UserName) });

const FollowUpCard = (props: CardProps<Row>) => (
  <BillListNewRoot {...props} onPress={() => open(props.row)} />
);

function List({ params }: { params: Criteria }) {
  const request = useCallback((pageindex: number) => GetCus_GenJin(params, pageindex), [params]);
  const pages = usePages(request, { changes: [handler] });
  return (
    <View style={{ flex: 1 }}>
      <TabList pages={pages} card={FollowUpCard} layout={layout} underTotals />
      <AddButton label="新增客户跟进" onPress={() => openPage('CustomerVisitPlan')} />
    </View>
  );
}
