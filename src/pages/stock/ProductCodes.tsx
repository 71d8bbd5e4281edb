/*
 * Lists products with a search field and a filter drawer, and opens a product's record on a tap.
 * The user can choose which fields a card shows: useCardFields supplies the current choice for the
 * layout and the choose action for the list's extra button.
 */
import { useMemo } from 'react';
import { BillListNewRoot } from '@/components/list/cards/BillListNewRoot';
import type { Row } from '@/components/list/cards/card';
import { SearchedList } from '@/components/list/SearchedList';
import type { CardProps } from '@/components/list/TabList';
import { useCardFields, type CardFields } from '@/components/list/useCardFields';
import { criteria, drawer } from '@/documents/parts/filter';
import { textOf } from '@/services/format';
import { openPage } from '@/services/navigation';
import { GetStockProductId } from './requests';

/**
 * These are the fields before the user chooses others.
 */
const cardFields: CardFields = {
  BillPage: 'ProductID',
  fields: [
    { name: '产品编码:', key: 'ProductID' },
    { name: '品牌:', key: 'Brand' },
    { name: '封装:', key: 'Pack' },
    { name: '数量:', key: 'StockQty' },
  ],
  storage: 'ProductCodeTopDanField',
  restored: 'PRODUCTCODEDSL',
};

/** The company's products. */
export default function ProductCodes() {
  // The layout below is memoized on fields, so it is a new object only after another choice.
  const { fields, choose } = useCardFields(cardFields);
  return (
    <SearchedList
      name="产品编码"
      drawerName="CusListBottomDrawer"
      placeholder="请输入型号"
      more={choose}
      {...{ criteria, drawer }}
      request={GetStockProductId}
      card={ProductCard}
      layout={useMemo(
        () => ({ top: ['CompanyName', '', 'SuggestSalePrice'], titleElse: 'PartNo', fields }),
        [fields],
      )}
    />
  );
}

/**
 * The whole row travels as BillID, not just an id, while ProductID goes along as text.
 */
const ProductCard = (card: CardProps<Row>) => (
  <BillListNewRoot
    {...card}
    onPress={() =>
      openPage('ProductCodeViewBill', {
        BillID: card.row,
        ProductID: textOf(card.row.ProductID),
      })
    }
  />
);
