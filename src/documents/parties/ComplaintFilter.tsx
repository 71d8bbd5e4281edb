/*
 * Describes the complaint filter as data and keeps it in storage. `defaults` holds the start value
 * of each criterion, `drawer` lays out the controls that edit them, and `startFilter` makes the
 * live criteria and stores them on change. After mounting, the component reads what was stored
 * last time and takes over the toggles alone; texts and dates begin afresh.
 */
import { useEffect, useState } from 'react';
import { createFilterParams, type Criteria } from '@/components/list/criteria';
import { FilterDrawer } from '@/components/list/filters/FilterDrawer';
import type { Drawer } from '@/components/list/filters/types';
import { togglesIn } from '@/components/list/savedToggles';
import { owners } from '@/services/options';
import { readItem, setItem_Ls } from '@/services/storage';
import { alone, criteria, FilterDateSelect, opposites, row } from '../engine';

/**
 * A function, so that `Date.now()` is read when a filter is made and not once when the module
 * loads.
 */
const defaults = () => ({
  PartNo: '',
  CustomerName: '',
  PENO: '',
  OwnerType_text: '',
  StartBillDate: Date.now(),
  EndBillDate: Date.now(),
  DetailField_text: '',
  DetailFieldValue: '',
  ...criteria.off(
    'onlyself',
    'onlyselfSendUser',
    'nochuhuodan_isstop',
    'isstop',
    'gongxiang',
    'isshenhe',
    'isnoshenhe',
    'isbeihuo',
    'isnobeihuo',
    'nochuhuodan',
    'chuhuodan',
  ),
});

/**
 * Makes five pairs of value and label: `numbered('S', '库存备注')` runs from ['S1', '库存备注1'] to ['S5',
 * '库存备注5'].
 */
const numbered = (key: string, name: string) =>
  [1, 2, 3, 4, 5].map((number) => [`${key}${number}`, `${name}${number}`]);

/** What is known of the goods that a complaint is about. */
const goodsFields = [
  ['PartNo', '型号'],
  ['CompanyName', '客户名'],
  ['Type', '品名'],
  ['Brand', '品牌'],
  ['Pack', '封装'],
  ['DC', '批号'],
  ['SiYin', '丝印'],
  ['WareHouse', '仓库'],
  ['KuWei', '库位'],
  ['ProductID', '产品编码'],
  ['ReplacePartNo', '代用型号'],
  ['PartNoReplacePartNo', '型号/代用型号'],
  ['MaterialNO', '客户料号'],
  ['CusPartNo', '客户型号'],
  ['CusPONO', '客户订单号'],
  ...numbered('PartMemo', '型号备注'),
  ...numbered('S', '库存备注'),
].map(([value, label]) => ({ value, label }));

const [notShipped, shipped] = opposites(['仅未出货', 'nochuhuodan'], ['仅已出货', 'chuhuodan']);
/**
 * Taken apart by name because the two chips don't stand together below: `notApproved` follows
 * 停止出货, while `approved` comes last.
 */
const [approved, notApproved] = opposites(['审核', 'isshenhe'], ['待审核', 'isnoshenhe']);

/**
 * The type parameter ties the drawer to the keys of `defaults`, so a new criterion needs its start
 * value there as well.
 */
const drawer: Drawer<keyof ReturnType<typeof defaults>> = {
  blocks: [
    row(
      { kind: 'text', key: 'PartNo', placeholder: '请输入型号' },
      { kind: 'party', type: 'companyname', key: 'CustomerName', placeholder: '请选择客户名称' },
    ),
    {
      kind: 'fields',
      rows: [
        [{ kind: 'choices', key: 'OwnerType_text', placeholder: '请选择拥有人', options: owners }, null],
        [
          { kind: 'choice', key: 'DetailField_text', placeholder: '选择', options: async () => goodsFields },
          { kind: 'text', key: 'DetailFieldValue', placeholder: '请输入' },
        ],
      ],
    },
    FilterDateSelect,
    row(
      { kind: 'text', key: 'PENO', title: '单据单号', placeholder: '请输入单号...' },
      { kind: 'text', key: 'PENO', title: '单据单号', placeholder: '或客户订单号' },
    ),
    {
      kind: 'toggles',
      perRow: 3,
      chips: [
        alone('仅自己', 'onlyself'),
        alone('仅自己发货', 'onlyselfSendUser'),
        notShipped,
        shipped,
        ...opposites(['已备货', 'isbeihuo'], ['未备货', 'isnobeihuo']),
        alone('停止出货', 'isstop'),
        notApproved,
        alone('未出货(含停止)', 'nochuhuodan_isstop'),
        alone('显示共享订单', 'gongxiang'),
        approved,
      ],
    },
  ],
};

/** Complaints about customers and suppliers share their filter, which outlives the app. */
const storedAs = 'ChuHuoFilter';

/**
 * Subscribing here, before the stored filter is read, means that no change goes by unsaved. A
 * failed write is swallowed: the filter keeps working on screen, and only the stored copy falls
 * behind.
 */
function startFilter() {
  const filters = createFilterParams(defaults);
  const { live } = filters;
  live.subscribe(() => void setItem_Ls(storedAs, live.value).catch(() => undefined));
  return filters;
}

/** The filter of the complaints. Their lists keep it closed until the server takes criteria for them. */
export function ComplaintFilter() {
  // The function itself is passed, not its result, so React calls it for the initial state only.
  // Calling it in place would make another filter and another subscription on each render.
  const [filters] = useState(startFilter);
  useEffect(() => {
    const { live } = filters;
    // Kept for comparison by identity: once another object has taken its place, the saved toggles
    // are dropped as a whole, not merged one by one. The spread then adds the toggles to these
    // start values.
    const start = live.value;
    void readItem<Criteria>(storedAs).then((saved) => {
      // What the user has entered by then stands.
      if (saved && live.value === start) live.set({ ...start, ...togglesIn(saved) });
    });
  }, [filters]);
  return <FilterDrawer drawer={drawer as Drawer} filters={filters} onApply={() => undefined} />;
}
