import {
  FilterDateSelect,
  FilterNumber,
  FilterOwner,
  FilterTypeCustomer,
} from '@/components/list/filters/presets';
import { alone, matchModes, opposites } from '@/components/list/filters/toggles';
import * as criteria from '@/documents/engine/criteria';
import { defineDocument } from '@/documents/engine/defineDocument';
import { atOnce, columns, folded, newNumber } from '@/documents/engine/fields';

export default defineDocument({
  BillPage: 'XSTuiHuo',
  handler: 'XSTuiHuoDan',
  list: {
    name: '退货单',
    drawerName: 'XSTuiHuoBillBottomDrawer',
    word: '退货',
    page: 'XSTuiHuoBillCh',
  },
  criteria: {
    store: 'XSTuiHuoFilter',
    defaults: {
      ...criteria.otherParties,
      ...criteria.common,
      ...criteria.brandAndPackage,
      ...criteria.billDates,
      RuKu_PENO: '出货单',
      RuKu_PEDate: '出货单',
      ...criteria.numberAndRemark,
      ...criteria.ownerAndCompany(),
      leftlike: true,
      nolike: false,
      ...criteria.off('onlyself', 'islock', 'isnolock'),
      ...criteria.more,
    },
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
    columns: columns('PartNo', 'Brand', 'Pack', ['UPNoTax', '单价'], ['Qty', '数量'], ['Amount', '金额']),
    head: [
      ...atOnce(
        ['CompanyName', '客户名称', 'jump'],
        newNumber('退货单号'),
        ['PEDate', '退货日期', 'date'],
        'OwnerID_text',
        'PingTaiID_text',
        'Tax_text',
      ),
      ...folded(
        'DeliveryFeeBy_text',
        'KuaiDiCompanyID',
        ['ReceiveDate', '到货日期', 'date'],
        ['UserId_text', '制单人', 'select'],
        'CurrencyID',
        'ExchangeRate',
        'DeliveryAddress',
        ['PayMoneyDate', '应退款日期', 'date'],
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
