import {
  atOnce,
  columns,
  criteria,
  defineDocument,
  FilterBrand,
  FilterDateSelect,
  FilterPENO,
  FilterTypeCustomer,
  folded,
  matchModes,
  opposites,
  salesLines,
} from '../engine';
import type { Criteria } from '@/components/list/criteria';
import { shipmentAddress } from '../page/requests';
import {
  departments,
  letterheads,
  owners,
  ownCompanies,
  partners,
  partnerUsers,
  platforms,
} from '@/services/options';

const companyTypes = [
  { value: 'CompanyID', label: '按公司', options: ownCompanies },
  { value: 'TaiTouID', label: '按抬头', options: letterheads },
  { value: 'PingTaiID', label: '按平台', options: platforms },
];

const companyType = ({ CompanyType }: Criteria) =>
  companyTypes.find(({ value }) => value === CompanyType) ?? companyTypes[0];

/** Whether a shipment has been paid for, invoiced and taken back. */
export const settled = [
  ...opposites(['未收款', 'noshoukuan'], ['已收款', 'shoukuan']),
  ...opposites(['已收定金', 'yushoukuan'], ['未收定金', 'noyushoukuan']),
  ...opposites(['未开票', 'noxsfapiao'], ['已开票', 'xsfapiao']),
  ...opposites(['未退货', 'noxstuihuo'], ['已退货', 'isxstuihuo']),
];

export default defineDocument({
  BillPage: 'ChuHuoDan',
  handler: 'sale/chuhuodan.ashx',
  list: {
    name: '出货单',
    drawerName: 'TabChuHuoDanBottomDrawer',
    word: '出货',
    page: 'ChuHuoDanBillCh',
    create: 'ChuHuoDanBillForm',
    takesCriteria: true,
  },
  criteria: {
    ...criteria.beginning,
    ...criteria.brandAndPackage,
    ...criteria.billDates,
    ...criteria.numberAndRemark,
    ...criteria.ownerAndCompany(),
    ...criteria.off('shoukuan', 'noshoukuan', 'noyushoukuan', 'yushoukuan'),
    ...criteria.off('noxsfapiao', 'xsfapiao', 'noxstuihuo', 'isxstuihuo'),
    ...criteria.matchModes,
    ...criteria.more,
    HeHuoRen: '',
    HeHuo: '',
  },
  drawer: {
    sqliteName: 'ChuHuoDanState',
    blocks: [
      {
        kind: 'toggles',
        chips: settled,
        boxes: matchModes,
      },
      FilterTypeCustomer,
      FilterBrand('ChuHuoDan'),
      FilterDateSelect,
      FilterPENO,
      {
        kind: 'fields',
        rows: [
          [
            {
              kind: 'choices',
              title: '拥有人',
              placeholder: '请选择拥有人',
              key: 'OwnerTypeValue_text',
              idKey: 'OwnerTypeValue',
              options: owners,
            },
            {
              kind: 'choice',
              title: '按公司/抬头/平台',
              placeholder: '请选择',
              key: 'CompanyType',
              textKey: 'CompanyType_text',
              options: async () => companyTypes,
              clears: ['CompanyTypeValue', 'CompanyTypeValue_text'],
            },
          ],
          [
            {
              kind: 'choice',
              title: '部门',
              placeholder: '请选择部门',
              key: 'GroupID',
              textKey: 'GroupID_text',
              options: departments,
            },
            {
              kind: 'choice',
              title: (form) => companyType(form).label,
              placeholder: '请选择',
              key: 'CompanyTypeValue_text',
              idKey: 'CompanyTypeValue',
              optionsFor: (form) => companyType(form).options,
            },
          ],
        ],
      },
      {
        kind: 'fields',
        folded: true,
        rows: [
          [
            {
              kind: 'choice',
              title: '合伙人',
              placeholder: '请选择合伙人',
              key: 'HeHuoRen',
              options: partnerUsers,
            },
            {
              kind: 'choice',
              title: '合伙名称',
              placeholder: '请选择合伙名称',
              key: 'HeHuo',
              options: partners,
            },
          ],
        ],
      },
    ],
  },
  layout: {
    prefix: 'TABCHUHUODANS',
    columns: columns('ProductID', 'MaterialNO', 'HeHuo', ...salesLines),
    head: [
      ...atOnce(
        'CompanyName',
        ['PENO', '出货单号'],
        ['PEDate', '出货日期'],
        'OwnerID_text',
        'Tax_text',
        'SubTotalAddTax',
      ),
      ...folded(
        'DeliveryFeeBy_text',
        'KuaiDiCompanyID',
        ['UserId_text', '制单人', 'select'],
        'CurrencyID',
        'ExchangeRate',
        'DeliveryAddress',
        ['PayMoneyDate', '应收日期'],
        'TaiTouID_text',
        'PayMethod',
        'KuaiDiBillNO',
        'ContactID',
        'VenPONO',
        'Descr',
      ),
      ...atOnce('ShipTo_Address'),
    ],
  },
  tabs: ['明细', '单据', '附件', '图片', '进度'],
  summed: true,
  shipTo: shipmentAddress,
});
