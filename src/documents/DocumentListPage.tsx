/*
 * Shows the filterable list of one document type. The criteria come either from the effect, which
 * runs on opening and whenever the route brings other parameters, or from the drawer when a filter
 * is applied. Both end in `setParams`, whose state feeds the list; until it is first called, an
 * empty fragment stands in the list's place.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { BillListRoot } from '@/components/list/BillListRoot';
import { startOver, type Criteria, type CriteriaStore } from '@/components/list/criteria';
import { FilterDrawer } from '@/components/list/filters/FilterDrawer';
import { FilterMainRoute } from '@/components/list/FilterMainRoute';
import { diffStorageParams } from '@/components/list/listRequest';
import { useTabPosition } from '@/components/list/TabPager';
import { openPage } from '@/services/navigation';
import { useUser } from '@/services/state';
import type { documentRequests } from './requests';
import type { DocumentDefinition } from './types';

export interface DocumentListProps {
  /** Without it there is neither a totals request nor a totals bar. */
  isNeedStatistics?: boolean;
}

interface Props extends DocumentListProps {
  definition: DocumentDefinition;
  store: CriteriaStore;
  requests: ReturnType<typeof documentRequests>;
}

/** Every change of the criteria starts the list afresh; the tab in front stays in front. */
export function DocumentListPage({ definition, store, requests, isNeedStatistics = true }: Props) {
  const { list, drawer } = definition;
  const { role } = useUser();
  const route = useRoute();
  // Held here, above the keyed list, so it outlives the remounts that new criteria cause.
  const position = useTabPosition();
  const [start, setStart] = useState<{ params: Criteria; number: number }>();
  // `number` is the key of the list. The first criteria give 1, the next 2, so even equal criteria
  // mount a new list, with nothing left of the old one's state.
  const setParams = (params: Criteria) => setStart((last) => ({ params, number: (last?.number ?? 0) + 1 }));

  useEffect(() => {
    const given = list.takesCriteria ? (route.params as Criteria | undefined) : undefined;
    const { SearchCriteriaRestart, setInfo } = store;
    // The drawer shows what is in force: what was left in it from before would slip into the next search.
    startOver(store);
    // An empty object from the route counts as no criteria: the store's own are used then, as they
    // are for types that don't take any.
    diffStorageParams({
      setParams,
      setInfo,
      SearchCriteriaRestart: given && Object.keys(given).length ? given : SearchCriteriaRestart,
      sqliteName: drawer.sqliteName,
    });
  }, [list, drawer, store, route.params]);

  const totals = list.totals ?? true;
  // `totals` is a boolean or names the roles that go without: with `except` holding the user's
  // role this is false, and the list gets no totals request. Left out, it counts as true.
  const hasTotals = typeof totals === 'boolean' ? totals : !totals.except.some((other) => other === role);

  return (
    <FilterMainRoute
      name={list.name}
      drawerName={list.drawerName}
      filterOpen
      more={list.create && (() => openPage(list.create!))}
      list={
        start ? (
          <BillListRoot
            key={start.number}
            params={start.params}
            offset={position}
            GetLeftGetDate={requests.list}
            GetRightGetDate={requests.lines}
            GetStatisticsTotal={hasTotals ? requests.totals : undefined}
            isNeedStatistics={isNeedStatistics}
            Path={list.detail}
            title={list.word}
            TypeDanField={list.cardLines}
            TypeDanTopField={list.cardTop}
            TypeMXField={list.lineKeys}
            TypeMXTopField={list.lineTop}
          />
        ) : (
          <></>
        )
      }
      drawer={<FilterDrawer drawer={drawer} store={store} onApply={setParams} />}
    />
  );
}
