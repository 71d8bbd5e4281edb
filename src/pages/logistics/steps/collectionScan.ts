import type { ComponentType } from 'react';
import { FilterDateSelect, FilterNumber, FilterOwner, FilterTypeSuper } from '@/documents/engine';
import { ApiNext } from '@/services/endpoints';
import { delivery, number, place, wayCriteria, wayToggles } from './common';
import { defineSteps } from './defineSteps';

const fields = [number, place, delivery];

/** Receipt notices whose goods are scanned when they are fetched. */
const collectionScan: ComponentType = defineSteps({
  name: '拿货扫码',
  drawerName: 'ScanCodeTakeBottomDrawer',
  page: 'ScanCodeTakeBillCh',
  docTitle: '入库通知',
  criteria: wayCriteria,
  drawer: {
    sqliteName: 'ScanCodeTakeState',
    blocks: [wayToggles, FilterTypeSuper, FilterDateSelect, FilterNumber, FilterOwner],
  },
  steps: [
    {
      title: '待扫码',
      path: 'houqin/rukutz.ashx?action=List',
      fields,
      onward: {
        label: '开始扫码',
        stays: true,
        path: ApiNext.CgScanCodeProce,
        Proce: '拿货中',
        done: '已开始拿货',
        step: '拿货',
      },
    },
    { title: '已扫码', path: 'houqin/rukutz.ashx?action=List_Detail', fields },
  ],
});

export default collectionScan;
