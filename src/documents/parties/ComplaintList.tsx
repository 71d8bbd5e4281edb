/*
 * Lists the complaints about one kind of party as cards, with a button for adding one. The rows
 * come page by page from the party's handler with List_FeedBack, and Save_FeedBack is named to
 * `usePages` as the change that concerns them. Card and button open the same page: with a `BillID`
 * it shows that complaint, without one the empty form.
 */
import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Row } from '@/components/list/cards/card';
import { RowCard } from '@/components/list/cards/parts';
import { FilterMainRoute } from '@/components/list/FilterMainRoute';
import { TabList, type CardProps } from '@/components/list/TabList';
import { rowCountOf, usePages } from '@/components/list/usePages';
import { AddButton } from '@/components/ui/AddButton';
import { Text } from '@/components/ui/Text';
import { space } from '@/components/ui/theme';
import { ask } from '@/services/ask';
import { textOf } from '@/services/format';
import { openPage } from '@/services/navigation';
import { ComplaintFilter } from './ComplaintFilter';
import { HighSearch } from './HighSearch';
import type { PartyProps } from './party';

/** What staff complain about in customers or suppliers. */
export default function ComplaintList({ party }: PartyProps) {
  return (
    <FilterMainRoute
      name={`${party.word}列表`}
      drawerName={party.list.drawerName}
      list={<Complaints party={party} />}
      drawer={<ComplaintFilter />}
    />
  );
}

/**
 * With a single option there is nothing to switch between, so `onChoose` goes straight to
 * `showFirst` and no choice is kept in state.
 */
const options = [{ Name: '全部', index: '' }];

function Complaints({ party: { handler, complaints } }: PartyProps) {
  const { page } = complaints;
  // Stays the same function while `handler` does, so that a mere render doesn't hand `usePages` a
  // different request.
  const request = useCallback(
    (pageindex: number) => ask(`${handler}?action=List_FeedBack`, { query: { pageindex } }),
    [handler],
  );
  const pages = usePages(request, { changes: [`${handler}?action=Save_FeedBack`] });

  // Memoized because a component made during rendering would otherwise be a new type each time,
  // and React would mount the cards again instead of updating them.
  const card = useMemo(
    () =>
      function ComplaintCard({ row }: CardProps<Row>) {
        // A row without an id opens the page with no parameters at all, because an empty `BillID`
        // would be taken for a saved complaint.
        const BillID = textOf(row.BillID);
        return (
          <RowCard onPress={() => openPage(page, BillID ? { BillID } : undefined)}>
            <View style={styles.head}>
              <Text kind="title" numberOfLines={1} style={styles.company}>
                {textOf(row.CompanyName)}
              </Text>
              <Text kind="note" style={styles.time}>
                {textOf(row.CreateTime)}
              </Text>
            </View>
            <Text kind="label">{textOf(row.Content)}</Text>
          </RowCard>
        );
      },
    [page],
  );
  return (
    <HighSearch options={options} chosen={options[0]} onChoose={pages.showFirst} total={rowCountOf(pages)}>
      <TabList {...{ pages, card }} underTotals />
      <AddButton label="新增投诉与建议" onPress={() => openPage(page)} />
    </HighSearch>
  );
}

/**
 * `flexShrink` lets a long name be cut to its one line instead of overflowing the card, and the
 * automatic margin pushes the time to the right edge, whether it shares the name's line or has one
 * of its own.
 */
const styles = StyleSheet.create({
  // The time goes below a name that leaves it no room.
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.sm },
  company: { flexShrink: 1 },
  time: { marginLeft: 'auto' },
});
