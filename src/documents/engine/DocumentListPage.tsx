import { useRoute } from '@react-navigation/native';
import { BillListRoot } from '@/components/list/BillListRoot';
import type { Criteria, CriteriaStore } from '@/components/list/criteria';
import { FilteredList } from '@/components/list/FilteredList';
import { useTabPosition } from '@/components/list/tabPosition';
import { openPage } from '@/services/navigation';
import { useUser } from '@/services/state';
import type { listRequests } from './requests';
import type { ListDefinition } from './types';

export interface DocumentListProps {
  /** Without it there is neither a totals request nor a totals bar. */
  isNeedStatistics?: boolean;
}

interface Props extends DocumentListProps {
  definition: ListDefinition;
  store: CriteriaStore;
  requests: ReturnType<typeof listRequests>;
}

/** The list of a document type. Filtering it leaves the tab in front where it is. */
export function DocumentListPage({ definition, store, requests, isNeedStatistics = true }: Props) {
  const { list, drawer } = definition;
  const { create, totals = true } = list;
  const { role } = useUser();
  const { params: given } = useRoute();
  const position = useTabPosition();
  const hasTotals = typeof totals === 'boolean' ? totals : !totals.except.some((other) => other === role);

  return (
    <FilteredList
      name={list.name}
      drawerName={list.drawerName}
      filterOpen={list.filterOpen}
      more={create && (() => create !== true && openPage(create))}
      store={store}
      drawer={drawer}
      given={list.takesCriteria ? (given as Criteria | undefined) : undefined}
    >
      {(params) => (
        <BillListRoot
          params={params}
          offset={position}
          GetLeftGetDate={requests.list}
          GetRightGetDate={list.documentsOnly ? undefined : requests.lines}
          GetStatisticsTotal={hasTotals ? requests.totals : undefined}
          isNeedStatistics={isNeedStatistics}
          Path={list.detail}
          title={list.word}
          docTitle={list.docTitle}
          TypeDanField={list.cardLines}
          TypeDanTopField={list.cardTop}
          TypeMXField={list.lineKeys}
          TypeMXTopField={list.lineTop}
          customMxFormattr={list.adjustGroups}
        />
      )}
    </FilteredList>
  );
}
