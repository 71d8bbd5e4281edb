/*
 * Defines the criteria of the stock search with their starting values, and the drawer that edits
 * them. The drawer's keys are typed by the criteria, so a control cannot name a criterion that
 * does not exist. The six field lines in the drawer follow the defaults in SearchCriteria:
 * warehouse, brand, package, then the same three again, and a change to one side needs the same
 * change on the other. Of the three ways to match, SType1 starts switched on.
 */
import { fieldSearch, FilterDateSelect } from '@/components/list/filters/presets';
import { alone, opposites } from '@/components/list/filters/toggles';
import type { Drawer } from '@/components/list/filters/types';
import { owners, ownCompanies, platforms, searchFields } from '@/services/options';

/** In the order in which they are sent. */
export const SearchCriteria = {
  GroupID: '',
  GroupID_text: '',
  DetailField: 'WareHouse',
  DetailField_text: '仓库',
  DetailFieldValue: '',
  DetailField_2: 'Brand',
  DetailField_2_text: '品牌',
  DetailFieldValue_2: '',
  VendorID: '',
  CompanyName: '',
  DetailField_3: 'Pack',
  DetailField_3_text: '封装',
  DetailFieldValue_3: '',
  DetailField_4: 'WareHouse',
  DetailField_4_text: '仓库',
  DetailFieldValue_4: '',
  DetailField_5: 'Brand',
  DetailField_5_text: '品牌',
  DetailFieldValue_5: '',
  DetailField_6: 'Pack',
  DetailField_6_text: '封装',
  DetailFieldValue_6: '',
  StartBillDate: '',
  EndBillDate: '',
  OwnerID: '',
  OwnerID_text: '',
  SalesOwnerID: '',
  SalesOwnerID_text: '',
  SType3: false,
  SType1: true,
  SType2: false,
  zstock: false,
  zproductid: false,
  selfcompany: false,
  selfOwnerID: false,
  PingTaiID: '',
  PingTaiID_text: '',
  searchData_More: '',
  CompanyTypeValue: '',
  CompanyTypeValue_text: '',
};

/**
 * One list of options, shared by all six lines.
 */
const fields = searchFields('ChuHuoDan');
/**
 * Builds one drawer row out of two controls: a choice of the field to search in, and the text to
 * search for. The suffix says which set of criteria they edit; the first set has none, so the
 * parameter allows an empty suffix.
 */
const line = <const At extends '' | `_${2 | 3 | 4 | 5 | 6}`>(at: At, name: string) => {
  const [field, text] = fieldSearch(at, name, fields);
  // For '_2' this gives DetailField_2, and for the first line plain DetailField. The const
  // assertion keeps the literal type; as a mere string it would not fit the drawer's keys.
  const idKey = `DetailField${at}` as const;
  // Tells the text control which field it belongs to: the key of the field's name, the key of its
  // id, and the options to pick from.
  const searches = { textKey: field.key, idKey, options: fields };
  // Both presets are spread into new objects, so what fieldSearch returned is not altered.
  return [
    { ...field, idKey },
    { ...text, searches },
  ] as const;
};

/** The filter drawer of the stock. */
export const stockDrawer: Drawer<keyof typeof SearchCriteria> = {
  sqliteName: 'StockQueryState',
  blocks: [
    {
      kind: 'toggles',
      chips: [
        ...opposites(['左匹配', 'SType3'], ['模糊', 'SType1'], ['精确', 'SType2']),
        ...opposites(['显示0库存', 'zstock'], ['显示0编码', 'zproductid']),
        alone('仅本公司', 'selfcompany'),
        alone('仅自己采购', 'selfOwnerID'),
      ],
    },
    {
      kind: 'fields',
      rows: [
        line('', '仓库'),
        line('_2', '品牌'),
        line('_3', '封装'),
        line('_4', '仓库'),
        line('_5', '品牌'),
        line('_6', '封装'),
      ],
    },
    FilterDateSelect,
    {
      kind: 'fields',
      rows: [
        [
          {
            kind: 'choice',
            key: 'OwnerID_text',
            idKey: 'OwnerID',
            title: '采购员',
            placeholder: '请选择采购员',
            options: owners,
          },
          {
            kind: 'choice',
            key: 'SalesOwnerID_text',
            idKey: 'SalesOwnerID',
            title: '业务员',
            placeholder: '请选择业务员',
            options: owners,
          },
        ],
        [
          {
            kind: 'choice',
            key: 'CompanyTypeValue_text',
            idKey: 'CompanyTypeValue',
            title: '分公司',
            placeholder: '选择公司',
            options: ownCompanies,
          },
          {
            kind: 'choice',
            key: 'PingTaiID_text',
            idKey: 'PingTaiID',
            title: '平台',
            placeholder: '请选择平台',
            options: platforms,
          },
        ],
      ],
    },
  ],
};
