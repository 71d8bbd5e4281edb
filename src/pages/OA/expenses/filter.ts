import { FilterDateSelect, row } from '@/components/list/filters/presets';
import { alone, apart } from '@/components/list/filters/toggles';
import type { Drawer } from '@/components/list/filters/types';
import { areas, owners, supplierTypes } from '@/services/options';

export const criteria = {
  Stars_text: '',
  CusVenType: '',
  BillDateType_text: '',
  StartBillDate: '',
  EndBillDate: '',
  OwnerType_text: '',
  OwnerTypeValue_text: '',
  OwnerTypeValue: '',
  CusVenArea: '',
  onlyRuKu: false,
  onlyShenHe: false,
  onlyShenHeyes: false,
  isBlack: false,
};

const choices =
  (...entries: [value: string, label: string][]) =>
  async () =>
    entries.map(([value, label]) => ({ value, label }));

const ownerKinds = choices(['OwnerID', '拥有人'], ['ServiceUserID', '制单人'], ['GenDanID', '跟单人']);
const stars = choices(
  ['1', '一星供应商'],
  ['2', '二星供应商'],
  ['3', '三星供应商'],
  ['4', '四星供应商'],
  ['5', '五星供应商'],
  ['0', '样品供应商'],
);
const periods = choices(
  ['all', '所有日期'],
  ['today', '今天'],
  ['yestoday', '昨天'],
  ['3days', '近3天'],
  ['7days', '近7天'],
  ['30days', '近30天'],
  ['180days', '近180天'],
  ['365days', '近365天'],
  ['thisweek', '本周'],
  ['lastweek', '上周'],
  ['thismonth', '本月'],
  ['lastmonth', '上月'],
  ['firsthalfoftheyear', '上半年'],
  ['secondhalfoftheyear', '下半年'],
  ['thisyear', '本年'],
  ['lastyear', '去年'],
);

export const drawer: Drawer<keyof typeof criteria> = {
  blocks: [
    row(
      { kind: 'choice', key: 'OwnerType_text', placeholder: '请选择', options: ownerKinds },
      {
        kind: 'choices',
        key: 'OwnerTypeValue_text',
        idKey: 'OwnerTypeValue',
        placeholder: '请选择',
        options: owners,
      },
    ),
    FilterDateSelect,
    row(
      {
        kind: 'choice',
        key: 'Stars_text',
        title: '供应商星级',
        placeholder: '选择供应商星级',
        options: stars,
      },
      {
        kind: 'choice',
        key: 'CusVenType',
        title: '供应商类型',
        placeholder: '选择供应商类型',
        options: supplierTypes,
      },
    ),
    row(
      {
        kind: 'choice',
        key: 'CusVenArea',
        title: '供应商区域',
        placeholder: '选择供应商区域',
        options: areas,
      },
      {
        kind: 'choice',
        key: 'BillDateType_text',
        title: '建档时间',
        placeholder: '选择建档时间',
        options: periods,
      },
    ),
    {
      kind: 'toggles',
      title: '更多筛选',
      chips: [
        alone('仅已成交', 'onlyRuKu'),
        apart('仅未审核', 'onlyShenHe'),
        apart('仅已审核', 'onlyShenHeyes'),
        alone('黑名单', 'isBlack'),
      ],
    },
  ],
};
