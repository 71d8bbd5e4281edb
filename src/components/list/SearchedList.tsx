import { useCallback, type ComponentProps, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppColor } from '../ui/theme';
import type { CardLayout, Row } from './cards/card';
import type { Criteria } from './criteria';
import { FilteredList } from './FilteredList';
import type { ListRequest } from './listRequest';
import { Marked, SearchBar, useSearch, useSearched } from './search';
import { TabList, type CardProps } from './TabList';
import { numbered, usePages } from './usePages';

interface SearchedListProps extends Omit<ComponentProps<typeof FilteredList>, 'children'> {
  request: ListRequest;
  /** Draws a row. */
  card: ComponentType<CardProps<Row>>;
  layout?: CardLayout;
  placeholder?: string;
}

/** A list page with a search box and a filter drawer. A filter takes the place of a search. */
export const SearchedList = ({ request, card, layout, placeholder, ...page }: SearchedListProps) => (
  <FilteredList {...page}>
    {(criteria) => <Found {...{ criteria, request, card, layout, placeholder }} />}
  </FilteredList>
);

type FoundProps = Pick<SearchedListProps, 'request' | 'card' | 'layout' | 'placeholder'> & {
  criteria: Criteria;
};

function Found({ criteria, request, placeholder, ...list }: FoundProps) {
  const search = useSearch();
  const params = useSearched(criteria, search);
  const pages = usePages(
    useCallback((page) => request(params, page), [request, params]),
    { arrange: numbered, changes: [] },
  );
  return (
    <Marked search={search}>
      <View style={styles.page}>
        <SearchBar search={search} placeholder={placeholder} />
        <TabList pages={pages} {...list} />
      </View>
    </Marked>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: AppColor.MainGrey } });
