import {
  defineDocument,
  FilterAmount,
  FilterDateSelect,
  FilterNumber,
  FilterOwner,
  FilterTypeSuper,
} from '../engine';
import { receivedAndInvoiced, partyAndOwner, purchaseInvoiceLayout, settlementCriteria } from './shared';

export default defineDocument({
  BillPage: 'SGFaPiaoCG',
  handler: 'pay/sgfapiaocg.ashx',
  list: {
    name: '采购手工开票',
    drawerName: 'CGSgFaPiaoSQGBottomDrawer',
    word: '采购手工开票',
    page: 'CGSgFaPiaoSQBillCh',
    create: true,
    amount: 'PayAmount',
    quantity: 'ReceiveQty',
    documentCard: { fields: partyAndOwner },
  },
  criteria: settlementCriteria,
  drawer: {
    sqliteName: 'CGSgFaPiaoSQState',
    blocks: [
      { kind: 'toggles', chips: receivedAndInvoiced },
      FilterTypeSuper,
      FilterDateSelect,
      FilterAmount,
      FilterNumber,
      FilterOwner,
    ],
  },
  layout: { prefix: 'CGSgFaPiaoSQ', ...purchaseInvoiceLayout },
  tabs: ['明细', '单据', '附件'],
});
