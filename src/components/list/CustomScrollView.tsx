import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { PullRefreshHeader } from './PullRefreshHeader';
import { ScrollWindowContext, useScrollWindow } from './scrollWindow';

interface CustomScrollViewProps {
  /** What a pull does besides reading the page anew. The header closes at once: it doesn't wait for any of it. */
  getDatas?: () => unknown;
  stickyHeaderIndices?: number[];
  children: ReactNode;
}

export function CustomScrollView({ getDatas, stickyHeaderIndices, children }: CustomScrollViewProps) {
  const { window, props } = useScrollWindow();
  return (
    <ScrollWindowContext value={window}>
      <ScrollView
        {...props}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        stickyHeaderIndices={stickyHeaderIndices}
        refreshControl={<PullRefreshHeader onRefresh={() => void getDatas?.()} />}
      >
        {children}
      </ScrollView>
    </ScrollWindowContext>
  );
}

/** An empty state stands in the middle of the page. */
const styles = StyleSheet.create({ content: { flexGrow: 1 } });
