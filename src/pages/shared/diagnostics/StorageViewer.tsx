/*
 * Shows on demand what is stored on the device: nothing is read until the button is pressed. One
 * press reads the database rows and the key-value pairs, which then stand as two sections filtered
 * by name. Each entry becomes a card, with one line for each field where its value can be parsed
 * and the raw text in red where it can't. Both ways go through masked, which also gets the entry's
 * name.
 */
import { useMemo, useState } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { Btn } from '@/components/ui/Btn';
import { Text, TextInput } from '@/components/ui/Text';
import { AppColor, fontSizeMap, radius, space } from '@/components/ui/theme';
import { useNewest } from '@/components/useNewest';
import { masked } from './masked';
import { linesOf, savedRows, savedValues, type Stored } from './stored';

/** Shows what the app keeps on the phone, but for the secrets in it. */
export default function StorageViewer() {
  const [rows, setRows] = useState<Stored[]>([]);
  const [values, setValues] = useState<Stored[]>([]);
  const [search, setSearch] = useState('');
  const newest = useNewest();

  // Reads both sources side by side and sets them together. Each source turns its own failed reads
  // into missing entries, so one that can't be read doesn't keep the other from showing.
  const load = () =>
    newest(
      () => Promise.all([savedRows(), savedValues()]),
      ([rows, values]) => {
        setRows(rows);
        setValues(values);
      },
    );

  const sections = useMemo(() => {
    // A blank search gives an empty string, which the next line takes as no filter.
    const wanted = search.trim() && search.toLowerCase();
    // Both sides are in lower case, so ab finds xABc. An entry without a name is passed over while
    // a filter is set, instead of throwing.
    const matches = ({ name }: Stored) => !wanted || !!name?.toLowerCase().includes(wanted);
    // Sections without entries are dropped, header and all. The list's empty text appears only
    // when no section is left, which is also the case before the first load.
    return [
      { title: '筛选记录', data: rows.filter(matches) },
      { title: '键值数据', data: values.filter(matches) },
    ].filter(({ data }) => data.length);
  }, [rows, values, search]);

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
      <SectionList
        sections={sections}
        keyExtractor={({ id }) => id}
        renderSectionHeader={({ section }) => <Text style={styles.section}>{section.title}</Text>}
        renderItem={({ item }) => <Card {...item} />}
        stickySectionHeadersEnabled={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        ListEmptyComponent={<Text style={styles.empty}>没有匹配的数据</Text>}
      />
    </View>
  );
}

/**
 * The time is tested against undefined and not for truth, so a time of 0 is still shown.
 */
function Card(stored: Stored) {
  // Null means that the value isn't JSON or has no content to list; the card then falls back to
  // the stored text. An empty array, as from {}, is still truthy and shows no lines.
  const lines = linesOf(stored);
  return (
    <View style={styles.card}>
      <Text style={styles.name}>{stored.name}</Text>
      {stored.time !== undefined && <Text style={styles.time}>{`🕒 ${timeText(stored.time)}`}</Text>}
      <Text style={styles.label}>内容：</Text>
      {lines ? (
        lines.map((line, position) => (
          <Text key={position} selectable style={styles.line}>
            {line}
          </Text>
        ))
      ) : (
        <Text selectable style={[styles.line, styles.damaged]}>
          {String(masked(stored.value, stored.name))}
        </Text>
      )}
    </View>
  );
}

/**
 * A number that makes no valid date gives a dash, where toLocaleString would print Invalid Date.
 */
function timeText(time: number): string {
  const date = new Date(time);
  return Number.isNaN(date.getTime()) ? '-' : date.toLocaleString();
}

/**
 * damaged is laid over line and changes nothing but the colour.
 */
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
  list: { gap: space.sm, padding: 10, paddingBottom: space.xl },
  section: { marginTop: space.sm, marginLeft: space.md, color: AppColor.Color6 },
  empty: { marginTop: 120, textAlign: 'center', color: AppColor.ColorGrey },
  card: { gap: space.xs, padding: space.lg, borderRadius: radius.lg, backgroundColor: AppColor.ColorW },
  name: { fontSize: fontSizeMap.md, fontWeight: 'bold' },
  time: { fontSize: fontSizeMap.xs, color: AppColor.ColorGrey },
  label: { marginTop: space.xs, color: AppColor.Color6 },
  line: { fontSize: fontSizeMap.xs, lineHeight: 18 },
  damaged: { color: AppColor.colorRed },
});
