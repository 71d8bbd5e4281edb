import { useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Btn } from '@/components/ui/Btn';
import { Card } from '@/components/ui/Card';
import { EmptyState } from '@/components/ui/EmptyState';
import { Text, TextInput } from '@/components/ui/Text';
import { AppColor, edge, finger, radius, space } from '@/components/ui/theme';
import { useNewest } from '@/components/useNewest';
import { savedFilters } from '@/services/savedFilters';

type Stored = Awaited<ReturnType<typeof savedFilters.getAll>>[number];

/** Shows what the lists have saved on the phone. */
export default function StorageViewer() {
  const [rows, setRows] = useState<Stored[]>([]);
  const [search, setSearch] = useState('');
  const newest = useNewest();
  const load = () =>
    newest(
      () => savedFilters.getAll(),
      setRows,
      () => setRows([]),
    );

  const found = useMemo(() => {
    const wanted = search.trim() && search.toLowerCase();
    return wanted ? rows.filter(({ name }) => name?.toLowerCase().includes(wanted)) : rows;
  }, [rows, search]);

  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <Text kind="blockTitle" role="heading">
          📦 本地存储数据
        </Text>
        <View style={styles.tools}>
          <Btn title="查看存储" onPress={load} btnStyle={styles.load} />
          <TextInput
            value={search}
            onChangeText={setSearch}
            placeholder="搜索名称或内容..."
            autoCapitalize="none"
            autoCorrect={false}
            style={styles.search}
          />
        </View>
      </View>
      <FlatList
        data={found}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <StoredCard {...item} />}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        ListEmptyComponent={<EmptyState text="没有匹配的数据" />}
      />
    </View>
  );
}

function StoredCard({ name, time, value }: Stored) {
  const lines = linesOf(value);
  return (
    <Card style={styles.card}>
      <Text kind="blockTitle">{name}</Text>
      <Text kind="note">{`🕒 ${timeText(time)}`}</Text>
      <Text kind="label">内容：</Text>
      {(lines ?? [value]).map((line, position) => (
        <Text key={position} whole selectable kind="note" tone={lines ? 'plain' : 'red'}>
          {line}
        </Text>
      ))}
    </Card>
  );
}

/** One line for each field; none when the value can't be read. */
function linesOf(value: string): string[] | undefined {
  try {
    return Object.entries(JSON.parse(value) as object).map(
      ([key, field]) => `${key}: ${typeof field === 'object' ? JSON.stringify(field) : field}`,
    );
  } catch {
    return undefined;
  }
}

function timeText(time: number): string {
  const date = new Date(time);
  return Number.isNaN(date.getTime()) ? '-' : date.toLocaleString();
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: {
    gap: space.md,
    padding: edge.inside,
    borderBottomWidth: 1,
    borderBottomColor: AppColor.borderColor,
    backgroundColor: AppColor.ColorW,
  },
  tools: { flexDirection: 'row', gap: space.md },
  load: { marginTop: 0, height: finger, paddingVertical: 0, paddingHorizontal: space.lg },
  search: {
    flex: 1,
    minWidth: 0,
    height: finger,
    paddingHorizontal: space.md,
    borderRadius: radius.md,
    backgroundColor: AppColor.MainGrey,
  },
  list: { flexGrow: 1, paddingBottom: edge.card },
  card: { gap: space.xs },
});
