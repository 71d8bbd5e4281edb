import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { PullRefreshHeader } from './PullRefreshHeader';
import { ScrollWindowContext, useScrollWindow } from './scrollWindow';

interface CustomScrollViewProps {
  /** Called on every pull. The header closes at once: it doesn't wait for what this starts. */
  getDatas: () => void;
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
        stickyHeaderIndices={stickyHeaderIndices}
        refreshControl={<PullRefreshHeader onRefresh={() => void getDatas()} />}
      >
        {children}
      </ScrollView>
    </ScrollWindowContext>
  );
}
