/*
 * Lists the stock rows of the one product named in the page's parameters, with a header button
 * that leads to the product's own record. Tapping a row opens that stock row through StockCard.
 */
import { useCallback } from 'react';
import { TabList } from '@/components/list/TabList';
import { usePages } from '@/components/list/usePages';
import { useHeaderRight } from '@/components/pageHeader';
import { WordButton } from '@/components/ui/Press';
import { stockEdits } from '@/services/endpoints';
import { openPage, usePageParams } from '@/services/navigation';
import { stockOfProduct } from './requests';
import { StockCard, stockCard } from './stockCards';

export interface ProductParams {
  ProductID: string;
  BillID?: string;
}

const layout = stockCard('PENO');

/** Where one product lies in stock. */
export default function ProductQuery() {
  const { ProductID = '' } = usePageParams<ProductParams>();
  // The record page is given a row as BillID; only the product's id is known here, so a row with
  // just that is made. The dependency renews the button for another product.
  useHeaderRight(() => {
    const open = () => openPage('ProductCodeViewBill', { BillID: { ProductID }, ProductID });
    return <WordButton title="编码" icon="ant/barcode" tone="plain" onPress={open} />;
  }, [ProductID]);
  // A new ProductID makes a new request function; otherwise it stays the same between renders.
  const pages = usePages(
    useCallback((page) => stockOfProduct(ProductID, page), [ProductID]),
    { changes: [stockEdits] },
  );
  return <TabList pages={pages} card={StockCard} layout={layout} />;
}
