import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SearchedTexts } from '@/components/list/SearchedTexts';
import { usePageInsets } from '@/components/ui/pageInsets';
import { IconButton, WordButton } from '@/components/ui/Press';
import { SearchBox } from '@/components/ui/SearchBox';
import { AppColor, edge, space } from '@/components/ui/theme';
import { useLeave } from '@/components/useLeave';
import { useStored } from '@/components/useStored';
import { closeKeyboard } from '@/platform/keyboard';
import { textOf } from '@/services/format';
import { usePageParams } from '@/services/navigation';
import { HotBoard } from './HotBoard';
import { SearchResults } from './SearchResults';

export interface SearchPageParams {
  /** Searched for at once. */
  PartNo?: string;
}

interface SearchHistoryEntry {
  value: string;
  /** When it was searched, in milliseconds. */
  t: number;
}

const most = 20;
const readHistory = (stored: unknown) =>
  Array.isArray(stored) ? (stored as SearchHistoryEntry[]).slice(0, most) : [];

/** Looks for a text in everything that the user may see. */
export default function SearchPage() {
  const navigation = useNavigation();
  const leave = useLeave();
  const { top } = usePageInsets();
  // An address gives the word "true" as a flag.
  const PartNo = textOf(usePageParams<SearchPageParams>().PartNo);
  const active = PartNo !== '';
  const [text, setText] = useState('');
  const [history, changeHistory] = useStored('S_History', readHistory);

  const [given, setGiven] = useState('');
  if (PartNo !== given) {
    setGiven(PartNo);
    setText(PartNo);
  }
  const remember = (wanted: string) =>
    changeHistory((now) => {
      const others = now.filter(({ value }) => value !== wanted).slice(0, most - 1);
      return [{ value: wanted, t: Date.now() }, ...others];
    });
  const rememberGiven = useEffectEvent(remember);
  useEffect(() => {
    if (PartNo) rememberGiven(PartNo);
  }, [PartNo]);

  // A browser that loads the page again finds the search in its address.
  const keep = (params: Partial<SearchPageParams>) => navigation.setParams(params as never);
  const searchPartNo = (wanted: string) => {
    if (!wanted) return;
    closeKeyboard();
    setText(wanted);
    // What is searched for anew is remembered as given.
    if (wanted === PartNo) remember(wanted);
    else keep({ PartNo: wanted });
  };
  const clearSearch = () => {
    setText('');
    keep({ PartNo: undefined });
  };

  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <View style={styles.bar}>
        <IconButton
          icon="ion/chevron-back"
          label="返回"
          size={26}
          onPress={active || text ? clearSearch : leave}
        />
        <SearchBox
          autoFocus={!PartNo}
          value={text}
          maxLength={30}
          placeholder="请输入关键词"
          onChangeText={setText}
          onClear={clearSearch}
          onSubmitEditing={({ nativeEvent }) => searchPartNo(nativeEvent.text.trim())}
          style={styles.box}
        />
        <WordButton title="搜索" onPress={() => searchPartNo(text.trim())} />
      </View>
      {active && <SearchResults text={text} />}
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={active && styles.hidden}
        contentContainerStyle={styles.content}
      >
        <SearchedTexts
          title="历史搜索"
          texts={history.map(({ value }) => value)}
          onChoose={searchPartNo}
          onClear={() => changeHistory(() => [])}
        />
        <HotBoard onSearch={searchPartNo} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.ColorW },
  bar: { flexDirection: 'row', alignItems: 'center', paddingVertical: space.sm, paddingRight: space.xs },
  box: { flex: 1 },
  hidden: { display: 'none' },
  content: { paddingHorizontal: edge.inside, paddingBottom: space.xl },
});
