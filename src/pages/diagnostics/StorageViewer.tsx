import { useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Btn } from '@/components/ui/Btn';
import { Text, TextInput } from '@/components/ui/Text';
import { AppColor, fontSizeMap, radius, space } from '@/components/ui/theme';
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
        <Text style={styles.heading}>📦 本地存储数据</Text>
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
        renderItem={({ item }) => <Card {...item} />}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        ListEmptyComponent={<Text style={styles.empty}>没有匹配的数据</Text>}
      />
    </View>
  );
}

function Card({ name, time, value }: Stored) {
  const lines = linesOf(value);
  return (
    <View style={styles.card}>
      <Text style={styles.name}>{name}</Text>
      <Text style={styles.time}>{`🕒 ${timeText(time)}`}</Text>
      <Text style={styles.label}>内容：</Text>
      {(lines ?? [value]).map((line, position) => (
        <Text key={position} selectable style={[styles.line, !lines && styles.damaged]}>
          {line}
        </Text>
      ))}
    </View>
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
    padding: space.lg,
    borderBottomWidth: 1,
    borderBottomColor: AppColor.borderColor,
    backgroundColor: AppColor.ColorW,
  },
  heading: { fontSize: fontSizeMap.lg, fontWeight: '600' },
  tools: { flexDirection: 'row', gap: space.md },
  load: { marginTop: 0, height: 40, paddingVertical: 0, paddingHorizontal: space.lg },
  search: {
    flex: 1,
    minWidth: 0,
    height: 40,
    paddingHorizontal: space.md,
    borderRadius: radius.md,
    backgroundColor: AppColor.MainGrey,
  },
  list: { gap: 10, padding: 10, paddingBottom: space.xl },
  empty: { marginTop: 120, textAlign: 'center', color: AppColor.ColorGrey },
  card: { gap: space.xs, padding: space.lg, borderRadius: radius.lg, backgroundColor: AppColor.ColorW },
  name: { fontSize: fontSizeMap.md, fontWeight: 'bold' },
  time: { fontSize: fontSizeMap.xs, color: AppColor.ColorGrey },
  label: { marginTop: space.xs, color: AppColor.Color6 },
  line: { fontSize: fontSizeMap.xs, lineHeight: 18 },
  damaged: { color: AppColor.colorRed },
});
