import { useState } from 'react';
import { createFilterParams } from '@/components/list/criteria';
import { FilterDrawer } from '@/components/list/filters/FilterDrawer';
import { FilterDateSelect, row } from '@/components/list/filters/presets';
import { alone, apart } from '@/components/list/filters/toggles';
import type { Drawer } from '@/components/list/filters/types';
import { owners } from '@/services/options';
import { setItem_Ls } from '@/services/storage';
import { CreateTimeQuery, OwnerQuery, SupplierArea, SupplierStar, SupplierType } from './options';

const defaults = {
  Stars_text: '',
  CusVenType: '',
  BillDateType_text: '',
  StartBillDate: '',
  EndBillDate: '',
  OwnerType_text: '',
  OwnerTypeValue_text: '',
  CusVenArea: '',
  PingTaiID_text: '',
  onlyRuKu: false,
  onlyShenHe: false,
  onlyShenHeyes: false,
  isBlack: false,
};

const choices = (rows: ({ id: string | number } & ({ text: string } | { Name: string }))[]) => async () =>
  rows.map((option) => ({
    value: String(option.id),
    label: 'text' in option ? option.text : option.Name,
  }));

const drawer: Drawer<keyof typeof defaults> = {
  blocks: [
    row(
      { kind: 'choice', key: 'OwnerType_text', placeholder: '请选择', options: choices(OwnerQuery) },
      { kind: 'choice', key: 'OwnerTypeValue_text', placeholder: '请选择', options: owners },
    ),
    FilterDateSelect,
    row(
      {
        kind: 'choice',
        key: 'Stars_text',
        title: '供应商星级',
        placeholder: '选择供应商星级',
        options: choices(SupplierStar),
      },
      {
        kind: 'choice',
        key: 'CusVenType',
        title: '供应商类型',
        placeholder: '选择供应商类型',
        options: choices(SupplierType),
      },
    ),
    row(
      {
        kind: 'choice',
        key: 'CusVenArea',
        title: '供应商区域',
        placeholder: '选择供应商区域',
        options: choices(SupplierArea),
      },
      {
        kind: 'choice',
        key: 'BillDateType_text',
        title: '建档时间',
        placeholder: '选择建档时间',
        options: choices(CreateTimeQuery),
      },
    ),
    {
      kind: 'toggles',
      chips: [
        alone('仅已成交', 'onlyRuKu'),
        apart('仅未审核', 'onlyShenHe'),
        apart('仅已审核', 'onlyShenHeyes'),
        alone('黑名单', 'isBlack'),
      ],
    },
  ],
};

function startFilter() {
  // A copy, so that the first reset is stored too.
  const filters = createFilterParams(defaults, { ...defaults });
  const { live } = filters;
  live.subscribe(() => void setItem_Ls('SupListFilter', live.value).catch(() => undefined));
  return filters;
}

/** The filter of the expense applications. Their list keeps it closed, and goes unfiltered. */
export function ExpenseFilter() {
  const [filters] = useState(startFilter);
  return <FilterDrawer drawer={drawer} filters={filters} onApply={() => undefined} />;
}
