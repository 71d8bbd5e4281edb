import { FilteredList } from '@/components/list/FilteredList';
import { openPage } from '@/services/navigation';
import { Parties } from './Parties';
import type { PartyProps } from './party';

/** All customers or suppliers. */
export default function PartyList({ party }: PartyProps) {
  const { word, list, criteria, drawer } = party;
  return (
    <FilteredList
      {...{ criteria, drawer }}
      name={word}
      drawerName={list.drawerName}
      more={() => openPage(list.create)}
    >
      {(params) => <Parties {...{ party, params }} />}
    </FilteredList>
  );
}
