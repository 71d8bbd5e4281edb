/*
 * Switches between former searches and the results of the present one. `text` follows the typing,
 * while `searched` changes only on a search, so results stay in view as the next text is typed.
 * Status and project are held here and so outlast the results.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HeaderSearchView } from '@/components/list/HeaderSearchView';
import { SearchedTexts } from '@/components/list/SearchedTexts';
import { edge } from '@/components/ui/theme';
import { useStored } from '@/components/useStored';
import type { Option } from '@/services/options';
import type { Status } from './requests';
import { Tasks } from './Tasks';

/**
 * Anything stored that isn't an array counts as no history.
 */
const readTexts = (stored: unknown) => (Array.isArray(stored) ? (stored as string[]) : []);

/** Finds tasks by a text, and remembers it. */
export default function TaskSearch() {
  const [text, setText] = useState('');
  /** Each search is a new one, though the text be the same. */
  const [searched, setSearched] = useState<{ text: string }>();
  const [status, setStatus] = useState<Status>('全部');
  const [category, setCategory] = useState<Option>();
  const [history, changeHistory] = useStored('BacklogHistorySearch', readTexts);

  // A blank text does nothing. The newest goes first without a duplicate: searching 'b' in ['a',
  // 'b', 'c'] leaves ['b', 'a', 'c']. Spaces are kept, so 'b ' is an entry of its own.
  const search = (wanted: string) => {
    if (!wanted.trim()) return;
    setText(wanted);
    setSearched({ text: wanted });
    changeHistory((now) => [wanted, ...now.filter((other) => other !== wanted)]);
  };
  // Emptying the box brings the history back.
  const type = (typed: string) => {
    setText(typed);
    if (!typed.trim()) setSearched(undefined);
  };
  return (
    <View style={styles.page}>
      <HeaderSearchView autoFocus placeholder="请输入任务名称" text={text} setText={type} onSearch={search} />
      {searched ? (
        <Tasks searched={searched} {...{ status, category }} onStatus={setStatus} onCategory={setCategory} />
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.history}>
          <SearchedTexts
            title="最近搜索"
            texts={history}
            onChoose={search}
            onClear={() => changeHistory(() => [])}
          />
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, history: { padding: edge.inside } });
