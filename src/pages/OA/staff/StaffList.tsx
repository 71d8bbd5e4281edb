import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Pager } from '@/components/list/Pager';
import { SearchBar, useSearch, type Search } from '@/components/list/search';
import { TabList } from '@/components/list/TabList';
import { TabStrip, useTabPosition } from '@/components/list/TabStrip';
import { useOwnRows } from '@/components/list/useOwnRows';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import { usePageParams } from '@/services/navigation';
import { staffLists, type StaffTab } from './lists';

export interface StaffListParams {
  /** The tab to open on, counted from 0. */
  offset?: number;
}

/** Colleagues: all of them, or those with whom something is to be done. */
export default function StaffList() {
  const { placeholder, counted, tabs } = staffLists[useRoute().name];
  const { offset } = usePageParams<StaffListParams>();
  const position = useTabPosition(Math.min(Number(offset) || 0, tabs.length - 1));
  const search = useSearch();
  return (
    <View style={styles.page}>
      {placeholder && <SearchBar search={search} placeholder={placeholder} />}
      {tabs.length > 1 && (
        <TabStrip
          position={position}
          titles={tabs.map(({ title = '' }) => title)}
          counts={counted ? tabs.map(({ rows }) => rows.length) : undefined}
        />
      )}
      <Pager position={position}>
        {tabs.map((tab, place) => (
          <Colleagues key={place} {...tab} search={search} />
        ))}
      </Pager>
    </View>
  );
}

function Colleagues({ rows, card, search }: StaffTab & { search: Search }) {
  const pages = useOwnRows(rows, search, 'Name', 'Email', 'Mobile');
  return (
    <TabList
      {...{ pages, card }}
      ListHeaderComponent={<Text kind="label" style={styles.count}>{`共${pages.total}条记录`}</Text>}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.MainGrey },
  count: { paddingTop: space.sm, paddingHorizontal: edge.text },
});
