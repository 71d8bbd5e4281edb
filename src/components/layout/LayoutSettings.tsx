import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { showAlert } from '@/platform/alert';
import { InertView } from '@/platform/InertView';
import { useSteady } from '@/platform/useSteady';
import { showFailure } from '@/services/ask';
import { readNumber } from '@/services/numbers';
import { lazyPage } from '../lazyPage';
import { useHeaderRight } from '../pageHeader';
import { Btn } from '../ui/Btn';
import { EmptyState } from '../ui/EmptyState';
import { Foot } from '../ui/Foot';
import { Icon, type IconName } from '../ui/Icon';
import { IconButton } from '../ui/Press';
import type SortableRowsType from '../ui/SortableRows';
import { Text, TextInput } from '../ui/Text';
import { AppColor, space } from '../ui/theme';
import { useLeave } from '../useLeave';
import { useNewest } from '../useNewest';
import type { LayoutEntry } from './arrangement';

/** Dragging takes much code, so it is loaded when such a page opens. */
const SortableRows = lazyPage(() => import('../ui/SortableRows')) as unknown as typeof SortableRowsType;

/** What can be set of an entry, besides its place. */
export type Setting = 'show' | 'fixed' | 'width';

interface LayoutSettingsProps<Entry extends LayoutEntry> {
  /** The list that the page opens with. The caller's own stays as it is until it is saved. */
  entries: readonly Entry[];
  settings: readonly Setting[];
  /** A newer list than the one at hand. As long as it can't be read, there is nothing to arrange. */
  load?: () => Promise<readonly Entry[] | null | undefined>;
  /** Gives the list to go on with; none leaves it as it is. */
  restore: () => Promise<readonly Entry[] | null | undefined> | readonly Entry[];
  /** The page closes once this has succeeded. */
  save?: (entries: Entry[]) => unknown;
  title?: string;
  /** In place of saving and closing. */
  onPress?: () => void;
}

/** Two entries may have one name, so each is told apart by where it stood at first. */
interface Item<Entry> {
  id: string;
  entry: Entry;
}

const itemsOf = <Entry,>(entries: readonly Entry[]): Item<Entry>[] =>
  entries.map((entry, place) => ({ id: String(place), entry: { ...entry } }));

const idOf = ({ id }: { id: string }) => id;

const minimumWidth = 100;

/** Which entries of a layout show, and in which order. */
export function LayoutSettings<Entry extends LayoutEntry>({
  entries,
  settings,
  load,
  restore,
  save,
  title = '完成',
  onPress,
}: LayoutSettingsProps<Entry>) {
  const leave = useLeave();
  const [items, setItems] = useState(() => itemsOf(entries));
  // Saving before the newer list is there would wipe it.
  const [busy, setBusy] = useState(load !== undefined);
  /** What is being saved, or brought back, rests until that is done. */
  const [resting, setResting] = useState(false);
  const touched = useRef(false);

  const edit = (id: string, change: Partial<LayoutEntry>) => {
    touched.current = true;
    setItems((now) =>
      now.map((item) => (item.id === id ? { id, entry: { ...item.entry, ...change } } : item)),
    );
  };

  const [failed, setFailed] = useState(false);
  const newest = useNewest();
  const read = async () => {
    if (!load) return;
    await newest(
      load,
      (newer) => {
        setFailed(false);
        setBusy(false);
        // What the user has changed by then stands.
        if (newer && !touched.current) setItems(itemsOf(newer));
      },
      () => setFailed(true),
    );
  };
  const readFirst = useEffectEvent(read);
  useEffect(() => void readFirst(), []);

  const bringBack = useSteady(async () => {
    setResting(true);
    try {
      const former = await restore();
      if (!former) return;
      touched.current = true;
      setFailed(false);
      setBusy(false);
      setItems(itemsOf(former));
    } catch (reason) {
      showFailure(reason, '恢复失败，请重试');
    } finally {
      setResting(false);
    }
  });
  useHeaderRight(() => {
    const ask = () =>
      showAlert('提示', '是否恢复默认设置?', [
        { text: '取消', style: 'cancel' },
        { text: '恢复', onPress: bringBack },
      ]);
    return <IconButton icon="ion/ellipsis-horizontal" label="更多" disabled={resting} onPress={ask} />;
  }, [bringBack, resting]);

  const finish = async () => {
    setResting(true);
    try {
      await save?.(items.map(({ entry }) => entry));
      leave();
    } catch (reason) {
      showFailure(reason, '保存失败，请重试');
    } finally {
      setResting(false);
    }
  };

  if (failed) return <EmptyState onPress={() => void read()} />;
  return (
    <View style={styles.page}>
      {settings.length > 1 && (
        <View style={styles.header}>
          <Text kind="note" style={styles.name}>
            字段
          </Text>
          {settings.map((setting) => (
            <Text key={setting} kind="note" style={styles.cell}>
              {headings[setting]}
            </Text>
          ))}
        </View>
      )}
      <InertView inert={resting} style={styles.page}>
        <SortableRows
          rows={items}
          keyOf={idOf}
          onReorder={(ordered) => {
            touched.current = true;
            setItems(ordered.map(({ id, entry }, place) => ({ id, entry: { ...entry, index: place + 1 } })));
          }}
          renderRow={({ id, entry }) => (
            <Row entry={entry} settings={settings} onChange={(change) => edit(id, change)} />
          )}
        />
      </InertView>
      <Foot>
        <Btn acts title={title} disabled={busy || resting} onPress={onPress ?? finish} />
      </Foot>
    </View>
  );
}

const headings: Record<Setting, string> = { show: '查看', fixed: '固定', width: '宽度' };

interface RowProps {
  entry: LayoutEntry;
  settings: readonly Setting[];
  onChange: (change: Partial<LayoutEntry>) => void;
}

function Row({ entry, settings, onChange }: RowProps) {
  const { name, show, fixed = false, width = minimumWidth } = entry;
  const showMark = <Mark on={show} icons={['ion/checkmark-circle', 'ion/checkmark-circle-outline']} />;
  // With one switch only, the name belongs to it.
  if (settings.length === 1) {
    return (
      <Pressable
        role="checkbox"
        aria-checked={show}
        onPress={() => onChange({ show: !show })}
        style={[styles.row, styles.single]}
      >
        {showMark}
        <Text kind="title">{name}</Text>
      </Pressable>
    );
  }
  return (
    <View style={styles.row}>
      <Text kind="title" numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      <Pressable
        role="checkbox"
        aria-checked={show}
        accessibilityLabel={`${name}，查看`}
        onPress={() => onChange({ show: !show })}
        style={[styles.cell, styles.touch]}
      >
        {showMark}
      </Pressable>
      <Pressable
        role="checkbox"
        aria-checked={fixed}
        accessibilityLabel={`${name}，固定`}
        onPress={() => onChange({ fixed: !fixed })}
        style={[styles.cell, styles.touch]}
      >
        <Mark on={fixed} icons={['material/pin', 'material/pin-outline']} />
      </Pressable>
      {settings.includes('width') && (
        <Width name={name} width={width} onChange={(next) => onChange({ width: next })} />
      )}
    </View>
  );
}

function Mark({ on, icons }: { on: boolean; icons: [IconName, IconName] }) {
  return <Icon name={icons[on ? 0 : 1]} size={18} color={on ? AppColor.MianColor : AppColor.ColorGrey} />;
}

/** Takes any typing; what is too narrow or no number becomes the least width when the field is left. */
function Width({
  name,
  width,
  onChange,
}: {
  name: string;
  width: number;
  onChange: (width: number) => void;
}) {
  const [typed, setTyped] = useState<string>();
  const read = (text: string) => Math.max(minimumWidth, Math.floor(Number(readNumber(text))) || 0);
  return (
    <TextInput
      accessibilityLabel={`${name}，宽度`}
      value={typed ?? String(width)}
      placeholder="请输入宽度"
      inputMode="numeric"
      maxLength={4}
      onChangeText={(text) => {
        setTyped(text);
        onChange(read(text));
      }}
      onBlur={() => setTyped(undefined)}
      style={[styles.cell, styles.width]}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.ColorW },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    paddingLeft: space.lg,
    paddingRight: 56,
    backgroundColor: AppColor.MainGrey,
  },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: space.lg },
  single: { gap: space.sm },
  name: { flex: 1 },
  cell: { width: 60, textAlign: 'center' },
  touch: { alignItems: 'center', justifyContent: 'center', height: '100%' },
  width: {
    height: 32,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: AppColor.LightGrey,
    borderRadius: 6,
  },
});
