import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor } from '@/components/ui/theme';
import type { Criteria } from '../criteria';
import { CellField } from './CellField';
import { useCriteria, useDrawerForm } from './drawerForm';
import { FilterActionSheetItem, FilterTitle } from './FilterActionSheet';
import { FilterSingleCheckBox, FilterSingleChoice } from './FilterSingleChoice';
import { tapped } from './toggles';
import type { Block, Cell, Toggle } from './types';

type BlockOf<Kind extends Block['kind']> = Extract<Block, { kind: Kind }>;

/** Toggles in columns: a short row keeps its cells as wide as those of a full one. */
export function ToggleBlock({
  block: { title = '更多筛选', perRow = 4, chips, boxes = [] },
  setForm,
}: {
  block: BlockOf<'toggles'>;
  setForm: (form: Criteria) => void;
}) {
  const rows = (toggles: readonly Toggle[], Look: typeof FilterSingleChoice) =>
    rowsOf(toggles, perRow).map((row, index) => (
      <FilterActionSheetItem key={index}>
        {row.map((toggle) => (
          <DrawerToggle key={toggle.key} toggle={toggle} Look={Look} setForm={setForm} />
        ))}
        {Array.from({ length: perRow - row.length }, (_, place) => (
          <View key={place} style={styles.cell} />
        ))}
      </FilterActionSheetItem>
    ));
  return (
    <View style={styles.block}>
      <FilterTitle title={title} />
      {rows(chips, FilterSingleChoice)}
      {rows(boxes, FilterSingleCheckBox)}
    </View>
  );
}

const rowsOf = (toggles: readonly Toggle[], perRow: number) =>
  Array.from({ length: Math.ceil(toggles.length / perRow) }, (_, row) =>
    toggles.slice(row * perRow, (row + 1) * perRow),
  );

interface DrawerToggleProps {
  toggle: Toggle;
  Look: typeof FilterSingleChoice;
  setForm: (form: Criteria) => void;
}

function DrawerToggle({ toggle: { label, key, clears }, Look, setForm }: DrawerToggleProps) {
  const { live } = useDrawerForm();
  const on = useCriteria((criteria) => criteria[key] === true);
  return <Look label={label} on={on} onPress={() => setForm(tapped(live.value, { key, clears }))} />;
}

export function FieldBlock({ block: { title, rows } }: { block: BlockOf<'fields'> }) {
  return (
    <View style={styles.block}>
      {title && <FilterTitle title={title} />}
      {rows.map((row, index) => (
        <FilterActionSheetItem
          key={index}
          style={[styles.fields, index > 0 && row.some((cell) => cell?.title) && styles.titled]}
        >
          {row.map((cell, place) => (
            <View key={place} style={styles.cell}>
              {cell && <TitledField cell={cell} />}
            </View>
          ))}
        </FilterActionSheetItem>
      ))}
    </View>
  );
}

function TitledField({ cell }: { cell: Cell }) {
  const title = useCriteria((criteria) =>
    typeof cell.title === 'function' ? cell.title(criteria) : cell.title,
  );
  return (
    <>
      {title && <FilterTitle title={title} />}
      <CellField cell={cell} />
    </>
  );
}

/** Blocks that are seldom needed, behind a switch. */
export function FoldedBlocks({ children }: { children: ReactNode }) {
  const [expanded, setExpanded] = useState(false);
  return (
    <>
      {expanded && children}
      <Pressable
        accessibilityRole="button"
        aria-expanded={expanded}
        onPress={() => setExpanded(!expanded)}
        style={styles.fold}
      >
        <Text style={styles.foldText}>{expanded ? '收起筛选项' : '显示更多筛选'}</Text>
        <Icon name={expanded ? 'ion/caret-up' : 'ion/caret-down'} size={12} color={AppColor.ColorGrey} />
      </Pressable>
    </>
  );
}

const styles = StyleSheet.create({
  block: { gap: 10 },
  fields: { alignItems: 'flex-end' },
  titled: { marginTop: 6 },
  cell: { flex: 1, gap: 8 },
  fold: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 4, padding: 8 },
  foldText: { color: AppColor.Color6 },
});
