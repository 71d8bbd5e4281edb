/*
 * Puts its children into a scrolling page and shares two things with them by context: a set of
 * readings and the scroll window. The holder can send the page back to its top through the ref.
 */
import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { ScrollView } from 'react-native';
import { PullRefreshHeader } from '@/components/list/PullRefreshHeader';
import { ScrollWindowContext, useScrollWindow } from '@/components/list/scrollWindow';
import { usePageInsets } from '@/components/ui/pageInsets';
import { Readings, type Reading } from '../readings';

interface FigurePageProps {
  ref?: Ref<{ toTop: () => void }>;
  children: ReactNode;
}

/** A page of charts, rankings and figures. A pull reads all of them anew. */
export function FigurePage({ ref, children }: FigurePageProps) {
  const { bottom } = usePageInsets();
  // Made once, on the first render. A new set on a later render would lose the readings already
  // entered.
  const [readings] = useState(() => new Set<Reading>());
  const { window, props, toTop } = useScrollWindow();
  useImperativeHandle(ref, () => ({ toTop }), [toTop]);
  return (
    <Readings value={readings}>
      <ScrollWindowContext value={window}>
        <ScrollView
          {...props}
          showsVerticalScrollIndicator={false}
          refreshControl={<PullRefreshHeader />}
          contentContainerStyle={{ paddingBottom: bottom }}
        >
          {children}
        </ScrollView>
      </ScrollWindowContext>
    </Readings>
  );
}
