import type { ComponentType } from 'react';
import {
  criteria,
  FilterDateSelect,
  FilterNumber,
  FilterOwner,
  FilterTypeSuper,
  row,
} from '@/documents/engine';
import { deliveryMethods } from '@/services/options';
import { ApiNext } from '@/services/endpoints';
import { address, delivery, number, place, wayToggles } from './common';
import { defineSteps } from './defineSteps';

const fields = [number, place, delivery, { name: '型号:', key: 'PartNo' }, { name: '备注:', key: 'Descr' }];

/** Goods that are fetched from suppliers. */
const collections: ComponentType = defineSteps({
  name: '拿货签收',
  drawerName: 'SignGoodsBottomDrawer',
  page: 'SignGoodsBillCh',
  docTitle: '入库通知',
  tapShowsFirst: true,
  criteria: {
    ...criteria.otherParties,
    PayMoneyDate: '',
    PayMoneyDate_text: '应付',
    MainField: 'DeliveryAddress',
    MainField_text: '配送方式',
    MainFieldValue: '',
    ...criteria.receiptDate,
    ...criteria.department,
    ...criteria.allDates,
    ...criteria.partNumber,
    ...criteria.party,
    ...criteria.notice,
    nonahuo: true,
    ...criteria.off('nahuo', 'noruku', 'ruku'),
    ...criteria.matchModes,
    DateType: 'PEDate',
    DateType_text: '分配日期',
    Address: '',
  },
  drawer: {
    sqliteName: 'SignGoodsState',
    blocks: [
      wayToggles,
      FilterTypeSuper,
      row(
        {
          kind: 'choice',
          key: 'MainFieldValue',
          title: '配送方式',
          placeholder: '请选择配送方式',
          options: deliveryMethods,
        },
        address,
      ),
      FilterDateSelect,
      FilterNumber,
      FilterOwner,
    ],
  },
  steps: [
    {
      title: '待拿货',
      path: 'houqin/houqincg.ashx?action=List',
      fields,
      onward: {
        label: '开始拿货',
        path: ApiNext.CgScanCodeProce,
        Proce: '拿货中',
        done: '已开始拿货',
        step: '拿货',
      },
    },
    {
      title: '拿货中',
      path: ApiNext.CgHouQinList_Detail,
      fields,
      dated: true,
      onward: {
        label: '签收',
        path: ApiNext.CgScanCodeProce,
        Proce: '已完成',
        done: '已签收',
        step: '签收',
      },
    },
    { title: '已完成', path: 'houqin/houqincg.ashx?action=List_Detail_3', fields, timed: true },
  ],
});

export default collections;
