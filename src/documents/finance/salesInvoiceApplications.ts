/*
 * Defines the applications for sales invoices. The layout is that of the sales invoices written by
 * hand, while the drawer is put together here from single cells.
 */
import {
  alone,
  criteria,
  customer,
  defineDocument,
  FilterAmount,
  FilterDateSelect,
  FilterOwner,
  partNumber,
  row,
} from '../engine';
import { moneyCriteria, handled, salesInvoiceLayout } from './shared';

/**
 * The placeholder follows the spread of `customer`, so it replaces any that the cell brings.
 * `onlyself` has no opposite and is therefore a chip `alone`, next to the pair from `handled`; all
 * three are switched off at first.
 */
export default defineDocument({
  BillPage: 'XSFaPiaoSQ',
  handler: 'renshi/XSFaPiaoSQ.ashx',
  list: {
    name: '销售开票申请',
    drawerName: 'XSFaPiaoSQBottomDrawer',
    word: '销售开票',
    page: 'XSFaPiaoSQBillCh',
    create: 'XSFaPiaoSQBillForm',
    amount: 'PayAmount',
    quantity: 'InvoiceQty',
  },
  criteria: moneyCriteria(
    { ...criteria.off('nostate', 'state', 'onlyself'), ...criteria.more },
    { RuKu_PENO: '通知单' },
  ),
  drawer: {
    sqliteName: 'XSFaPiaoSQState',
    blocks: [
      { kind: 'toggles', chips: [...handled, alone('仅自己', 'onlyself')] },
      row(partNumber),
      row(
        { kind: 'text', key: 'PENO', placeholder: '请输入单号搜索' },
        { ...customer, placeholder: '请选择客户' },
      ),
      FilterDateSelect,
      FilterAmount,
      FilterOwner,
    ],
  },
  layout: { prefix: 'XSFaPiaoSQ', ...salesInvoiceLayout },
  tabs: ['明细', '单据', '附件'],
});
