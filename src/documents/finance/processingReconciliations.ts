import {
  defineDocument,
  FilterAmount,
  FilterDateSelect,
  FilterNumber,
  FilterOwner,
  FilterTypeSuper,
} from '../engine';
import { receivedAndInvoiced, partyAndOwner, settledGoods, paymentHead, settlementCriteria } from './shared';

export default defineDocument({
  BillPage: 'DuiZhangJG',
  handler: 'duizhangjg',
  list: {
    name: '客户对账',
    drawerName: 'DuiZhangJGBottomDrawer',
    word: '加工对账',
    page: 'DuiZhangJGBillCh',
    create: true,
    amount: 'PayAmount',
    quantity: 'ReceiveQty',
    documentCard: { fields: partyAndOwner },
  },
  criteria: settlementCriteria,
  drawer: {
    sqliteName: 'DuiZhangJGState',
    blocks: [
      { kind: 'toggles', chips: receivedAndInvoiced },
      FilterTypeSuper,
      FilterDateSelect,
      FilterAmount,
      FilterNumber,
      FilterOwner,
    ],
  },
  layout: { prefix: 'DuiZhangJG', columns: settledGoods('ReceiveQty'), head: paymentHead },
  tabs: ['明细', '单据', '附件'],
});
