import { CusSaveGug } from '@/components/feedback/requests';
import { areas, countries, customerLevels, customerTypes, partySources } from '@/services/options';
import { alone, atOnce, criteria, customer, FilterDateSelect, FilterOwner, folded, row } from '../engine';
import { customerBoards } from './boards';
import { defineParty } from './party';

const goods = ['PartNo', 'Brand', 'Pack', 'Qty', 'UPIncludeTax'];

export const customerHead = (address: 'Address' | 'ShipTo_Address') => [
  ...atOnce(
    'CompanyName',
    ['Contact', '主联系人', 'text'],
    ['LevelCode', '评级代码', 'text'],
    ['CusVenSource', '来源', 'text'],
    ['Country', '国家', 'text'],
    ['Tel', '电话', 'text'],
    ['Mobile', '手机', 'text'],
    ['MainDeal', '主营业务', 'text'],
  ),
  ...folded(['CreateTime', '创建日期', 'text'], [address, '公司地址']),
];

export default defineParty({
  word: '客户',
  BillPage: 'CusList',
  folder: 'cus',
  list: {
    drawerName: 'CusListBottomDrawer',
    create: 'CusListBillForm',
    page: 'CusListBillCh',
    fields: [
      { name: '业务:', key: 'OwnerID' },
      { name: '制单:', key: 'UserName' },
      { name: '客户ID:', key: 'BillID' },
    ],
  },
  criteria: {
    ...criteria.otherParties,
    leftlike: 'on',
    ...criteria.partyKind,
    PayMoneyDate: '',
    StartPayMoneyDate: '',
    EndPayMoneyDate: '',
    PayMoneyDate_text: '应付',
    ...criteria.invoiceType,
    ...criteria.waybill,
    ...criteria.receiptDate,
    ...criteria.department,
    ...criteria.allDates,
    ...criteria.partNumber,
    ...criteria.party,
    ...criteria.billDates,
    ...criteria.ownerAndCompany(),
    ...criteria.off('onlyChuHuoDan', 'onlyShenHe', 'onlyShenHeyes', 'isBlack'),
    ...criteria.more,
    LevelCode: '',
    Country: '',
    CusVenSource: '',
  },
  drawer: {
    sqliteName: 'CusListState',
    blocks: [
      {
        kind: 'toggles',
        title: '更多筛选',
        chips: [
          alone('仅成交客户', 'onlyChuHuoDan'),
          alone('仅未审核', 'onlyShenHe'),
          alone('仅已审核', 'onlyShenHeyes'),
          alone('黑名单', 'isBlack'),
        ],
      },
      row(
        { kind: 'choice', key: 'CusVenType', placeholder: '请选择客户类型', options: customerTypes },
        customer,
      ),
      row(
        {
          kind: 'choice',
          key: 'LevelCode',
          title: '客户等级',
          placeholder: '请选择客户等级',
          options: customerLevels,
        },
        {
          kind: 'choice',
          key: 'CusVenArea',
          title: '客户区域',
          placeholder: '请选择客户区域',
          options: areas,
        },
      ),
      FilterDateSelect,
      row(
        {
          kind: 'choice',
          key: 'CusVenSource',
          title: '来源',
          placeholder: '请选择来源',
          options: partySources,
        },
        {
          kind: 'choice',
          key: 'Country',
          title: '国家地区',
          placeholder: '请选择国家地区',
          options: countries,
        },
      ),
      FilterOwner,
    ],
  },
  layout: {
    HEADDSLVIEW: 'CusListTOMERFORMVIEW',
    HeadDSLView: customerHead('Address'),
    TableDsl: [],
    fixedColumns: true,
  },
  entries: [
    { name: '分析', icon: 'ant/bar-chart', page: 'CustomerCount' },
    { name: '单据', icon: 'ant/file', page: 'CusListBill' },
    { name: '应收款', icon: 'ant/pay-circle', page: 'CusYingShou' },
    { name: '逾期款', icon: 'ant/pay-circle', page: 'CusYuQi' },
  ],
  side: 'Cus',
  documents: [
    { key: 'XiaoShou', label: '销售订单', id: 31, page: 'XiaoShouBillCh' },
    {
      key: 'XiaoShou_NoChuHuoDan',
      label: '销售未交',
      id: 54,
      page: 'XiaoShouBillCh',
      title: '销售订单',
    },
    { key: 'ChuHuoDan', label: '出货单', id: 32, page: 'ChuHuoDanBillCh' },
    { key: 'Enquiry', label: '客临时询价', id: 19, page: 'EnquiryBillCh', lineFields: goods },
    { key: 'BaoJiaDan', label: '报价单', id: 29, page: 'BaoJiaDanBillCh' },
    { key: 'YangPin', label: '样品订单', id: 30, page: 'YangPingDanBillCh' },
    { key: 'XSTuiHuo', label: '销售退货', id: 33, page: 'XSTuiHuoBillCh' },
    { key: 'ShouKuan', label: '收款统计', id: 38, page: 'ShouKuanBillCh' },
    { key: 'XSFaPiao', label: '销售发票', id: 62, page: 'XSFaPiaoBillCh' },
  ],
  complaints: { page: 'CusTouSu', picker: 'companyname', save: CusSaveGug },
  series: [
    { field: 'Amount', title: '销售金额(近12个月)', label: '日期', value: '金额' },
    { field: 'RMBTotalProfit', title: '销售利润(近12个月)', label: '日期', value: '利润' },
    { field: 'HasSentQty', title: '出货量(近12个月)', label: '日期', value: '出货量' },
    { field: 'Orders', title: '订单数(近12个月)', label: '日期', value: '订单数' },
    { field: 'TopPartNo', title: 'TOP型号(近12个月)', label: '型号', value: '销售金额', listed: true },
    { field: 'TopBrand', title: 'TOP品牌(近12个月)', label: '品牌', value: '销售金额', listed: true },
  ],
  boards: customerBoards,
});
