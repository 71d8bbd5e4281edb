import { useEffect, useRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PagingContainer } from '@/components/list/PagingContainer';
import { PullRefreshHeader } from '@/components/list/PullRefreshHeader';
import { ScrollWindowContext, useScrollWindow } from '@/components/list/scrollWindow';
import type { ListPages } from '@/components/list/usePages';
import { EmptyState } from '@/components/ui/EmptyState';
import { usePageInsets } from '@/components/ui/pageInsets';
import { FloorTotalPaging } from '@/services/rows';
import { Table } from './Table';
import { TableLabel } from './TableLabel';
import type { TableColumn, TableProps, TableRow } from './tableProps';
import { useTable } from './useTable';

interface PagedTableProps extends Pick<TableProps, 'containerItemHeight' | 'onItemPress'> {
  pages: ListPages<TableRow>;
  columns: TableColumn[];
  /** Rows of a page. */
  size?: number;
  /** Above the titles; it scrolls away with the rows. */
  children?: ReactNode;
}

/** A table that comes page by page. It loads its first page when it is mounted, and for each new request. */
export function PagedTable({ pages, columns, size = 20, children, ...settings }: PagedTableProps) {
  const { rows, total, currentPage, setCurrentPage, judgedEmpty, failed, load } = pages;
  const { bottom } = usePageInsets();
  const { window, props, toTop } = useScrollWindow();
  const table = useTable(columns, rows, settings);

  const asked = useRef<typeof load>(undefined);
  useEffect(() => {
    const isNew = asked.current !== load;
    asked.current = load;
    if (isNew && currentPage > 1) setCurrentPage(1);
    else load({ pageindex: currentPage });
  }, [load, currentPage, setCurrentPage]);

  // A new page is read from its top, as soon as its rows are there.
  const read = useRef(currentPage);
  useEffect(() => {
    if (read.current !== currentPage) toTop();
    read.current = currentPage;
  }, [rows]); // eslint-disable-line react-hooks/exhaustive-deps -- not before

  const reload = () => load({ pageindex: currentPage });
  return (
    <ScrollWindowContext value={window}>
      <ScrollView
        {...props}
        showsVerticalScrollIndicator={false}
        stickyHeaderIndices={titles}
        stickyHeaderHiddenOnScroll
        refreshControl={<PullRefreshHeader onRefresh={reload} />}
        contentContainerStyle={styles.content}
      >
        <View>{children}</View>
        <TableLabel {...table} />
        {rows.length > 0 && <Table {...table} />}
        {rows.length === 0 && judgedEmpty && <EmptyState onPress={failed ? reload : undefined} />}
        <View style={{ paddingBottom: bottom }}>
          {(rows.length > 0 || judgedEmpty) && (
            <PagingContainer
              total={FloorTotalPaging(total / size)}
              currentPage={currentPage}
              setCurrentPage={setCurrentPage}
            />
          )}
        </View>
      </ScrollView>
    </ScrollWindowContext>
  );
}

const titles = [1];

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
