import { useEffect, type ReactNode } from 'react';
import { PagingContainer } from '@/components/list/PagingContainer';
import { pageSize, type ListPages } from '@/components/list/usePages';
import { FloorTotalPaging } from '@/services/rows';
import { ScrolledTable } from './ScrolledTable';
import type { TableColumn, TableProps, TableRow } from './tableProps';
import { useTable } from './useTable';

interface PagedTableProps extends Pick<TableProps, 'containerItemHeight' | 'onItemPress'> {
  pages: ListPages<TableRow>;
  columns: TableColumn[];
  /** Above the titles; it scrolls away with the rows. */
  children?: ReactNode;
}

/** A table that comes page by page. It loads its first page when it is mounted, and for each new request. */
export function PagedTable({ pages, columns, children, ...settings }: PagedTableProps) {
  const { rows, total, currentPage, asked, setCurrentPage, showFirst, judgedEmpty, reload, retry } = pages;
  useEffect(showFirst, [showFirst]);

  return (
    <ScrolledTable
      table={useTable(columns, rows, settings)}
      {...{ reload, retry }}
      isEmpty={judgedEmpty || !!retry}
      page={currentPage}
      asked={asked}
      foot={
        // The user may see no row of a page, and have to go on from there.
        (total > 0 || currentPage > 1) && (
          <PagingContainer
            total={FloorTotalPaging(total / pageSize)}
            currentPage={currentPage}
            setCurrentPage={setCurrentPage}
          />
        )
      }
    >
      {children}
    </ScrolledTable>
  );
}
