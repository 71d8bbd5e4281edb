import type { ComponentType } from 'react';
import { FilterDateSelect, FilterNumber, FilterOwner, FilterTypeCustomer, row } from '@/documents/engine';
import { ApiNext } from '@/services/endpoints';
import { address, number, place, wayCriteria, wayToggles } from './common';
import { defineSteps } from './defineSteps';

/** Shipments on their way to the customer, and those that he has signed for. */
const deliveries: ComponentType = defineSteps({
  name: '送货签收',
  drawerName: 'DeliveryAndReceiptBottomDrawer',
  page: 'DeliveryAndReceiptBillCh',
  docTitle: '出货单',
  criteria: { ...wayCriteria, Address: '' },
  drawer: {
    sqliteName: 'DeliveryAndReceiptState',
    blocks: [wayToggles, FilterTypeCustomer, row(address), FilterDateSelect, FilterNumber, FilterOwner],
  },
  steps: [
    {
      title: '派送中',
      path: ApiNext.XsHouQinList,
      fields: [number, place],
      dated: true,
      onward: {
        label: '签收',
        path: ApiNext.ScanCodeProce,
        Proce: '已签收',
        done: '已签收',
        step: '签收',
      },
    },
    {
      title: '已签收',
      path: 'houqin/houqinxs.ashx?action=List_Detail',
      fields: [number, place],
      timed: true,
    },
  ],
});

export default deliveries;
