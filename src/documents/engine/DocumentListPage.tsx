/*
 * Connects a list definition to the shared filter frame and the list itself. `FilteredList` gets
 * the criteria, the drawer and what the route has given, and calls back with the parameters to
 * search by; these go to `BillListRoot` together with the requests and the tab position.
 */
import { useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { prepare } from '@/components/lazyPage';
import { BillListRoot } from '@/components/list/BillListRoot';
import type { Criteria } from '@/components/list/criteria';
import { FilteredList } from '@/components/list/FilteredList';
import { useTabPosition } from '@/components/list/TabStrip';
import { pageToCome } from '@/components/routes';
import { openPage } from '@/services/navigation';
import type { listRequests } from './requests';
import type { DocumentListProps, ListDefinition } from './types';

interface Props extends DocumentListProps {
  definition: ListDefinition;
  requests: ReturnType<typeof listRequests>;
}

/** The list of a document type. Filtering it leaves the tab in front where it is. */
export function DocumentListPage({ definition, requests, isNeedStatistics }: Props) {
  const { list, criteria, drawer } = definition;
  // `create` may be plain `true`: `more` is then still passed on, but opens no page.
  const { name, drawerName, create, filterOpen, takesCriteria } = list;
  const { params: given } = useRoute();
  const position = useTabPosition();
  // `useCallback` keeps the effect the same between renderings; a new function each time would run
  // it again while the page is in front.
  useFocusEffect(useCallback(() => prepare([pageToCome(list.page)]), [list.page]));
  return (
    <FilteredList
      {...{ name, drawerName, filterOpen, criteria, drawer }}
      given={takesCriteria ? (given as Criteria | undefined) : undefined}
      more={create && (() => create !== true && openPage(create))}
    >
      {(params) => <BillListRoot {...list} {...{ requests, params, position, isNeedStatistics }} />}
    </FilteredList>
  );
}
