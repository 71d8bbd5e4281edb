import type { Row } from '@/components/list/cards/card';
import { openStackPage } from '@/services/navigation';
import type { SearchCategory } from './categories';

/** Opens the document or record of a row, where it has a page. In a preview the row's own id is the document's. */
export const opener = (
  { row: target }: SearchCategory,
  row: Row,
  inPreview = false,
): (() => void) | undefined =>
  target &&
  (() =>
    openStackPage({
      name: target.page,
      params: {
        BillID: target.id || inPreview ? (row.id ?? row.BillID) : (row.BillID ?? row.id),
        ...(target.title && { title: target.title }),
      },
    }));
