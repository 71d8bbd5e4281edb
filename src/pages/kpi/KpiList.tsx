/*
 * Lists the people or departments of one KPI subject, with a search over their names. The route's
 * name picks the subject, which supplies the rows, the wording and the page that a row opens. The
 * row pressed is passed to that page as its params. Curve, score and change are constants, so they
 * are the same on every row.
 */
import { useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { BillListItemChart } from '@/components/list/cards/BillListItemChart';
import { RowCard } from '@/components/list/cards/parts';
import { SearchBar, useSearch } from '@/components/list/search';
import { TabList, type CardProps } from '@/components/list/TabList';
import { useOwnRows } from '@/components/list/useOwnRows';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, ink, radius, space } from '@/components/ui/theme';
import { openPage } from '@/services/navigation';
import { subjectOf, type KpiPerson } from './subjects';

/** Examples, the same for everybody. */
const halfYear = [100, 120, 210, 250, 320, 310, 270, 240, 130, 120, 100, 210];
/**
 * The twelve values twice over, 24 points in all. Kept outside the component, so every row and
 * render gets the same array.
 */
const curve = [...halfYear, ...halfYear];
const score = '80';
const change = '+0.97';

/** The people or departments of one kind, each with a score. */
export default function KpiList() {
  const { person, people, page } = subjectOf(useRoute().name);
  const search = useSearch();
  const pages = useOwnRows(people, search, 'name');
  // The card is a component type. Created anew on each render, it would make React unmount and
  // rebuild all rows with every letter typed in the search; with `useMemo` it changes only if
  // `page` does.
  const card = useMemo(
    () =>
      function KpiListItem({ row }: CardProps<KpiPerson>) {
        return (
          <RowCard onPress={() => openPage(page, row)}>
            <View style={styles.row}>
              <Text kind="title" numberOfLines={2} style={styles.name}>
                {row.name}
              </Text>
              <BillListItemChart datasets={curve} />
              <Text style={styles.score}>{score}</Text>
              <Text kind="title" tone="white" style={styles.change}>
                {change}
              </Text>
            </View>
          </RowCard>
        );
      },
    [page],
  );
  return (
    <View style={styles.page}>
      <SearchBar search={search} placeholder={`${person}名称`} />
      <View style={[styles.row, styles.titles]}>
        <Text kind="label" style={styles.name}>{`${person}名称`}</Text>
        <Text kind="label" style={styles.score}>
          分数
        </Text>
        <Text kind="label" style={styles.changeTitle}>
          涨跌幅
        </Text>
      </View>
      <TabList {...{ pages, card }} />
    </View>
  );
}

/**
 * Shared by the change and its heading, so that the column stays aligned when the width is
 * altered.
 */
const badge = { width: 72 };

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.MainGrey },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  titles: { paddingTop: space.md, paddingHorizontal: edge.text },
  name: { flex: 1 },
  score: { width: 40, textAlign: 'center' },
  change: {
    ...badge,
    paddingVertical: space.xs,
    textAlign: 'center',
    borderRadius: radius.sm,
    overflow: 'hidden',
    backgroundColor: ink.green,
  },
  changeTitle: { ...badge, textAlign: 'right' },
});
