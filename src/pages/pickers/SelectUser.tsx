import { useCallback, useEffect, useMemo, useState } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import { CustomScrollFlatlist } from '@/components/list/CustomScrollFlatlist';
import type { PartyType } from '@/components/list/filters/types';
import { HeaderSearchView } from '@/components/list/HeaderSearchView';
import { Btn } from '@/components/ui/Btn';
import { Foot } from '@/components/ui/Foot';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import { Tick } from '@/components/ui/Tick';
import { useLoader } from '@/components/useLoader';
import { useSteady } from '@/platform/useSteady';
import { useLeave } from '@/components/useLeave';
import { $ShowToast } from '@/services/events';
import { joinedIn, textOf } from '@/services/format';
import { usePageParams } from '@/services/navigation';
import { rowsOf } from '@/services/rows';
import { partyLists } from './parties';

type Party = Record<string, unknown>;

export interface SelectCusParams {
  type: PartyType;
  /** Called with the ticked rows. */
  select?: (rows: Party[]) => void;
  /** Names that start ticked, joined by "," where several may be chosen. */
  check?: string;
  /** Theirs, in the same order, where they are known: two colleagues may share a name. */
  ids?: string;
  /** Only for lists that come whole: an early search of others would lose who was chosen before. */
  multipleSelect?: boolean;
  /** The customer whose contacts are listed. */
  cusid?: string;
}

const none: Party[] = [];

/** Tell the rows apart: not every list names an id, or one of its own for each row. */
function keysOf(rows: readonly Party[], idKey: string, nameKey: string): string[] {
  const seen = new Map<string, number>();
  return rows.map((row) => {
    const key = `${textOf(row[idKey])} ${textOf(row[nameKey])}`;
    const count = seen.get(key) ?? 0;
    seen.set(key, count + 1);
    return `${key} ${count}`;
  });
}

/** Lets a filter or a form pick customers, suppliers, banks, contacts or colleagues. */
export default function SelectUser() {
  const leave = useLeave();
  const {
    type = 'companyname',
    select,
    check = '',
    ids = '',
    multipleSelect = false,
    cusid,
  } = usePageParams<SelectCusParams>();
  const { word, idKey, nameKey, request, comesWhole } = partyLists[type] ?? partyLists.companyname;

  const { of, content, read, retry } = useLoader<string, Party[]>({ changes: [], pulled: false });
  const rows = useMemo(() => {
    if (!content || !multipleSelect) return content ?? none;
    const [chosen, names] = [ids, check].map(joinedIn);
    const others = chosen.flatMap((id, place): Party[] => {
      if (content.some((row) => textOf(row[idKey]) === id)) return [];
      return [{ [idKey]: id, [nameKey]: names.length === chosen.length ? names[place] : id }];
    });
    // The list may lack who was chosen before: the user himself, or somebody who has left.
    return [...others, ...content];
  }, [content, multipleSelect, ids, check, idKey, nameKey]);
  const [typed, setTyped] = useState('');
  const [page, setPage] = useState(1);

  const search = useCallback(
    (text: string) => read(text, async () => rowsOf(await request(text, cusid))),
    [read, request, cusid],
  );
  useEffect(() => {
    // On Android the page slides in first.
    const timer = setTimeout(search, Platform.OS === 'android' ? 300 : 0, '');
    return () => clearTimeout(timer);
  }, [search]);
  /** A pull or another page brings back the whole list: what was searched for no longer holds. */
  const reload = () => {
    setTyped('');
    return search('');
  };

  const keys = useMemo(() => keysOf(rows, idKey, nameKey), [rows, idKey, nameKey]);
  /** They outlive a search: what was ticked may be out of sight. */
  const [ticked, setTicked] = useState<ReadonlyMap<string, Party>>();
  if (!ticked && rows.length && (comesWhole || of === '')) {
    // What was chosen before is found in the whole list.
    const [key, wanted] = ids ? [idKey, ids] : [nameKey, check];
    const places = (multipleSelect ? joinedIn(wanted) : [wanted]).map((text) =>
      rows.findIndex((row) => text !== '' && textOf(row[key]) === text),
    );
    setTicked(new Map(places.flatMap((place) => (place < 0 ? [] : [[keys[place], rows[place]]]))));
  }
  const toggle = useSteady((place: number) =>
    setTicked((now = new Map()) => {
      const next = new Map(multipleSelect || now.has(keys[place]) ? now : []);
      if (!next.delete(keys[place])) next.set(keys[place], rows[place]);
      return next;
    }),
  );

  const confirm = () => {
    if (!ticked?.size) return $ShowToast({ type: 'warning', text: `请先选择${word}` });
    const hidden = [...ticked].flatMap(([key, row]) => (keys.includes(key) ? [] : [row]));
    const chosen = [...hidden, ...rows.filter((_, place) => ticked.has(keys[place]))];
    select?.(chosen.map((row) => ({ ...row, [idKey]: row[idKey] || row.BillID, check: true })));
    leave();
  };

  const items = useMemo(() => {
    const all = rows.map((row, place) => ({
      id: keys[place],
      place,
      name: textOf(row[nameKey]),
      ticked: ticked?.has(keys[place]) ?? false,
    }));
    const wanted = textOf(of).toLowerCase();
    return comesWhole ? all.filter(({ name }) => name.toLowerCase().includes(wanted)) : all;
  }, [rows, keys, ticked, nameKey, comesWhole, of]);
  const PartyRow = useCallback(
    ({ item }: { item: (typeof items)[number] }) => (
      <Pressable
        role="checkbox"
        aria-checked={item.ticked}
        onPress={() => toggle(item.place)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <Tick on={item.ticked} />
        <Text kind="title" tone={item.ticked ? 'quiet' : 'plain'} style={styles.name}>
          {item.name}
        </Text>
      </Pressable>
    ),
    [toggle],
  );

  return (
    <View style={styles.page}>
      <HeaderSearchView placeholder="请输入..." text={typed} setText={setTyped} onSearch={search} />
      <Text kind="note" role="heading" style={styles.heading}>
        历史搜索
      </Text>
      <CustomScrollFlatlist
        pages={{
          rows: items,
          total: items.length,
          currentPage: page,
          asked: of,
          setCurrentPage: (next) => {
            setPage(next);
            void reload();
          },
          reload,
          judgedEmpty: content !== undefined && !items.length,
          retry,
        }}
        ListItem={PartyRow}
      />
      <Foot>
        <Btn title={ticked?.size ? `已确定(${ticked.size})人` : '确定'} onPress={confirm} />
      </Foot>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.ColorW },
  heading: {
    paddingHorizontal: edge.inside,
    paddingVertical: space.sm,
    backgroundColor: AppColor.MainGrey,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    marginHorizontal: edge.inside,
    paddingVertical: space.md,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColor.LightGrey,
  },
  pressed: { opacity: 0.6 },
  name: { flex: 1 },
});
