import {
  alone,
  atOnce,
  criteria,
  defineDocument,
  FilterTypeSuper,
  FilterUsual,
  folded,
  goodsColumns,
  matchModes,
  opposites,
} from '../engine';

export default defineDocument({
  BillPage: 'TuiHuo',
  handler: 'buy/tuihuo.ashx',
  list: {
    name: '采购退货单',
    drawerName: 'TuiHuoBottomDrawer',
    word: '采购退货',
    page: 'TuiHuoBillCh',
    create: true,
    owner: '采购员',
    quantity: 'ReceiveQty',
  },
  criteria: {
    ...criteria.beginning,
    ...criteria.brandAndPackage,
    ...criteria.notice,
    ...criteria.off('onlyself', 'islock', 'isnolock'),
    ...criteria.matchModes,
    ...criteria.more,
  },
  drawer: {
    sqliteName: 'TuiHuoState',
    blocks: [
      {
        kind: 'toggles',
        chips: [alone('仅自己', 'onlyself'), ...opposites(['锁定', 'islock'], ['未锁定', 'isnolock'])],
        boxes: matchModes,
      },
      FilterTypeSuper,
      ...FilterUsual,
    ],
  },
  layout: {
    prefix: 'ENTERNOTIFYBILL',
    columns: goodsColumns,
    head: [
      ...atOnce(
        ['CompanyName', '供应商名称'],
        ['PENO', '退货单号'],
        ['PEDate', '退货日期'],
        ['OwnerID_text', '采购员'],
        'Tax_text',
        'ReceiveDate',
      ),
      ...folded(
        'UserId_text',
        'CurrencyID',
        'ExchangeRate',
        'DeliveryAddress',
        'PayMoneyDate',
        'TaiTouID_text',
        'PayMethod',
        'Descr',
        'ReturnReason',
        'KuaiDiBillNO',
      ),
    ],
  },
  tabs: ['明细', '单据', '附件', '进度'],
});
