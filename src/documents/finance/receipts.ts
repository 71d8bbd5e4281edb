import {
  atOnce,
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
import { moneyCriteria, checked, partyAndOwner, settledGoods } from './shared';

export default defineDocument({
  BillPage: 'ShouKuan',
  handler: 'ShouKuanDan',
  list: {
    name: '收款统计',
    drawerName: 'BuyBillBottomDrawer',
    word: '收款',
    page: 'ShouKuanBillCh',
    create: true,
    amount: 'PayAmount',
    quantity: 'HasSentQty',
    documentCard: { fields: partyAndOwner },
  },
  criteria: moneyCriteria(
    { ...criteria.off('noduizhang', 'duizhang', 'nolock', 'lock'), ...criteria.bank },
    { RuKu_PENO: '收款单', DateType_text: '收款' },
  ),
  drawer: {
    sqliteName: 'ShouKuanState',
    blocks: [
      { kind: 'toggles', chips: [...checked, ...opposites(['未锁', 'nolock'], ['已锁', 'lock'])] },
      FilterTypeSuper,
      FilterDateSelect,
      FilterAmount,
      FilterPENO,
      FilterOwner,
      FilterBankSelect('收款银行'),
    ],
  },
  layout: {
    prefix: 'ShouKuan',
    columns: settledGoods('HasSentQty'),
    head: atOnce(
      'CompanyName',
      ['PENO', '单据单号'],
      ['PEDate', '订单日期'],
      'OwnerID_text',
      'UserId_text',
      ['CurrencyID', '收款币种'],
      ['BankID_text', '收款银行'],
    ),
  },
  tabs: ['明细', '单据', '附件'],
});
