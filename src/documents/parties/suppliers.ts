import { SupSaveGug } from '@/components/feedback/requests';
import { defineLayout, field } from '@/components/layout/layout';
import { partySources, supplierBusinesses, supplierTypes } from '@/services/options';
import { alone, criteria, FilterDateSelect, FilterOwner, goodsColumns, row, supplier } from '../engine';
import { supplierBoards } from './boards';
import { defineParty } from './party';

export default defineParty({
  word: '供应商',
  BillPage: 'SupList',
  folder: 'sup',
  list: {
    drawerName: 'SupListBottomDrawer',
    create: 'SupListBillForm',
    page: 'SupListBillCh',
    fields: [
      { name: '采购:', key: 'OwnerID' },
      { name: '制单:', key: 'UserName' },
      { name: '供应商ID:', key: 'BillID' },
    ],
  },
  criteria: {
    ...criteria.off('onlyShenHe', 'onlyShenHeyes', 'onlyRuKu', 'isBlack'),
    CusVenType: '',
    CompanyName: '',
    VendorID: '',
    CusVenSource: '',
    MainDeal: '',
    ...criteria.billDates,
    OwnerType_text: '拥有人',
    OwnerTypeValue_text: '',
    OwnerTypeValue: '',
    CompanyType_text: '按公司',
    CompanyTypeValue_text: '',
    CompanyTypeValue: '',
  },
  drawer: {
    sqliteName: 'SupListState',
    blocks: [
      {
        kind: 'toggles',
        title: '更多筛选',
        chips: [
          alone('仅未审核', 'onlyShenHe'),
          alone('仅已审核', 'onlyShenHeyes'),
          alone('仅已成交', 'onlyRuKu'),
          alone('黑名单', 'isBlack'),
        ],
      },
      row(
        { kind: 'choice', key: 'CusVenType', placeholder: '请选择供应商类型', options: supplierTypes },
        { ...supplier, placeholder: '请选择供应商名称' },
      ),
      row(
        { kind: 'choice', key: 'CusVenSource', placeholder: '请选择来源', options: partySources },
        { kind: 'choice', key: 'MainDeal', placeholder: '请选择主营业务', options: supplierBusinesses },
      ),
      FilterDateSelect,
      FilterOwner,
    ],
  },
  layout: defineLayout({
    prefix: 'SupList',
    columns: goodsColumns,
    head: [
      field('CompanyName', '供应商名称'),
      field('Contact', '主联系人'),
      field('Tel', '电话', 'input', { keyboard: 'tel' }),
      field('Mobile', '手机', 'input', { keyboard: 'tel' }),
      field('MainDeal', '主营业务', 'select', { options: supplierBusinesses }),
      field('CreateTime', '创建日期', 'date', { fixed: false }),
      field('ShipTo_Address', '公司地址', 'address', { fixed: false }),
    ],
  }),
  entries: [
    { name: '分析', icon: 'ant/bar-chart', page: 'SupListCount' },
    { name: '单据', icon: 'ant/file', page: 'SupListBill' },
    { name: '应付款', icon: 'ant/pay-circle', page: 'SupYingFu' },
    { name: '逾期款', icon: 'ant/pay-circle', page: 'SupYuQi' },
  ],
  side: 'Sup',
  documents: [
    {
      key: 'CaiGouDD_NoRuKu',
      label: '采购未交',
      id: 53,
      page: 'CaiGouDDBillCh',
      title: '采购订单',
    },
    { key: 'CaiGouDD', label: '采购订单', id: 35, page: 'CaiGouDDBillCh' },
    // Purchase enquiries have no page of their own.
    { key: 'XunJia', label: '采购询价单', id: 34, page: 'CaiGouDDBillCh' },
    { key: 'RuKu', label: '入库单', id: 36, page: 'RuKuBillCh' },
    { key: 'VenQuote', label: '采临时询价', id: 69, page: 'VenQuoteBillCh' },
    { key: 'TuiHuo', label: '采购退货', id: 37, page: 'TuiHuoBillCh' },
    { key: 'FuKuan', label: '付款统计', id: 39, page: 'FuKuanBillCh' },
  ],
  complaints: { page: 'SupTouSu', picker: 'supname', save: SupSaveGug },
  series: [
    { field: 'Amount', title: '采购金额(近12个月)', label: '日期', value: '金额' },
    { field: 'ReceiveQty', title: '入库量(近12个月)', label: '日期', value: '入库量' },
    { field: 'Orders', title: '订单数(近12个月)', label: '日期', value: '订单数' },
    { field: 'TopPartNo', title: 'TOP型号(近12个月)', label: '型号', value: '采购金额', listed: true },
    { field: 'TopBrand', title: 'TOP品牌(近12个月)', label: '品牌', value: '采购金额', listed: true },
  ],
  boards: supplierBoards,
});
