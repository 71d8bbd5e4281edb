import { atOnce, folded, supplier } from '../engine';

/** What declarations and receipts have in common: the broker is searched, the forwarder stands as the company. */
export const broker = { ...supplier, placeholder: '请选择报关公司' } as const;

export const customsCard = {
  top: ['CompanyName', 'PEDate'],
  fields: [
    { name: 'USD汇率:', key: 'ExchangeRate' },
    { name: '制单人:', key: 'UserName' },
    { name: '单号:', key: 'PENO' },
  ],
};

export const customsHead = (rate: string) => [
  ...atOnce('CompanyName2', ['PENO', '报关单号'], ['PEDate', '报关日期'], 'UserId_text', 'PingTaiID_text', [
    'CompanyName',
    '货代公司',
    'select',
  ]),
  ...folded(
    'KuaiDiBillNO',
    ['ExchangeRate', 'USD汇率'],
    'TaiTouID_text',
    'KuaiDiCompanyID',
    'DeliveryAddress',
    ['Perkilogram', '每公斤费用', 'input'],
    'Descr',
    'Tax_text',
    ['Rate', rate, 'input'],
    ['RuCang', '入仓号', 'input'],
  ),
];
