/*
 * Lists the user's business cards with a search bar and opens one on a press. The search state
 * feeds `useSearched`, whose params go into the page loader given to `usePages`; `TabList` then
 * draws those pages with `ContactsItem`. The frame comes from `FilterMainRoute`, whose drawer is
 * left empty here.
 */
import { useCallback } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { FilterMainRoute } from '@/components/list/FilterMainRoute';
import { SearchBar, useSearch, useSearched } from '@/components/list/search';
import { TabList, type CardProps } from '@/components/list/TabList';
import { usePages } from '@/components/list/usePages';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import { openPage } from '@/services/navigation';
import { businessCards, cardsFound, headingOf, type ContactCard } from './cards';
import { Portrait } from '../ui/Portrait';

/**
 * Kept outside the component so that `useSearched` is given the same object on every render.
 */
const nothing = {};
/**
 * Fills the `more` prop with a function that does nothing, as this list has no further action to
 * offer.
 */
const closed = () => undefined;

/** The business cards that the user keeps. */
export default function Contacts() {
  return (
    <FilterMainRoute
      name="名片夹"
      drawerName="ContactsBottomDrawer"
      list={<CardList />}
      drawer={<></>}
      more={closed}
    />
  );
}

function CardList() {
  const search = useSearch();
  const params = useSearched(nothing, search);
  // The loader changes only when the params do. Without the memo, `usePages` would get a new
  // function on each render and could not tell a new search from a mere redraw.
  const pages = usePages<ContactCard>(
    useCallback((page) => cardsFound(params, page), [params]),
    { changes: [businessCards] },
  );
  return (
    <View style={styles.page}>
      <SearchBar search={search} placeholder="搜索名片" />
      <TabList
        pages={pages}
        card={ContactsItem}
        ListHeaderComponent={
          <Text kind="blockTitle" role="heading" style={styles.heading}>
            所有名片<Text tone="quiet">（{pages.total}）</Text>
          </Text>
        }
      />
    </View>
  );
}

/**
 * Only the id is handed on, so the detail page reads the card itself and does not depend on the
 * copy in this row. The remark takes no space when empty, while the company may run to two lines.
 */
const ContactsItem = ({ row }: CardProps<ContactCard>) => (
  <Pressable
    accessibilityRole="button"
    onPress={() => openPage('ContactsDetail', { id: row.id })}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <Portrait name={headingOf(row)} size={60} />
    <View style={styles.texts}>
      <View style={styles.top}>
        <Text kind="title" numberOfLines={1} style={styles.name}>
          {headingOf(row)}
        </Text>
        <Text kind="note">{row.addTime}</Text>
      </View>
      {!!row.remark && <Text kind="label">{row.remark}</Text>}
      <Text kind="label" numberOfLines={2}>
        {row.company}
      </Text>
    </View>
  </Pressable>
);

/**
 * The dividing line belongs to `texts`, not to `row`, so it starts beside the portrait. The right
 * padding also sits inside `texts`, which lets the line run to the screen's edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.ColorW },
  heading: { paddingHorizontal: edge.inside, paddingVertical: space.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md, paddingLeft: edge.inside },
  pressed: { opacity: 0.6 },
  texts: {
    flex: 1,
    gap: space.xs,
    paddingVertical: space.md,
    paddingRight: edge.inside,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColor.LightGrey,
  },
  top: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  name: { flex: 1 },
});
