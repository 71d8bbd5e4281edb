import { Fragment, useEffect, useRef, useState, type ReactElement } from 'react';
import { createFilterParams, defaultsOf, type Criteria, type Defaults, type FilterParams } from './criteria';
import { FilterMainRoute, type FilterMainRouteProps } from './FilterMainRoute';
import { FilterDrawer } from './filters/FilterDrawer';
import { narrows } from './filters/narrows';
import type { Drawer } from './filters/types';
import { diffStorageParams, firstCriteria, knownParams, savedUnder } from './listRequest';

export interface FilteredListProps extends Omit<FilterMainRouteProps, 'list' | 'drawer'> {
  /** The type's defaults. */
  criteria: Defaults;
  drawer: Drawer;
  /** Criteria that the page was opened with. They take the place of the defaults; toggles only that of the saved ones. */
  given?: Criteria;
  /** The list over the criteria in force. Every change of them builds it anew. `filtering` tells that they leave something out. */
  children: (params: Criteria, filtered: boolean, filtering: boolean) => ReactElement;
}

interface Started {
  filters: FilterParams;
  params: Criteria;
  /** Counts the filters that were applied. */
  filtered: number;
}

const start = (criteria: Defaults, params: Criteria): Started => ({
  // The drawer edits all criteria, also where the page was opened with a few.
  filters: createFilterParams(criteria, { ...defaultsOf(criteria), ...params }),
  params,
  filtered: 0,
});

/** A list page with a filter drawer: it starts on the defaults and the toggles that the drawer has saved. */
export function FilteredList({
  criteria,
  drawer,
  given,
  children,
  filterOpen = true,
  ...frame
}: FilteredListProps) {
  const [started, setStarted] = useState(() => {
    const params = knownParams(firstCriteria(defaultsOf(criteria), given), savedUnder(drawer, given));
    return params && start(criteria, params);
  });
  const startedAtOnce = useRef(!!started);
  useEffect(() => {
    if (startedAtOnce.current) {
      startedAtOnce.current = false;
      return;
    }
    let wanted = true;
    diffStorageParams(firstCriteria(defaultsOf(criteria), given), savedUnder(drawer, given)).then(
      (params) => {
        if (wanted) setStarted(start(criteria, params));
      },
    );
    return () => {
      wanted = false;
    };
  }, [criteria, drawer, given]);

  if (!started) return <FilterMainRoute {...frame} filterOpen={filterOpen} list={<></>} drawer={<></>} />;
  const { filters, params, filtered } = started;
  const filtering = narrows(params, defaultsOf(criteria), drawer);
  return (
    <FilterMainRoute
      {...frame}
      {...{ filterOpen, filtering }}
      list={<Fragment key={filtered}>{children(params, filtered > 0, filtering)}</Fragment>}
      drawer={
        <FilterDrawer
          // Toggles that the page was opened with aren't the user's own.
          drawer={{ ...drawer, sqliteName: savedUnder(drawer, given) }}
          filters={filters}
          onApply={(edited) => setStarted({ filters, params: edited, filtered: filtered + 1 })}
        />
      }
    />
  );
}
