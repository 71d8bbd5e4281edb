/*
 * Defines the applications for purchase invoices. They share their layout with the purchase
 * invoices written by hand, but have their own criteria and drawer, with toggles for what has been
 * handled.
 */
import {
  criteria,
  defineDocument,
  FilterAmount,
  FilterDateSelect,
  FilterOwner,
  FilterTypeSuper,
} from '../engine';
import { moneyCriteria, handled, purchaseInvoiceLayout } from './shared';

/**
 * `handled` brings the chips for `nostate` and `state`, so both keys must stay among the criteria.
 * The spread layout supplies `columns` and `head`.
 */
export default defineDocument({
  BillPage: 'CGFaPiaoSQ',
  handler: 'renshi/cgfapiaosq.ashx',
  list: {
    name: '采购发票申请',
    drawerName: 'CGFaPiaoSQBottomDrawer',
    word: '采购开票',
    page: 'CGFaPiaoSQBillCh',
    owner: '采购员',
    create: 'CGFaPiaoSQBillForm',
    amount: 'PayAmount',
    quantity: 'InvoiceQty',
  },
  criteria: moneyCriteria(
    { ...criteria.off('nostate', 'state', 'onlyself'), ...criteria.more },
    { RuKu_PENO: '通知单' },
  ),
  drawer: {
    sqliteName: 'CGFaPiaoSQState',
    blocks: [
      { kind: 'toggles', chips: handled },
      FilterTypeSuper,
      FilterDateSelect,
      FilterAmount,
      FilterOwner,
    ],
  },
  layout: { prefix: 'CGFaPiaoSQ', ...purchaseInvoiceLayout },
  tabs: ['明细', '单据', '附件'],
});
