import { getParams } from '@/components/list/listRequest';
import { ask } from '@/services/ask';
import { filterMxBillIdDate } from '@/services/rows';
import {
  atOnce,
  columns,
  criteria,
  customer,
  defineDocument,
  FilterDateSelect,
  FilterOwner,
  folded,
  importance,
  matchModes,
  partNumber,
  row,
} from '../engine';

/** What customers ask prices and lead times for. */
export default defineDocument({
  BillPage: 'Enquiry',
  handler: 'sale/enquiry.ashx',
  list: {
    name: '客临时询价',
    drawerName: 'EnquiryBottomDrawer',
    word: '客临时询价',
    page: 'EnquiryBillCh',
    create: 'EnquiryForm',
    takesCriteria: true,
    only: 'lines',
    groups: (lines) => filterMxBillIdDate(lines),
    lineCard: {
      top: ['CompanyName', 'PENO', 'Amount'],
      fields: ['PartNo', 'Brand', 'Pack', 'Qty', 'UPIncludeTax'],
    },
  },
  criteria: { ...criteria.enquiry, ...criteria.matchModes },
  drawer: {
    sqliteName: 'CusEnquiryState',
    blocks: [
      { kind: 'toggles', chips: matchModes },
      row(partNumber),
      row(customer, importance),
      FilterDateSelect,
      FilterOwner,
    ],
  },
  layout: {
    prefix: 'Enquiry',
    columns: columns('PartNo', 'Brand', 'DC', ['Qty', '数量'], 'Pack', 'OfferPrice', 'LT'),
    head: [
      ...atOnce(
        'CompanyName',
        ['UserName_text', '采购人员', 'select'],
        'OwnerID_text',
        ['PENO', '询价单号'],
        ['ExpireTime', '时效(分钟)', 'input'],
      ),
      ...folded(['VenContact', '联系人', 'input']),
      ...atOnce(
        ['VenMobile', '手机', 'input'],
        ['VenTel', '电话', 'input'],
        ['PEDate', '询价日期'],
        ['QQ', 'QQ', 'select'],
        ['Email', '邮箱', 'input'],
        ['VenAddress', '地址', 'address'],
      ),
      ...folded(
        ['TaiTouID', '抬头', 'select'],
        ['ImpValueF', '重要程度', 'select'],
        ['CusVenSource', '来源', 'select'],
      ),
      ...atOnce(['Descr', '备注1']),
      ...folded(['CusType', '客户类型', 'select'], 'CurrencyID', ['Tax_text', '税点']),
    ],
    view: [
      ...atOnce('CompanyName', ['UserName_text', '采购人员', 'text'], 'OwnerID_text', ['PENO', '询价单号']),
      ...folded(['VenContact', '联系人', 'text'], ['VenMobile', '手机', 'text'], ['VenTel', '电话', 'text']),
      ...atOnce(['PEDate', '询价日期']),
      ...folded('TaiTouID_text', ['ImpValueF', '重要程度', 'text'], ['Descr', '备注1'], 'CurrencyID', [
        'Tax_text',
        '税点',
      ]),
    ],
  },
  tabs: ['明细', '附件'],
  view: (id) => ask('sale/enquiry.ashx?action=View', { query: { id }, body: getParams() }),
});
