import { atOnce } from '../engine';
import { payment } from './families';
import { settledGoods } from './shared';

export default payment({
  BillPage: 'ShouKuan',
  handler: 'ShouKuanDan',
  list: {
    name: '收款统计',
    drawerName: 'BuyBillBottomDrawer',
    word: '收款',
    page: 'ShouKuanBillCh',
    quantity: 'HasSentQty',
  },
  sqliteName: 'ShouKuanState',
  party: 'customer',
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
});
