/*
 * Puts the filter drawer together and decides what happens on a toggle, a reset and an apply. Its
 * blocks reach the form through DrawerFormContext and edit the page's live criteria directly, so
 * there is no draft to throw away. Toggles and resets are also saved where the drawer has a
 * sqliteName. Applying completes the criteria first, then closes the drawer and hands them to the
 * list.
 */
import { use, useDeferredValue, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { Btn } from '@/components/ui/Btn';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { edge, space } from '@/components/ui/theme';
import { useSteady } from '@/platform/useSteady';
import type { Criteria, FilterParams } from '../criteria';
import { saveToggles } from '../savedToggles';
import { FieldBlock, FoldedBlocks, ToggleBlock } from './DrawerBlocks';
import { DrawerFormContext, DrawerPage, openForm } from './drawerForm';
import { finished } from './ranges';
import type { Block, Drawer } from './types';

interface FilterDrawerProps {
  drawer: Drawer;
  filters: FilterParams;
  /** Gets the criteria once the drawer has closed. */
  onApply: (criteria: Criteria) => void;
}

/** The filter drawer of a list: one form over the page's live criteria, which take every edit at once. */
export function FilterDrawer({ drawer, filters, onApply }: FilterDrawerProps) {
  const { opened, close } = use(DrawerPage);
  const { sqliteName, applyText = '应用筛选', blocks } = drawer;
  // Kept between renders, since a new form would give every reader of the context a new value.
  const form = useMemo(() => openForm(filters, opened), [filters, opened]);
  const { live, setInfo, restartInfo } = form;

  // Steady, so that the memoized toggle blocks aren't redrawn with the drawer. The edit goes in
  // first, because the save reads live.value.
  const toggle = useSteady((edit: Criteria) => {
    setInfo(edit);
    if (sqliteName) saveToggles(sqliteName, live.value);
  });
  // Same order as in toggle: the defaults must be back before live.value is saved, or the old
  // toggles would be stored again.
  const reset = () => {
    restartInfo();
    if (sqliteName) saveToggles(sqliteName, live.value, { insert: false });
  };
  const apply = () => {
    // When finished gives nothing back, the drawer stays open and nothing is applied. Otherwise
    // its result is merged in first, so that the fields and the list agree. The list gets a
    // shallow copy of the live criteria.
    const criteria = finished(blocks, live.value);
    if (!criteria) return;
    setInfo(criteria);
    close();
    onApply({ ...live.value });
  };

  const draw = (block: Block, index: number) =>
    block.kind === 'toggles' ? (
      <ToggleBlock key={index} block={block} setForm={toggle} />
    ) : (
      <FieldBlock key={index} block={block} />
    );
  // The drawer opens with its first block; the others follow at once, but don't hold it up.
  const complete = useDeferredValue(true, false);
  const open = blocks.filter((block) => !isFolded(block));
  // Folded blocks come after all open ones, wherever they stand in the drawer's list. Both groups
  // keep their own order.
  const folded = blocks.filter(isFolded);
  return (
    <DrawerFormContext value={form}>
      <FormScroll style={styles.fill} contentContainerStyle={styles.column}>
        {(complete ? open : open.slice(0, 1)).map(draw)}
        {complete && folded.length > 0 && <FoldedBlocks>{folded.map(draw)}</FoldedBlocks>}
      </FormScroll>
      <Foot>
        <Btn quiet title="重置" onPress={reset} />
        <Btn title={applyText} onPress={apply} />
      </Foot>
    </DrawerFormContext>
  );
}

/**
 * Only blocks of fields can be folded; toggles are drawn openly in any case.
 */
const isFolded = (block: Block) => block.kind === 'fields' && block.folded === true;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  column: {
    width: '100%',
    maxWidth: 720,
    alignSelf: 'center',
    gap: space.md,
    paddingHorizontal: edge.inside,
    paddingBottom: space.md,
  },
});
