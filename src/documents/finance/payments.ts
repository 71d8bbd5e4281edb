import {
  criteria,
  defineDocument,
  FilterAmount,
  FilterBankSelect,
  FilterDateSelect,
  FilterOwner,
  FilterPENO,
  FilterTypeSuper,
  opposites,
} from '../engine';
import { moneyCriteria, checked, partyAndOwner, settledGoods, paymentHead } from './shared';

export default defineDocument({
  BillPage: 'FuKuan',
  handler: 'FuKuanDan',
  list: {
    name: '付款统计',
    drawerName: 'BuyBillBottomDrawer',
    word: '付款',
    page: 'FuKuanBillCh',
    create: true,
    amount: 'PayAmount',
    quantity: 'ReceiveQty',
    documentCard: { fields: partyAndOwner },
  },
  criteria: moneyCriteria(
    { ...criteria.off('noduizhang', 'duizhang', 'nolock', 'lock'), ...criteria.bank },
    { RuKu_PENO: '付款单', DateType_text: '付款' },
  ),
  drawer: {
    sqliteName: 'FuKuanState',
    blocks: [
      { kind: 'toggles', chips: [...checked, ...opposites(['未锁', 'nolock'], ['已锁', 'lock'])] },
      FilterTypeSuper,
      FilterDateSelect,
      FilterAmount,
      FilterPENO,
      FilterOwner,
      FilterBankSelect('付款银行'),
    ],
  },
  layout: {
    prefix: 'FuKuan',
    columns: settledGoods('ReceiveQty'),
    head: paymentHead,
  },
  tabs: ['明细', '单据', '附件'],
});
