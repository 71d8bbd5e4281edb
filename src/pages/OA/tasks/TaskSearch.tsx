import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HeaderSearchView } from '@/components/list/HeaderSearchView';
import { SearchedTexts } from '@/components/list/SearchedTexts';
import { edge } from '@/components/ui/theme';
import { getItem_Ls, setItem_Ls } from '@/services/storage';
import type { Status } from './requests';
import { Tasks } from './Tasks';

const BacklogHistorySearch = 'BacklogHistorySearch';

/** Finds tasks by a text, and remembers it. */
export default function TaskSearch() {
  const [text, setText] = useState('');
  const [searched, setSearched] = useState('');
  const [status, setStatus] = useState<Status>('全部');
  const [history, setHistory] = useState<string[]>([]);
  useEffect(() => {
    getItem_Ls<string[]>(BacklogHistorySearch).then(
      (stored) => Array.isArray(stored) && setHistory(stored),
      () => undefined,
    );
  }, []);

  const remember = (texts: string[]) => {
    setHistory(texts);
    setItem_Ls(BacklogHistorySearch, texts).catch(() => undefined);
  };
  const search = (wanted: string) => {
    if (!wanted.trim()) return;
    setText(wanted);
    setSearched(wanted);
    remember([wanted, ...history.filter((other) => other !== wanted)]);
  };
  const type = (typed: string) => {
    setText(typed);
    if (!typed.trim()) setSearched('');
  };
  return (
    <View style={styles.page}>
      <HeaderSearchView placeholder="请输入任务名称" text={text} setText={type} onSearch={search} />
      {searched ? (
        <Tasks text={searched} status={status} onStatus={setStatus} />
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.history}>
          <SearchedTexts title="最近搜索" texts={history} onChoose={search} onClear={() => remember([])} />
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, history: { padding: edge.inside } });
