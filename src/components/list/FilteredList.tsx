import { Fragment, useEffect, useState, type ReactElement } from 'react';
import { createFilterParams, type Criteria, type FilterParams } from './criteria';
import { FilterMainRoute, type FilterMainRouteProps } from './FilterMainRoute';
import { FilterDrawer } from './filters/FilterDrawer';
import type { Drawer } from './filters/types';
import { diffStorageParams } from './listRequest';

interface FilteredListProps extends Omit<FilterMainRouteProps, 'list' | 'drawer'> {
  /** The type's defaults. */
  criteria: Criteria;
  drawer: Drawer;
  /** Criteria that the page was opened with. Any at all take the place of the defaults. */
  given?: Criteria;
  /** The list over the criteria in force. Every change of them builds it anew. */
  children: (params: Criteria) => ReactElement;
}

interface Started {
  filters: FilterParams;
  params: Criteria;
  /** Another one for every start. */
  turn: number;
}

/** A list page with a filter drawer: it starts on the defaults and the toggles that the drawer has saved. */
export function FilteredList({
  criteria,
  drawer,
  given,
  children,
  filterOpen = true,
  ...frame
}: FilteredListProps) {
  const [started, setStarted] = useState<Started>();
  const begin = (filters: FilterParams, params: Criteria) =>
    setStarted((last) => ({ filters, params, turn: (last?.turn ?? 0) + 1 }));
  useEffect(() => {
    let wanted = true;
    const base = given && Object.keys(given).length ? given : criteria;
    diffStorageParams(base, drawer.sqliteName).then((params) => {
      if (wanted) begin(createFilterParams(criteria, params), params);
    });
    return () => {
      wanted = false;
    };
  }, [criteria, drawer, given]);

  if (!started) return <FilterMainRoute {...frame} filterOpen={filterOpen} list={<></>} drawer={<></>} />;
  const { filters, params, turn } = started;
  return (
    <FilterMainRoute
      {...frame}
      filterOpen={filterOpen}
      list={<Fragment key={turn}>{children(params)}</Fragment>}
      drawer={<FilterDrawer drawer={drawer} filters={filters} onApply={(edited) => begin(filters, edited)} />}
    />
  );
}
