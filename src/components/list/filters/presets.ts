import { departments, owners, ownCompanies, searchFields } from '@/services/options';
import type { Block, Cell } from './types';

/** The blocks that most drawers are made of. */

const partNumber: Cell = { kind: 'text', key: 'DetailFieldValue', placeholder: '请输入型号' };

const supplier: Cell = {
  kind: 'party',
  type: 'supname',
  key: 'CompanyName',
  idKey: 'VendorID',
  placeholder: '请选择供应商',
};
const customer: Cell = { ...supplier, type: 'companyname', placeholder: '请选择客户名称' };

export const FilterTypeSuper: Block = { kind: 'fields', rows: [[partNumber, supplier]] };
export const FilterTypeCustomer: Block = { kind: 'fields', rows: [[partNumber, customer]] };

/** Two more fields of a line to search in. Only the label of the chosen field is kept: the server goes by it. */
export function FilterBrand(billPage = 'ChuHuoDan'): Block {
  const options = searchFields(billPage);
  const row = (number: 2 | 3, placeholder: string): Cell[] => [
    { kind: 'choice', key: `DetailField_${number}_text`, placeholder, options },
    { kind: 'text', key: `DetailFieldValue_${number}`, placeholder: '请输入' },
  ];
  return { kind: 'fields', rows: [row(2, '品牌'), row(3, '封装')] };
}

export const FilterDateSelect: Block = {
  kind: 'fields',
  title: '日期选择',
  rows: [
    [
      { kind: 'date', key: 'StartBillDate', placeholder: '请输入开始日期' },
      { kind: 'date', key: 'EndBillDate', placeholder: '请输入结束日期' },
    ],
  ],
};

const billNumber: Cell = { kind: 'text', key: 'PENO', title: '单号搜索', placeholder: '请输入单号搜索' };

export const FilterNumber: Block = { kind: 'fields', rows: [[billNumber]] };

export const FilterPENO: Block = {
  kind: 'fields',
  rows: [[billNumber, { kind: 'text', key: 'Descr', title: '单据备注', placeholder: '请输入单据备注' }]],
};

export const FilterAmount: Block = {
  kind: 'fields',
  title: '金额范围',
  rows: [
    [
      { kind: 'text', key: 'StartAmount', placeholder: '请输入起始金额' },
      { kind: 'text', key: 'EndAmount', placeholder: '请输入结束金额' },
    ],
  ],
};

export const FilterOwner: Block = {
  kind: 'fields',
  rows: [
    [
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
    ],
  ],
};

export const FilterDepartment: Block = {
  kind: 'fields',
  rows: [
    [
      {
        kind: 'choice',
        key: 'GroupID',
        textKey: 'GroupID_text',
        title: '部门',
        placeholder: '请选择部门',
        options: departments,
      },
      null,
    ],
  ],
};
