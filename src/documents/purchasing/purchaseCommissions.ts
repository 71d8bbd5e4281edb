import {
  atOnce,
  billedReceiptColumns,
  criteria,
  defineDocument,
  FilterAmount,
  FilterDateSelect,
  FilterNumberAndBank,
  FilterOwner,
  FilterTypeSuper,
  folded,
  opposites,
} from '../engine';

export default defineDocument({
  BillPage: 'CGYongJin',
  handler: 'pay/cgyongjin.ashx',
  list: {
    name: '采购佣金',
    drawerName: 'CGYongJinBottomDrawer',
    word: '采购佣金',
    page: 'CGYongJinBillCh',
    owner: '采购员',
    amount: 'PayAmount',
    quantity: 'ReceiveQty',
  },
  criteria: {
    ...criteria.matchedLeft,
    ...criteria.notice,
    ...criteria.off('nolock', 'lock'),
    ...criteria.bank,
    ...criteria.more,
  },
  drawer: {
    sqliteName: 'CGYongJinState',
    blocks: [
      { kind: 'toggles', chips: opposites(['未锁', 'nolock'], ['已锁', 'lock']) },
      FilterTypeSuper,
      FilterDateSelect,
      FilterAmount,
      FilterNumberAndBank,
      FilterOwner,
    ],
  },
  layout: {
    prefix: 'CGYongJin',
    columns: billedReceiptColumns,
    head: [
      ...atOnce(
        ['CompanyName', '供应商名称'],
        ['PENO', '付款单号'],
        ['PEDate', '付款日期'],
        ['OwnerID_text', '采购员'],
      ),
      ...folded('BankID_text', ['CurrencyID', '付款币种'], ['ExchangeRate', '付款汇率'], 'PayAmount'),
      ...atOnce('UserId_text'),
      ...folded('DiscountAmt', 'Balance', 'Descr', 'TaiTouID_text'),
    ],
  },
  tabs: ['明细', '单据', '附件'],
});
