import { areas, owners, ownCompanies, supplierTypes, taxNames } from '@/services/options';
import { criteria, departmentCell, partNumber, row, supplier } from '../engine';

/** What all processing documents send after their dates. */
export const processingCriteria = (CompanyType: '' | 'CompanyID') => ({
  ...criteria.invoiceType,
  gongxiang: false,
  CompanyType,
  CompanyType_text: '按公司',
  CompanyTypeValue: '',
  CompanyTypeValue_text: '',
  OwnerType: 'OwnerID',
  OwnerType_text: '拥有人',
  OwnerTypeValue: '',
  OwnerTypeValue_text: '',
  ...criteria.department,
});

export const dates = <const Start extends string, const End extends string>(
  title: string,
  [start, from]: [key: Start, placeholder: string],
  [end, to]: [key: End, placeholder: string],
) =>
  ({
    kind: 'fields',
    title,
    rows: [
      [
        { kind: 'date', key: start, placeholder: from },
        { kind: 'date', key: end, placeholder: to },
      ],
    ],
  }) as const;

/** Without dates of the user's own, these lists ask for the last 30 days. */
export const lately = '日期范围（不选则为近30天）';

/** The blocks above and below those of a single type. */
export const documentFilter = (number: string, days = '日期范围') =>
  [
    row({ ...partNumber, title: '型号' }, { ...supplier, title: '加工单位', placeholder: '请选择加工单位' }),
    row({ kind: 'text', key: 'PENO', title: number, placeholder: `请输入${number}` }),
    dates(days, ['StartBillDate', '开始日期'], ['EndBillDate', '结束日期']),
    row(
      {
        kind: 'choice',
        key: 'CusVenArea',
        title: '供应商区域',
        placeholder: '请选择供应商区域',
        options: areas,
      },
      {
        kind: 'choice',
        key: 'CusVenType',
        title: '供应商类型',
        placeholder: '请选择供应商类型',
        options: supplierTypes,
      },
    ),
  ] as const;

export const houseFilter = [
  row({
    kind: 'choice',
    key: 'MainFieldValue',
    title: '发票类型',
    placeholder: '请选择发票类型',
    options: taxNames,
  }),
  row(
    {
      kind: 'choice',
      key: 'CompanyTypeValue_text',
      idKey: 'CompanyTypeValue',
      title: '按公司',
      placeholder: '请选择公司',
      options: ownCompanies,
    },
    {
      kind: 'choices',
      key: 'OwnerTypeValue_text',
      idKey: 'OwnerTypeValue',
      title: '拥有人',
      placeholder: '请选择拥有人',
      options: owners,
    },
  ),
  row({ ...departmentCell, title: '所属部门', placeholder: '请选择所属部门' }),
] as const;
