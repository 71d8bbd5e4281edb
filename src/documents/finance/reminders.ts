/*
 * Defines two reminders that show the same goods receipts, since both ask one handler with the
 * same criteria. The function `reminder` holds everything they have in common, and each of them
 * adds a type for its page, a name, a code and its tabs.
 */
import type { BillPage } from '@/services/billPages';
import {
  atOnce,
  criteria,
  defineDocument,
  FilterDateSelect,
  FilterNumber,
  FilterOwner,
  FilterTypeSuper,
  folded,
  goodsColumns,
  opposites,
} from '../engine';
import type { DocumentDefinition } from '../engine/types';
import { moneyCriteria } from './shared';

/**
 * All that may differ between reminders; anything else is changed for both at once in `reminder`.
 */
interface Reminder extends Pick<DocumentDefinition, 'tabs'> {
  /** Type of the documents that its own page shows. Its list shows goods receipts. */
  BillPage: BillPage;
  name: string;
  /**
   * Root of three names: 'CollectionReminder' gives 'CollectionReminderBottomDrawer',
   * 'CollectionReminderState' and the prefix 'COLLECTIONREMINDER'. Two reminders with the same
   * code would share them all.
   */
  code: string;
}

/**
 * The drawer is described in full although `filterOpen: false` keeps it from being opened.
 * `OwnerID`, `Tax`, `UserId`, `TaiTouID` and `GenDanID` bring their own component because the
 * usual head fields know them only with `_text` at the end. `CurrencyID` is known as it stands and
 * gets its name, component and options by key.
 */
const reminder = ({ BillPage, name, code, tabs }: Reminder) =>
  defineDocument({
    BillPage,
    handler: 'pay/yingfu.ashx',
    list: {
      name,
      drawerName: `${code}BottomDrawer`,
      word: '入库',
      page: 'RuKuBillCh',
      owner: '采购员',
      filterOpen: false,
      totals: false,
      amount: 'SubTotalNoTax',
      lineCard: { fields: ['PartNo', 'Brand', 'Pack', 'UPIncludeTax', 'HasSentQty', 'Amount'] },
    },
    criteria: moneyCriteria(
      { ...criteria.off('nonahuo', 'nahuo', 'noruku', 'ruku'), ...criteria.more },
      { RuKu_PENO: '通知单' },
    ),
    drawer: {
      sqliteName: `${code}State`,
      blocks: [
        {
          kind: 'toggles',
          chips: [
            ...opposites(['未拿', 'nonahuo'], ['已拿', 'nahuo']),
            ...opposites(['未入库', 'noruku'], ['已入库', 'ruku']),
          ],
        },
        FilterTypeSuper,
        FilterDateSelect,
        FilterNumber,
        FilterOwner,
      ],
    },
    layout: {
      prefix: code.toUpperCase(),
      columns: goodsColumns,
      head: [
        ...atOnce(
          ['CompanyName', '供应商名称'],
          ['PEDate', '入库日期'],
          ['OwnerID', '采购员', 'select'],
          ['Tax', '开票类型', 'select'],
          ['ReceiveDate', '客入库日'],
        ),
        ...folded(
          ['UserId', '制单人', 'input'],
          'CurrencyID',
          ['DeliveryAddress', '交货地点'],
          'PayMoneyDate',
          ['TaiTouID', '抬头', 'select'],
          'PayMethod',
          'KuaiDiBillNO',
          'ContactID',
          ['Descr', '说明'],
          ['GenDanID', '跟单人', 'input'],
        ),
      ],
    },
    tabs,
  });

/**
 * The only one of the two with a tab for pictures.
 */
export const collection = reminder({
  BillPage: 'CGFuKuanSQ',
  name: '收款提醒',
  code: 'CollectionReminder',
  tabs: ['明细', '单据', '附件', '图片'],
});

/**
 * Has the same `BillPage` as other expenses, so that alone doesn't tell the two definitions apart.
 */
export const reconciliation = reminder({
  BillPage: 'QiTaZC',
  name: '对账提醒',
  code: 'ReconciliationReminder',
  tabs: ['明细', '单据', '附件'],
});
