/*
 * Lists the contacts with a search and lets the user choose one or several. Choosing has two
 * modes, told apart by isCheckMore: a tap either chooses one person and opens the card at once, or
 * ticks and unticks people until the header button opens it. checkPeople is shared by the ticks,
 * the count in the header and the card. Sending closes the card and shows an error, and no request
 * goes out.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useState } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { PullRefreshHeader } from '@/components/list/PullRefreshHeader';
import { useRecord } from '@/components/record/useRecord';
import { EmptyState } from '@/components/ui/EmptyState';
import { usePageInsets } from '@/components/ui/pageInsets';
import { WordButton } from '@/components/ui/Press';
import { SearchBox } from '@/components/ui/SearchBox';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import { useLeave } from '@/components/useLeave';
import { GetImList, type ImContact } from '@/services/channel';
import { showError } from '@/services/constants';
import { ContactDivider, ContactRow } from './ContactRow';
import { SendCard } from './SendCard';

/** Lets the user choose colleagues to share with. Nothing can be sent to them yet. */
export default function ShareBill() {
  const navigation = useNavigation();
  const { bottom } = usePageInsets();
  const leave = useLeave();
  const { content, retry } = useRecord('all', GetImList, { changes: [] });
  // Empty while nothing has been loaded; the retry button at the foot of the list depends on that.
  const contacts = content?.rows ?? [];
  const [search, setSearch] = useState('');
  const [isCheckMore, setIsCheckMore] = useState(false);
  // In the order of tapping, which is also the order of the names in the card.
  const [checkPeople, setCheckPeople] = useState<ImContact[]>([]);
  const [modalVisible, setModalVisible] = useState(false);

  // The header lies outside this component's tree, so its buttons are set anew whenever the state
  // they close over changes. Without checkPeople and isCheckMore among the dependencies they would
  // act on an old choice. As a layout effect it runs before the screen is painted.
  useLayoutEffect(() => {
    // Undoes one step for each press: first the ticks, then the mode, and only then is the page
    // left.
    const stepBack = () => {
      if (checkPeople.length) setCheckPeople([]);
      else if (isCheckMore) setIsCheckMore(false);
      else leave();
    };
    // With the mode on and nobody ticked, a press does nothing, so the card never opens empty from
    // here.
    const goOn = () => {
      if (!isCheckMore) setIsCheckMore(true);
      else if (checkPeople.length) setModalVisible(true);
    };
    const count = checkPeople.length ? `(${checkPeople.length})` : '';
    navigation.setOptions({
      title: '',
      headerLeft: () => <WordButton title="取消分享" tone="plain" onPress={stepBack} />,
      headerRight: () => (
        <WordButton
          title={isCheckMore ? `确定${count}` : '多选'}
          tone={isCheckMore ? 'blue' : 'plain'}
          onPress={goOn}
        />
      ),
    });
  }, [navigation, leave, isCheckMore, checkPeople]);

  // Keeps its identity until the mode changes, which spares the memoized rows a redraw at each
  // tick.
  const choose = useCallback(
    (contact: ImContact) => {
      // Toggles by id, since names can repeat. With 1 and 2 ticked, a tap on 2 leaves one other,
      // fewer than before, so it is unticked; a tap on 3 leaves both, so 3 is added at the end.
      setCheckPeople((now) => {
        if (!isCheckMore) return [contact];
        const others = now.filter(({ id }) => id !== contact.id);
        return others.length < now.length ? others : [...now, contact];
      });
      if (!isCheckMore) setModalVisible(true);
    },
    [isCheckMore],
  );
  // In the mode for several the ticks stay, so the user returns to the same choice; a single
  // choice is forgotten.
  const close = () => {
    setModalVisible(false);
    if (!isCheckMore) setCheckPeople([]);
  };
  const send = () => {
    close();
    showError();
  };

  // Spaces around the text don't count, and a text of spaces alone matches everybody. Upper and
  // lower case are told apart.
  const found = search === '' ? contacts : contacts.filter(({ Name }) => Name.includes(search.trim()));
  return (
    <View style={styles.page}>
      <SearchBox value={search} onChangeText={setSearch} placeholder="搜索" style={styles.search} />
      <SectionList
        sections={[
          { title: '近期选择', data: [] },
          { title: '所有', data: found },
        ]}
        keyExtractor={({ id }) => String(id)}
        renderSectionHeader={({ section }) => (
          <Text kind="note" role="heading" style={styles.caption}>
            {section.title}
          </Text>
        )}
        renderItem={({ item }) => (
          <ContactRow
            contact={item}
            ticked={isCheckMore ? checkPeople.some(({ id }) => id === item.id) : undefined}
            choose={choose}
          />
        )}
        renderSectionFooter={({ section }) =>
          search !== '' && !section.data.length ? <NotFound text={search} /> : null
        }
        ItemSeparatorComponent={ContactDivider}
        ListFooterComponent={retry && !contacts.length ? <EmptyState onPress={retry} /> : undefined}
        refreshControl={<PullRefreshHeader />}
        stickySectionHeadersEnabled={false}
        contentContainerStyle={{ paddingBottom: bottom }}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
      />
      {modalVisible && <SendCard people={checkPeople} onCancel={close} onSend={send} />}
    </View>
  );
}

const NotFound = ({ text }: { text: string }) => (
  <Text kind="label" style={styles.notFound}>
    未搜到&quot;<Text tone="blue">{text}</Text>&quot;相关结果
  </Text>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.ColorW },
  search: { marginHorizontal: edge.inside, marginVertical: space.sm },
  caption: {
    paddingHorizontal: edge.inside,
    paddingVertical: space.sm,
    backgroundColor: AppColor.MainGrey,
  },
  notFound: { paddingVertical: space.xl, textAlign: 'center' },
});
