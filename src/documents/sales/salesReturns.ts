import {
  alone,
  atOnce,
  criteria,
  defineDocument,
  FilterDateSelect,
  FilterNumber,
  FilterOwner,
  FilterTypeCustomer,
  folded,
  goodsColumns,
  matchModes,
  opposites,
} from '../engine';

export default defineDocument({
  BillPage: 'XSTuiHuo',
  handler: 'sale/xstuihuo.ashx',
  list: {
    name: '退货单',
    drawerName: 'XSTuiHuoBillBottomDrawer',
    word: '退货',
    page: 'XSTuiHuoBillCh',
  },
  criteria: {
    ...criteria.beginning,
    ...criteria.order,
    ...criteria.matchModes,
    ...criteria.off('onlyself', 'islock', 'isnolock'),
    ...criteria.more,
  },
  drawer: {
    sqliteName: 'XSTuiHuoState',
    blocks: [
      {
        kind: 'toggles',
        chips: [
          ...matchModes,
          alone('仅自己', 'onlyself'),
          ...opposites(['锁定', 'islock'], ['未锁定', 'isnolock']),
        ],
      },
      FilterTypeCustomer,
      FilterDateSelect,
      FilterNumber,
      FilterOwner,
    ],
  },
  layout: {
    prefix: 'XSTuiHuoBILL',
    columns: goodsColumns,
    head: [
      ...atOnce(
        'CompanyName',
        ['PENO', '退货单号'],
        ['PEDate', '退货日期'],
        'OwnerID_text',
        'PingTaiID_text',
        'Tax_text',
      ),
      ...folded(
        'DeliveryFeeBy_text',
        'KuaiDiCompanyID',
        ['ReceiveDate', '到货日期'],
        ['UserId_text', '制单人', 'select'],
        'CurrencyID',
        'ExchangeRate',
        'DeliveryAddress',
        ['PayMoneyDate', '应退款日期'],
        'TaiTouID_text',
        'PayMethod',
        'KuaiDiBillNO',
        'ContactID',
        'Descr',
      ),
    ],
  },
  tabs: ['明细', '单据', '附件', '进度'],
});
