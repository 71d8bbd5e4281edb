/*
 * Holds three families of money documents, each a function that makes a whole definition from the
 * little that its members differ in. `sqliteName` and `party` are taken out of the member and used
 * to build the drawer and the wording, and the rest of it goes to `defineDocument` unchanged. A
 * member's `list` is spread over the family's defaults, so whatever the member names there wins.
 * Criteria, drawer blocks and tabs are the family's alone.
 */
import {
  bank,
  criteria,
  customer,
  defineDocument,
  FilterAmount,
  FilterBankSelect,
  FilterDateSelect,
  FilterNumber,
  FilterOwner,
  FilterPENO,
  FilterTypeCustomer,
  FilterTypeSuper,
  opposites,
  row,
  supplier,
} from '../engine';
import type { DocumentDefinition, DocumentList } from '../engine/types';
import { checked, moneyCriteria } from './shared';

/**
 * `handler`, `layout` and `BillPage` pass through `...own` untouched. A new property added here
 * does the same unless a family takes it out by name.
 */
interface Member extends Pick<DocumentDefinition, 'BillPage' | 'handler' | 'layout'> {
  /**
   * `word` must be given because `payment` builds other texts from it: '付款' yields '付款单' for
   * `RuKu_PENO` and '付款银行' for the bank filter. Without it they would read 'undefined单'.
   */
  list: DocumentList & { word: string };
  /**
   * Stands beside the list for short, but ends up inside `drawer`.
   */
  sqliteName: string;
  /** Whom its documents are about. */
  party: 'customer' | 'supplier';
}

/**
 * Single cells, which `advance` puts into one row with the bank. The other two families take a
 * whole block from `goodsAndParties` instead.
 */
const parties = { customer, supplier };
/** What happens to the money in the end. */
const settled = { customer: '收款', supplier: '付款' };
/**
 * Default label of the owner in `payment` and `agreement`; `advance` says '拥有人' for both parties.
 */
const owners = { customer: '业务员', supplier: '采购员' } as const;
/**
 * Blocks that stand in the drawer by themselves, without a `row` around them.
 */
const goodsAndParties = { customer: FilterTypeCustomer, supplier: FilterTypeSuper };

/** Money that was received or paid before there were goods for it. */
export const advance = ({
  list,
  sqliteName,
  party,
  bankPlaceholder,
  ...own
}: Member & { bankPlaceholder: string }) =>
  defineDocument({
    ...own,
    list: { amount: 'PayAmount', owner: '拥有人', ...list },
    criteria: moneyCriteria({
      ...criteria.off('nohaspaid', 'haspaid', 'noduizhang', 'duizhang'),
      ...criteria.bank,
      ...criteria.more,
    }),
    drawer: {
      sqliteName,
      blocks: [
        {
          kind: 'toggles',
          chips: [...opposites(['仅未取用', 'nohaspaid'], ['仅已取用', 'haspaid']), ...checked],
        },
        row(parties[party], bank(bankPlaceholder)),
        FilterDateSelect,
        FilterAmount,
        FilterPENO,
        FilterOwner,
      ],
    },
    tabs: ['明细', '单据', '附件'],
  });

/** Money that was paid or received for goods. */
export const payment = ({ list, sqliteName, party, ...own }: Member) =>
  defineDocument({
    ...own,
    list: { create: true, amount: 'PayAmount', owner: owners[party], ...list },
    criteria: moneyCriteria(
      { ...criteria.off('noduizhang', 'duizhang', 'nolock', 'lock'), ...criteria.bank },
      { RuKu_PENO: `${list.word}单`, DateType_text: list.word },
    ),
    drawer: {
      sqliteName,
      blocks: [
        { kind: 'toggles', chips: [...checked, ...opposites(['未锁', 'nolock'], ['已锁', 'lock'])] },
        goodsAndParties[party],
        FilterDateSelect,
        FilterAmount,
        FilterPENO,
        FilterOwner,
        FilterBankSelect(`${list.word}银行`),
      ],
    },
    tabs: ['明细', '单据', '附件'],
  });

/** What both sides agree on about delivered goods: a reconciliation, or an invoice written by hand. */
export const agreement = ({ list, sqliteName, party, ...own }: Member) =>
  defineDocument({
    ...own,
    list: {
      create: true,
      amount: 'PayAmount',
      quantity: 'ReceiveQty',
      owner: owners[party],
      ...list,
    },
    criteria: moneyCriteria(
      { ...criteria.off('noshoukuan', 'shoukuan', 'nofapiao', 'fapiao'), ...criteria.more },
      { RuKu_PENO: '对账单' },
    ),
    drawer: {
      sqliteName,
      blocks: [
        {
          kind: 'toggles',
          chips: [
            ...opposites([`未${settled[party]}`, 'noshoukuan'], [`已${settled[party]}`, 'shoukuan']),
            ...opposites(['未开票', 'nofapiao'], ['已开票', 'fapiao']),
          ],
        },
        goodsAndParties[party],
        FilterDateSelect,
        FilterAmount,
        FilterNumber,
        FilterOwner,
      ],
    },
    tabs: ['明细', '单据', '附件'],
  });
