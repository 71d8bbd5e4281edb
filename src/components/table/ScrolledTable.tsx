import { useEffect, useRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PullRefreshHeader } from '@/components/list/PullRefreshHeader';
import { ScrollWindowContext, useScrollWindow } from '@/components/list/scrollWindow';
import type { Retry } from '@/components/readings';
import { EmptyState } from '@/components/ui/EmptyState';
import { usePageInsets } from '@/components/ui/pageInsets';
import { Table } from './Table';
import { TableLabel } from './TableLabel';
import type { TableProps } from './tableProps';

interface ScrolledTableProps {
  table: TableProps;
  /** Loads the rows again: on a pull, or after a failure. */
  reload?: () => unknown;
  retry?: Retry;
  /** It is known that there are no rows. */
  isEmpty?: boolean;
  /** Number of the page whose rows are shown. Another one is read from its top. */
  page?: number;
  /** What the rows have been asked for with: so are those of another filter. */
  asked?: unknown;
  /** Above the titles; it scrolls away with the rows. */
  children?: ReactNode;
  foot?: ReactNode;
}

/** A table that fills a page: its titles stay at the top while the rows scroll. */
export function ScrolledTable({
  table,
  reload,
  retry,
  isEmpty,
  page = 1,
  asked,
  children,
  foot,
}: ScrolledTableProps) {
  const { bottom } = usePageInsets();
  const { window, props, toTop } = useScrollWindow();
  const { data } = table;

  const read = useRef({ page, asked });
  useEffect(() => {
    if (read.current.page !== page || read.current.asked !== asked) toTop();
    read.current = { page, asked };
  }, [data, asked]); // eslint-disable-line react-hooks/exhaustive-deps -- not before the rows of the page are there

  return (
    <ScrollWindowContext value={window}>
      <ScrollView
        {...props}
        showsVerticalScrollIndicator={false}
        stickyHeaderIndices={titles}
        stickyHeaderHiddenOnScroll
        refreshControl={reload && <PullRefreshHeader onRefresh={reload} />}
        contentContainerStyle={styles.content}
      >
        <View>{children}</View>
        <TableLabel {...table} />
        {data.length > 0 && <Table {...table} />}
        {data.length === 0 && isEmpty && <EmptyState onPress={retry} />}
        <View style={{ paddingBottom: bottom }}>{foot}</View>
      </ScrollView>
    </ScrollWindowContext>
  );
}

const titles = [1];

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
