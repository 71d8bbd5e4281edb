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
  BillPage: 'DuiZhangCG',
  handler: 'duizhangcg',
  list: {
    name: '采购对账',
    drawerName: 'DuiZhangXSBottomDrawer',
    word: '采购对账',
    page: 'DuiZhangCGBillCh',
    create: true,
    amount: 'PayAmount',
    quantity: 'ReceiveQty',
    documentCard: { fields: partyAndOwner },
  },
  criteria: settlementCriteria,
  drawer: {
    sqliteName: 'DuiZhangCGState',
    blocks: [
      { kind: 'toggles', chips: receivedAndInvoiced },
      FilterTypeSuper,
      FilterDateSelect,
      FilterAmount,
      FilterNumber,
      FilterOwner,
    ],
  },
  layout: { prefix: 'DuiZhangCG', columns: settledGoods('ReceiveQty'), head: paymentHead },
  tabs: ['明细', '单据', '附件'],
});
