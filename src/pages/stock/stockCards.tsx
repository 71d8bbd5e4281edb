/*
 * Defines how stock appears on cards and where a tap on a stock row leads.
 */
import { BillListNewRoot } from '@/components/list/cards/BillListNewRoot';
import type { CardLayout, Row } from '@/components/list/cards/card';
import type { CardProps } from '@/components/list/TabList';
import { textOf } from '@/services/format';
import { openPage } from '@/services/navigation';

/**
 * Used by stockCard for every card, and by StockQuery as the fields a user starts from.
 */
export const DanField = [
  { name: '品牌:', key: 'Brand' },
  { name: '封装:', key: 'Pack' },
  { name: '批号:', key: 'DC' },
  { name: '库存量:', key: 'StockQty' },
];

/** Of a row or a sum of the stock, titled by what this key holds. */
export const stockCard = (title: string): CardLayout => ({
  top: [title, '', 'SuggestSalePrice'],
  titleElse: 'PartNo',
  fields: DanField,
});

/**
 * Passes only the row's id, as text; the record page loads the rest itself.
 */
export const StockCard = (card: CardProps<Row>) => (
  <BillListNewRoot
    {...card}
    onPress={() => openPage('StockQueryViewBill', { BillID: textOf(card.row.id) })}
  />
);
