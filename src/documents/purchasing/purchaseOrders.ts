import {
  FilterBrand,
  FilterDateSelect,
  FilterOwner,
  FilterPENO,
  FilterTypeSuper,
} from '@/components/list/filters/presets';
import { alone, matchModes, opposites } from '@/components/list/filters/toggles';
import * as criteria from '@/documents/engine/criteria';
import { defineDocument } from '@/documents/engine/defineDocument';
import { orderColumns } from '@/documents/engine/columns';
import { atOnce, folded } from '@/documents/engine/fields';

export default defineDocument({
  BillPage: 'CaiGouDD',
  handler: 'CaiGouDan',
  list: {
    name: '采购订单',
    drawerName: 'CaiGouDDBottomDrawer',
    word: '采购',
    page: 'CaiGouDDBillCh',
    create: 'CaiGouDDBillForm',
    takesCriteria: true,
    quantity: 'Qty',
  },
  criteria: {
    ...criteria.matchedLeft,
    ...criteria.brandAndPackage,
    ...criteria.billDates,
    ...criteria.shipment,
    ...criteria.numberAndRemark,
    ...criteria.ownerAndCompany(),
    ...criteria.off('noruku', 'ruku', 'nofksq', 'fksq', 'onlyself', 'chaoqi', 'yufukuan', 'notyufukuan'),
    ...criteria.more,
  },
  drawer: {
    sqliteName: 'CaiGouDDState',
    blocks: [
      {
        kind: 'toggles',
        chips: [
          ...opposites(['未入库', 'noruku'], ['已入库', 'ruku']),
          ...opposites(['未申款', 'nofksq'], ['已申款', 'fksq']),
          alone('仅自己', 'onlyself'),
          alone('已超期', 'chaoqi'),
          ...opposites(['已付定金', 'yufukuan'], ['未付定金', 'notyufukuan']),
        ],
        boxes: matchModes,
      },
      FilterTypeSuper,
      FilterBrand('CaiGouDD'),
      FilterDateSelect,
      FilterPENO,
      FilterOwner,
    ],
  },
  layout: {
    prefix: 'CaiGouDD',
    columns: orderColumns,
    head: [
      ...atOnce(
        ['CompanyName', '供应商名称'],
        ['PENO', '订单单号'],
        ['PEDate', '订单日期'],
        ['OwnerID_text', '采购员'],
        'Address',
        'PayMoneyDate',
        'Tax_text',
      ),
      ...folded(
        'DeliveryFeeBy_text',
        'KuaiDiCompanyID',
        'ContactID',
        'UserId_text',
        'CurrencyID',
        'ExchangeRate',
        'KuaiDiBillNO',
        'DeliveryAddress',
        'TaiTouID_text',
        'PayMethod',
        'Descr',
        ['VenPONO', '供方订单号'],
        'WareHouse',
      ),
    ],
  },
  tabs: ['明细', '单据', '附件', '图片', '进度'],
  summed: true,
});
