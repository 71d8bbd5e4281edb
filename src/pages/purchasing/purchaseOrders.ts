/*
 * Describes purchase orders for defineDocument and exports the resulting list screen and requests.
 * The definition joins the page names, the columns of a line, the criteria a search starts from
 * and the drawer that edits them. Chips and defaults meet only through their key strings, such as
 * noruku and ruku.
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
 * leftlike stands near the top of defaults, so a spread further down that held the same key would
 * win over 'on'. The eight keys given to criteria.off are those of the chips below: three pairs of
 * opposites, and onlyself and chaoqi, which stand alone. A misspelt key on either side would leave
 * a chip without its starting value.
 */
export const purchaseOrders = defineDocument({
  billPage: 'CaiGouDD',
  endpoint: 'CaiGouDan',
  list: {
    name: '采购订单',
    drawerName: 'CaiGouDDBottomDrawer',
    word: '采购',
    detail: 'CaiGouDDBillCh',
    create: 'CaiGouDDBillForm',
    takesCriteria: true,
    lineKeys: ['PartNo', 'Brand', 'Qty', 'Amount'],
  },
  criteria: {
    store: 'CaiGouDDFilter',
    defaults: {
      ...criteria.otherParties,
      leftlike: 'on',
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
      ...criteria.ownerAndCompany(),
      ...criteria.off('noruku', 'ruku', 'nofksq', 'fksq', 'onlyself', 'chaoqi', 'yufukuan', 'notyufukuan'),
      ...criteria.more,
    },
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
});

/**
 * The left side holds the keys of requests, the right side the names exported here; a new name on
 * the right has to be followed by the importers.
 */
export const {
  list: GetCaiGouDanListTypeDan,
  lines: GetCaiGouDanListTypeMx,
  totals: GetCaiGouDan_Total,
  view: GetCaiGouDanView,
} = purchaseOrders.requests;

export default purchaseOrders.List;
