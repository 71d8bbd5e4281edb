import {
  atOnce,
  columns,
  criteria,
  defineDocument,
  FilterDateSelect,
  FilterOwner,
  folded,
  importance,
  partNumber,
  row,
  supplier,
} from '../engine';

import { getParams } from '@/components/list/listRequest';
import { ask } from '@/services/ask';
import { ApiNext } from '@/services/endpoints';
import { filterMxBillIdDate } from '@/services/rows';

export default defineDocument({
  BillPage: 'VenQuote',
  handler: 'buy/venquote.ashx',
  list: {
    name: '采临时询价',
    drawerName: 'VenQuoteBillBottomDrawer',
    word: '采临时询价',
    page: 'VenQuoteBillCh',
    create: 'VenQuoteBillForm',
    takesCriteria: true,
    only: 'lines',
    groups: (lines) => filterMxBillIdDate(lines, 'Supplier'),
    lineCard: { top: ['Supplier'], fields: ['PartNo', 'Brand', 'Qty', 'InPriceTax'] },
  },
  criteria: criteria.enquiry,
  drawer: {
    blocks: [row(partNumber), row(supplier, importance), FilterDateSelect, FilterOwner],
  },
  layout: {
    prefix: 'VenQuote',
    columns: columns(
      'ProductID',
      'Type',
      'PartNo',
      'Brand',
      'Pack',
      'DC',
      ['Qty', '报价数量'],
      'EnquiryQty',
      'WebQty',
      ['InPrice', '供方未税价'],
      'InPriceTax',
      'Amount',
      'Profit',
      'QuotePrice',
      'realStockQty',
      'TargetPrice',
      'CusCurrencyID',
      'InPrice2',
      'InPrice3',
      'SPQ',
      'MOQ',
      'LT',
      'NewOld',
      'CusFeedBack',
      'Descr2',
    ),
    head: [
      ...atOnce(
        ['CompanyName', '供应商名称'],
        ['UserName_text', '接收人', 'input'],
        ['OwnerID_text', '采购人员', 'text'],
        'TaiTouID_text',
        ['VenContact', '联系人', 'select'],
        ['VenMobile', '手机', 'input'],
      ),
      ...folded(
        ['VenTel', '电话', 'input'],
        ['QQ', 'QQ', 'input'],
        'CurrencyID',
        ['Tax_text', '税点'],
        'Descr',
        ['VenAddress', '地址', 'input'],
        ['PEDate', '报价日期'],
      ),
    ],
  },
  tabs: ['明细', '附件'],
  view: (id) => ask(ApiNext.VenQuote_View, { query: { id }, body: getParams() }),
});
