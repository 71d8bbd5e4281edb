import {
  defineDocument,
  FilterAmount,
  FilterDateSelect,
  FilterNumber,
  FilterOwner,
  FilterTypeCustomer,
} from '../engine';
import { receivedAndInvoiced, partyAndOwner, settledGoods, paymentHead, settlementCriteria } from './shared';

export default defineDocument({
  BillPage: 'DuiZhangXS',
  handler: 'duizhangxs',
  list: {
    name: '客户对账',
    drawerName: 'DuiZhangXSBottomDrawer',
    word: '客户对账',
    page: 'DuiZhangXSBillCh',
    create: true,
    amount: 'PayAmount',
    documentCard: { fields: partyAndOwner },
  },
  criteria: settlementCriteria,
  drawer: {
    sqliteName: 'DuiZhangXSState',
    blocks: [
      { kind: 'toggles', chips: receivedAndInvoiced },
      FilterTypeCustomer,
      FilterDateSelect,
      FilterAmount,
      FilterNumber,
      FilterOwner,
    ],
  },
  layout: { prefix: 'DuiZhangXS', columns: settledGoods('ReceiveQty'), head: paymentHead },
  tabs: ['明细', '单据', '附件'],
});
