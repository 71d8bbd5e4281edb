import {
  defineDocument,
  FilterAmount,
  FilterDateSelect,
  FilterNumber,
  FilterOwner,
  FilterTypeSuper,
} from '../engine';
import { receivedAndInvoiced, partyAndOwner, salesInvoiceLayout, settlementCriteria } from './shared';

export default defineDocument({
  BillPage: 'SGFaPiao',
  handler: 'pay/sgfapiao.ashx',
  list: {
    name: '手工开票',
    drawerName: 'SgFaPiaoSQBottomDrawer',
    word: '手工开票',
    page: 'SgFaPiaoSQBillCh',
    create: true,
    amount: 'PayAmount',
    quantity: 'ReceiveQty',
    documentCard: { fields: partyAndOwner },
  },
  criteria: settlementCriteria,
  drawer: {
    sqliteName: 'SgFaPiaoSQState',
    blocks: [
      { kind: 'toggles', chips: receivedAndInvoiced },
      FilterTypeSuper,
      FilterDateSelect,
      FilterAmount,
      FilterNumber,
      FilterOwner,
    ],
  },
  layout: { prefix: 'SgFaPiaoSQ', ...salesInvoiceLayout },
  tabs: ['明细', '单据', '附件'],
});
