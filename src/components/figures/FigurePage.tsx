import { useState, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { PullRefreshHeader } from '@/components/list/PullRefreshHeader';
import { usePageInsets } from '@/components/ui/pageInsets';
import { Reloads } from './useFigures';

/** A page of charts, rankings and figures. A pull reads all of them anew. */
export function FigurePage({ children }: { children: ReactNode }) {
  const { bottom } = usePageInsets();
  const [reloads] = useState(() => new Set<() => Promise<void>>());
  const reloadAll = () => Promise.all([...reloads].map((reload) => reload()));
  return (
    <Reloads value={reloads}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={<PullRefreshHeader onRefresh={reloadAll} />}
        contentContainerStyle={{ paddingBottom: bottom }}
      >
        {children}
      </ScrollView>
    </Reloads>
  );
}
