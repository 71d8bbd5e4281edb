/*
 * Describes goods receipts in one definition and exports the list screen and the requests that
 * come out of it. defineDocument takes the page names, the texts and columns of the list, the
 * starting criteria and the layout of the filter drawer. The chips in the drawer work on keys that
 * the criteria defaults start with, so the two parts have to be changed together.
 */
import {
  FilterBrand,
  FilterDateSelect,
  FilterOwner,
  FilterPENO,
  FilterTypeSuper,
} from '@/components/list/filters/presets';
import { alone, matchModes, opposites } from '@/components/list/filters/toggles';
import * as criteria from '@/documents/criteria';
import { defineDocument } from '@/documents/defineDocument';

/**
 * The order inside defaults counts: a later spread or key overwrites an equal key before it, so
 * moving a line can change a starting value. A new chip needs its key in the defaults too, as
 * duizhang and fukuan have theirs through criteria.off. detail and create have to match names
 * registered in the purchasing routes.
 */
export const goodsReceipts = defineDocument({
  billPage: 'RuKu',
  endpoint: 'RuKuDan',
  list: {
    name: '入库单',
    drawerName: 'RuKuBillBottomDrawer',
    word: '入库',
    detail: 'RuKuBillCh',
    create: 'RuKuBillForm',
    takesCriteria: true,
    lineKeys: ['PartNo', 'Brand', 'ReceiveQty', 'Amount'],
  },
  criteria: {
    store: 'RuKuFilter',
    defaults: {
      ...criteria.otherParties,
      ...criteria.amounts,
      ...criteria.partyKind,
      ...criteria.payableDate,
      ...criteria.headField,
      ...criteria.courierNumber,
      ...criteria.receiptDate,
      ...criteria.department,
      ...criteria.dateType,
      ...criteria.partNumber,
      ...criteria.party,
      ...criteria.brandAndPackage,
      ...criteria.billDates,
      RuKu_PENO: '出货单',
      RuKu_PEDate: '出货单',
      ...criteria.numberAndRemark,
      ...criteria.ownerAndCompany('OwnerID', 'CompanyID'),
      ...criteria.off('noduizhang', 'duizhang', 'nofukuan', 'fukuan', 'notuihuo', 'istuihuo'),
      ...criteria.off('onlyself', 'nochuhuodan', 'chuhuodan'),
      leftlike: true,
      nolike: false,
      ...criteria.more,
    },
  },
  drawer: {
    sqliteName: 'RuKuState',
    blocks: [
      {
        kind: 'toggles',
        chips: [
          ...opposites(['未对帐', 'noduizhang'], ['已对帐', 'duizhang']),
          ...opposites(['未付款', 'nofukuan'], ['已付款', 'fukuan']),
          ...opposites(['未退货', 'notuihuo'], ['已退货', 'istuihuo']),
          alone('仅自己', 'onlyself'),
          ...opposites(['未出货', 'nochuhuodan'], ['已出货', 'chuhuodan']),
        ],
        boxes: matchModes,
      },
      FilterTypeSuper,
      FilterBrand('RuKu'),
      FilterDateSelect,
      FilterPENO,
      FilterOwner,
    ],
  },
});

/**
 * These are plain renames of the definition's own requests, so GetRuKuDan_Total is requests.totals
 * itself.
 */
export const {
  list: GetRuKuDanListTypeDan,
  lines: GetRuKuDanListTypeMx,
  totals: GetRuKuDan_Total,
  view: GetRuKuDanView,
} = goodsReceipts.requests;

export const RuKuBill = goodsReceipts.List;
export default RuKuBill;
