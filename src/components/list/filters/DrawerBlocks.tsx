/*
 * Lays out the blocks of a filter drawer: toggles in columns, rows of titled fields, and a switch
 * that hides the blocks seldom needed. The blocks hold no criteria themselves. Each toggle and
 * each title picks what it needs from the drawer's form, and edits go back through setForm or
 * through the fields. The two block components are memoized, so they skip a redraw of the drawer
 * when their props are the same.
 */
import { memo, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { WordButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { isOn, type Criteria } from '../criteria';
import { CellField } from './CellField';
import { useCriteria, useDrawerForm } from './drawerForm';
import { FilterSingleCheckBox, FilterSingleChoice } from './FilterSingleChoice';
import { tapped } from './toggles';
import type { Block, Cell, Toggle } from './types';

type BlockOf<Kind extends Block['kind']> = Extract<Block, { kind: Kind }>;

/** Toggles in columns: a short row keeps its cells as wide as those of a full one. */
export const ToggleBlock = memo(function ToggleBlock({
  block: { title = '更多筛选', perRow = 4, chips, boxes = [] },
  setForm,
}: {
  block: BlockOf<'toggles'>;
  /**
   * Has to keep its identity between renders, or the memo around this block has no effect. It also
   * takes a whole edit rather than one key, since a tap may clear other toggles.
   */
  setForm: (form: Criteria) => void;
}) {
  const rows = (toggles: readonly Toggle[], Look: typeof FilterSingleChoice) =>
    rowsOf(toggles, perRow).map((row, index) => (
      <View key={index} style={styles.row}>
        {row.map((toggle) => (
          <DrawerToggle key={toggle.key} toggle={toggle} Look={Look} setForm={setForm} />
        ))}
        {Array.from({ length: perRow - row.length }, (_, place) => (
          <View key={place} style={styles.cell} />
        ))}
      </View>
    ));
  return (
    <View style={styles.block}>
      <Text kind="title">{title}</Text>
      {rows(chips, FilterSingleChoice)}
      {rows(boxes, FilterSingleCheckBox)}
    </View>
  );
});

/**
 * Cuts the toggles into rows of perRow. Six toggles at four per row give ceil(6 / 4) = 2 rows, of
 * four and two, and the caller fills the second with two empty cells. No toggles give no rows, so
 * an absent boxes list draws nothing.
 */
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
  // Reduced to a boolean here, so true and the word "on" look the same. The press works out its
  // edit from live.value at that moment, which includes edits made since this was drawn.
  const on = useCriteria((criteria) => isOn(criteria[key]));
  return <Look label={label} on={on} onPress={() => setForm(tapped(live.value, { key, clears }))} />;
}

export const FieldBlock = memo(function FieldBlock({ block: { title, rows } }: { block: BlockOf<'fields'> }) {
  // A place in a row may be empty: it still gets its cell, so its neighbours keep their width.
  // Rows after the first get extra room above when one of their cells has a title.
  return (
    <View style={styles.block}>
      {title && <Text kind="title">{title}</Text>}
      {rows.map((row, index) => (
        <View key={index} style={[styles.row, index > 0 && row.some((cell) => cell?.title) && styles.titled]}>
          {row.map((cell, place) => (
            <View key={place} style={styles.cell}>
              {cell && <TitledField cell={cell} />}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
});

function TitledField({ cell }: { cell: Cell }) {
  // A title can depend on other criteria, so it is worked out inside the selector and changes
  // along with them.
  const title = useCriteria((criteria) =>
    typeof cell.title === 'function' ? cell.title(criteria) : cell.title,
  );
  return (
    <>
      {title && <Text kind="title">{title}</Text>}
      <CellField cell={cell} />
    </>
  );
}

/** Blocks that are seldom needed, behind a switch. */
export function FoldedBlocks({ children }: { children: ReactNode }) {
  // Folding unmounts the children. What was entered in them is kept all the same, because it lives
  // in the criteria and not in the fields.
  const [expanded, setExpanded] = useState(false);
  return (
    <>
      {expanded && children}
      <WordButton
        title={expanded ? '收起筛选项' : '显示更多筛选'}
        icon={expanded ? 'ion/caret-up' : 'ion/caret-down'}
        tone="quiet"
        aria-expanded={expanded}
        onPress={() => setExpanded(!expanded)}
      />
    </>
  );
}

// Fields and chips bring the room around them.
const styles = StyleSheet.create({
  block: { gap: 2 },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
  titled: { marginTop: 10 },
  cell: { flex: 1, gap: 2 },
});
