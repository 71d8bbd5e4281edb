import { Fragment, useEffect, useState, type ReactElement } from 'react';
import { startOver, type Criteria, type CriteriaStore } from './criteria';
import { FilterMainRoute, type FilterMainRouteProps } from './FilterMainRoute';
import { FilterDrawer } from './filters/FilterDrawer';
import type { Drawer } from './filters/types';
import { diffStorageParams } from './listRequest';

interface FilteredListProps extends Omit<FilterMainRouteProps, 'list' | 'drawer'> {
  store: CriteriaStore;
  drawer: Drawer;
  /** Criteria that the page was opened with. Any at all take the place of the defaults. */
  given?: Criteria;
  /** The list over the criteria in force. Every change of them builds it anew. */
  children: (params: Criteria) => ReactElement;
}

/** A list page with a filter drawer: it starts on the defaults and the toggles that the drawer has saved. */
export function FilteredList({
  store,
  drawer,
  given,
  children,
  filterOpen = true,
  ...frame
}: FilteredListProps) {
  const [start, setStart] = useState<{ params: Criteria; number: number }>();
  const setParams = (params: Criteria) => setStart((last) => ({ params, number: (last?.number ?? 0) + 1 }));

  useEffect(() => {
    // The drawer shows what is in force: what was left in it from before would slip into the next search.
    startOver(store);
    diffStorageParams({
      setParams,
      setInfo: store.setInfo,
      SearchCriteriaRestart: given && Object.keys(given).length ? given : store.SearchCriteriaRestart,
      sqliteName: drawer.sqliteName,
    });
  }, [store, drawer, given]);

  return (
    <FilterMainRoute
      {...frame}
      filterOpen={filterOpen}
      list={start ? <Fragment key={start.number}>{children(start.params)}</Fragment> : <></>}
      // What is typed before the list has started would give way to the criteria that it starts on.
      drawer={start ? <FilterDrawer drawer={drawer} store={store} onApply={setParams} /> : <></>}
    />
  );
}
