/*
 * Defines the money received from customers ahead of the goods, the counterpart of the advance
 * payments. The family `advance` adds the criteria, the drawer blocks and the tabs to what stands
 * here.
 */
import { atOnce, columns, folded } from '../engine';
import { advance } from './families';

/**
 * `party` puts the customer beside the bank in the drawer. A new name in the head changes nothing
 * else: `Balance` becomes '客户余额取用' but is still an 'input' and still an amount, because both are
 * looked up by key.
 */
export default advance({
  BillPage: 'YuShou',
  handler: 'pay/yushou.ashx',
  list: {
    name: '预收款',
    drawerName: 'PreSaleFundsBottomDrawer',
    word: '预收',
    page: 'YuShouBillCh',
    create: 'YuShouBillForm',
    lineCard: { fields: ['PEDate', 'XiaoShouNO', 'OriginAmount'] },
  },
  sqliteName: 'YuShouState',
  party: 'customer',
  bankPlaceholder: '请选择收款银行',
  layout: {
    prefix: 'YuShou',
    columns: columns(
      ['PEDate', '订单日期'],
      'XiaoShouNO',
      'CurrencyID',
      'ExchangeRate',
      'OriginAmount',
      'HasYuShou',
      ['Amount', '本次预收'],
      ['HasPaid', '已冲帐'],
      'DiscountAmt',
      'DeliveryCharge_YF',
      'Descr',
      'CaiGouDDNO',
    ),
    head: [
      ...atOnce(
        'CompanyName',
        ['PENO', '预收单号'],
        ['PEDate', '预收日期'],
        ['OwnerID_text', '拥有人'],
        'PingTaiID_text',
        ['BankID_text', '收款银行'],
      ),
      ...folded(
        ['CurrencyID', '收款币种'],
        'ExchangeRate',
        ['PayAmount', '收款金额'],
        'UserId_text',
        'DiscountAmt',
        'DeliveryCharge_YF',
        ['Balance', '客户余额取用'],
        'TaiTouID_text',
        'Descr',
      ),
    ],
  },
});
