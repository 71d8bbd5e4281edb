import { useState, type ReactNode, type Ref } from 'react';
import { ScrollView } from 'react-native';
import { PullRefreshHeader } from '@/components/list/PullRefreshHeader';
import { usePageInsets } from '@/components/ui/pageInsets';
import { Readings, type Reading } from '../readings';

/** A page of charts, rankings and figures. A pull reads all of them anew. */
export function FigurePage({ ref, children }: { ref?: Ref<ScrollView>; children: ReactNode }) {
  const { bottom } = usePageInsets();
  const [readings] = useState(() => new Set<Reading>());
  return (
    <Readings value={readings}>
      <ScrollView
        ref={ref}
        showsVerticalScrollIndicator={false}
        refreshControl={<PullRefreshHeader />}
        contentContainerStyle={{ paddingBottom: bottom }}
      >
        {children}
      </ScrollView>
    </Readings>
  );
}
