/*
 * Sets up the list of products that are low in stock, with the same search criteria and drawer as
 * the list of product codes. Its request resolves at once to no rows and a total of 0, whatever is
 * searched for, so the list is empty.
 */
import { BillListTemplateBtn } from '@/components/list/cards/BillListTemplateBtn';
import type { CardLayout, Row } from '@/components/list/cards/card';
import { SearchedList } from '@/components/list/SearchedList';
import type { CardProps } from '@/components/list/TabList';
import { criteria, drawer } from '@/documents/parts/filter';
import { textOf } from '@/services/format';
import { openPage } from '@/services/navigation';

/** No handler of the server tells of them yet. */
const request = async () => ({ total: 0, rows: [] });

/**
 * Fixed for all users, so it can stand outside the component and needs no memo.
 */
const layout: CardLayout = {
  top: ['PartNo', '', 'SuggestSalePrice'],
  fields: ['ProductID', 'Brand', 'Pack', 'StockQty'],
};

/** Products of which less lies in stock than should. */
export default function StockWarnings() {
  return (
    <SearchedList
      name="最低库存预警"
      drawerName="DiYuJingBottomDrawer"
      filterOpen={false}
      placeholder="请输入型号"
      {...{ criteria, drawer, request, layout }}
      card={WarningCard}
    />
  );
}

/**
 * Passes the whole row as BillID and its product id as text.
 */
const WarningCard = (card: CardProps<Row>) => (
  <BillListTemplateBtn
    {...card}
    onPress={() => openPage('DiYuJingViewBill', { BillID: card.row, ProductID: textOf(card.row.ProductID) })}
  />
);
