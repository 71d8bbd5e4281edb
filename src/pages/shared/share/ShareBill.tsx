/*
 * Lets the user pick contacts, one with a single tap or several with ticks, and shows them in a
 * card for confirmation. The contacts are fetched when the page appears and again on a pull, both
 * through load. What has been picked lives in checkPeople, from which the rows take their ticks,
 * the header its count and the card its names. The header buttons move through the steps: into the
 * mode for several, on to the card, and back out again.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { Platform, Pressable, SectionList, StyleSheet, View, type ViewStyle } from 'react-native';
import { getParams } from '@/components/list/listRequest';
import { PullRefreshHeader } from '@/components/list/PullRefreshHeader';
import { Icon } from '@/components/ui/Icon';
import { Text, TextInput } from '@/components/ui/Text';
import { AppColor, fontSizeMap, radius, space } from '@/components/ui/theme';
import { useNewest } from '@/components/useNewest';
import { GetImList, type Contact } from '@/services/channel';
import { showError } from '@/services/constants';
import { recordsOf } from '@/services/options';
import { ContactRow } from './ContactRow';
import { SendCard } from './SendCard';

/** Lets the user choose colleagues to share with. Nothing can be sent to them yet. */
export default function ShareBill() {
  const navigation = useNavigation();
  const [contacts, setContacts] = useState<Contact[]>([]);
  const [search, setSearch] = useState('');
  const [isCheckMore, setIsCheckMore] = useState(false);
  // Whole contacts and not ids, because the card needs their names. A choice made before a reload
  // keeps the older objects, and the ticks still match by id.
  const [checkPeople, setCheckPeople] = useState<Contact[]>([]);
  const [modalVisible, setModalVisible] = useState(false);

  const newest = useNewest();
  // Has to stay the same function between renders, because the effect below runs again whenever it
  // changes. The cast checks nothing: each record needs an id, by which rows are keyed and ticked.
  const load = useCallback(
    () =>
      newest(
        () => GetImList({ formData: getParams() }),
        (reply) => setContacts(recordsOf(reply) as unknown as Contact[]),
      ),
    [newest],
  );
  // void drops the returned value, since React would take anything that an effect returns for its
  // cleanup function.
  useEffect(() => void load(), [load]);

  // Hands the header new buttons after each change of mode or choice, because the old ones still
  // close over the former state.
  useLayoutEffect(() => {
    // With two people ticked it takes three presses to leave: one clears the ticks, one ends the
    // mode, one goes back.
    const stepBack = () => {
      if (checkPeople.length) setCheckPeople([]);
      else if (isCheckMore) setIsCheckMore(false);
      else navigation.goBack();
    };
    // The same button first turns the mode on and later confirms; without a choice, confirming
    // does nothing.
    const goOn = () => {
      if (!isCheckMore) setIsCheckMore(true);
      else if (checkPeople.length) setModalVisible(true);
    };
    // Two ticks make the button read 确定(2), and without any it is plain 确定.
    const count = checkPeople.length ? `(${checkPeople.length})` : '';
    navigation.setOptions({
      title: '',
      headerLeft: () => <HeaderText text="取消分享" onPress={stepBack} style={styles.headerLeft} />,
      headerRight: () => (
        <HeaderText text={isCheckMore ? `确定${count}` : '多选'} isMain={isCheckMore} onPress={goOn} />
      ),
    });
  }, [navigation, isCheckMore, checkPeople]);

  const choose = useCallback(
    (contact: Contact) => {
      // An updater function, so that quick taps build on each other and not on the choice of the
      // last render. If leaving out the tapped id makes the list shorter, the person was ticked
      // and is now taken out; otherwise the person goes to the end.
      setCheckPeople((now) => {
        if (!isCheckMore) return [contact];
        const others = now.filter(({ id }) => id !== contact.id);
        return others.length < now.length ? others : [...now, contact];
      });
      // Set together with the choice above, so the card already has its person when it first
      // appears.
      if (!isCheckMore) setModalVisible(true);
    },
    [isCheckMore],
  );
  // Serves for cancelling and sending alike. Ticks survive it, but a single choice doesn't, as no
  // row would show that it is still there.
  const close = () => {
    setModalVisible(false);
    if (!isCheckMore) setCheckPeople([]);
  };
  // Closes the card first, so the message doesn't appear over an open dialog.
  const send = () => {
    close();
    showError();
  };

  // The text is matched as typed, spaces and case included. A contact without a name is listed
  // while the search is empty and drops out as soon as something is typed.
  const found = search === '' ? contacts : contacts.filter(({ Name }) => Name?.includes(search));
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <Icon name="ion/search" size={18} color={AppColor.ColorGrey} />
        <TextInput value={search} onChangeText={setSearch} placeholder="搜索" style={styles.input} />
      </View>
      <SectionList
        sections={[
          { title: '近期选择', data: [] },
          { title: '所有', data: found },
        ]}
        keyExtractor={({ id }) => String(id)}
        renderSectionHeader={({ section }) => <Text style={styles.caption}>{section.title}</Text>}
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
        refreshControl={<PullRefreshHeader onRefresh={load} />}
        stickySectionHeadersEnabled={false}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
      />
      {modalVisible && <SendCard people={checkPeople} onCancel={close} onSend={send} />}
    </View>
  );
}

interface HeaderTextProps {
  text: string;
  /**
   * Draws the text in the main colour, which the page uses for the confirm button.
   */
  isMain?: boolean;
  onPress: () => void;
  style?: ViewStyle;
}

/**
 * hitSlop widens the area that takes the press beyond the small text, without moving the layout.
 */
function HeaderText({ text, isMain = false, onPress, style }: HeaderTextProps) {
  return (
    <Pressable accessibilityRole="button" hitSlop={space.md} onPress={onPress} style={style}>
      <Text style={[styles.headerText, isMain && styles.main]}>{text}</Text>
    </Pressable>
  );
}

/**
 * Repeats the search exactly as typed, set off in the main colour.
 */
const NotFound = ({ text }: { text: string }) => (
  <Text style={styles.notFound}>
    未搜到&quot;<Text style={styles.main}>{text}</Text>&quot;相关结果
  </Text>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.ColorW },
  // A phone's own header keeps that distance by itself.
  headerLeft: { marginLeft: Platform.select({ web: space.lg }) },
  headerText: { fontSize: fontSizeMap.md },
  main: { color: AppColor.MianColor },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: 40,
    marginHorizontal: space.lg,
    marginVertical: space.sm,
    paddingHorizontal: space.md,
    borderRadius: radius.pill,
    backgroundColor: AppColor.MainGrey,
  },
  input: { flex: 1, minWidth: 0, height: '100%' },
  caption: {
    paddingHorizontal: space.lg,
    paddingVertical: space.sm,
    fontSize: fontSizeMap.xs,
    color: AppColor.ColorGrey,
    backgroundColor: AppColor.MainGrey,
  },
  notFound: { paddingVertical: space.xl, textAlign: 'center', color: AppColor.Color6 },
});
