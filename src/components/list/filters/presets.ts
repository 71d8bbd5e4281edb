import {
  departments,
  importances,
  owners,
  ownCompanies,
  searchFields,
  type OptionSource,
} from '@/services/options';
import type { Block, Cell } from './types';

/** A row of one or two fields that is a block of its own; null leaves its half empty. */
export const row = <const Cells extends readonly (Cell | null)[]>(...cells: Cells) =>
  ({ kind: 'fields', rows: [cells] }) as const;

/** The fields and blocks that most drawers are made of. */

export const partNumber = {
  kind: 'text',
  key: 'DetailFieldValue',
  placeholder: '请输入型号',
} as const satisfies Cell;

const party = { kind: 'party', key: 'CompanyName', idKey: 'VendorID' } as const;
export const supplier = {
  ...party,
  type: 'supname',
  placeholder: '请选择供应商',
} as const satisfies Cell;
export const customer = {
  ...party,
  type: 'companyname',
  placeholder: '请选择客户名称',
} as const satisfies Cell;

export const bank = (placeholder: string) =>
  ({
    kind: 'party',
    type: 'bankname',
    key: 'BankID_text',
    idKey: 'BankID',
    placeholder,
  }) as const satisfies Cell;

/** How much an enquiry matters. */
export const importance = {
  kind: 'choice',
  key: 'ImpValueF',
  placeholder: '请选择重要程度',
  options: importances,
} as const satisfies Cell;

export const billNumber = {
  kind: 'text',
  key: 'PENO',
  title: '单号搜索',
  placeholder: '请输入单号搜索',
} as const satisfies Cell;
export const remark = {
  kind: 'text',
  key: 'Descr',
  title: '单据备注',
  placeholder: '请输入单据备注',
} as const satisfies Cell;

export const FilterTypeSuper = row(partNumber, supplier);
export const FilterTypeCustomer = row(partNumber, customer);
export const FilterNumber = row(billNumber);
export const FilterPENO = row(billNumber, remark);

export const FilterNumberAndBank = row(billNumber, { ...bank('请选择付款银行'), title: '付款银行' });
export const FilterBankSelect = (title: string) => row({ ...bank(`请选择${title}`), title }, null);

/** Which field of the lines is searched, and the text to look for. Only the field's label is kept: the server goes by it. */
export const fieldSearch = <const At extends string>(at: At, placeholder: string, options: OptionSource) =>
  [
    { kind: 'choice', key: `DetailField${at}_text`, placeholder, options },
    { kind: 'text', key: `DetailFieldValue${at}`, placeholder: '请输入' },
  ] as const;

/** Two more fields of the lines to search in. */
export function FilterBrand(billPage = 'ChuHuoDan') {
  const options = searchFields(billPage);
  const rows = [fieldSearch('_2', '品牌', options), fieldSearch('_3', '封装', options)] as const;
  return { kind: 'fields', rows } as const satisfies Block;
}

export const FilterDateSelect = {
  kind: 'fields',
  title: '日期选择',
  rows: [
    [
      { kind: 'date', key: 'StartBillDate', placeholder: '请输入开始日期' },
      { kind: 'date', key: 'EndBillDate', placeholder: '请输入结束日期' },
    ],
  ],
} as const satisfies Block;

export const FilterAmount = {
  kind: 'fields',
  title: '金额范围',
  rows: [
    [
      { kind: 'number', key: 'StartAmount', placeholder: '请输入起始金额' },
      { kind: 'number', key: 'EndAmount', placeholder: '请输入结束金额' },
    ],
  ],
} as const satisfies Block;

export const FilterOwner = row(
  {
    kind: 'choices',
    key: 'OwnerTypeValue_text',
    idKey: 'OwnerTypeValue',
    title: '拥有人',
    placeholder: '请选择拥有人',
    options: owners,
  },
  {
    kind: 'choice',
    key: 'CompanyTypeValue_text',
    idKey: 'CompanyTypeValue',
    title: '按公司',
    placeholder: '选择公司',
    options: ownCompanies,
  },
);

export const departmentCell = {
  kind: 'choice',
  key: 'GroupID',
  textKey: 'GroupID_text',
  title: '部门',
  placeholder: '请选择部门',
  options: departments,
} as const satisfies Cell;

export const FilterDepartment = row(departmentCell, null);

/** Most drawers of documents go on with these. */
export const FilterUsual = [FilterDateSelect, FilterPENO, FilterOwner] as const;
