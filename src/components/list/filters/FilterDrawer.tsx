import { useNavigation } from '@react-navigation/native';
import { useDeferredValue, useState } from 'react';
import type { Criteria, CriteriaStore } from '../criteria';
import { useSQLiteBooleanForm } from '../savedToggles';
import { FieldBlock, FoldedBlocks, ToggleBlock } from './DrawerBlocks';
import { DrawerFormContext, openForm } from './drawerForm';
import { FilterActionSheet } from './FilterActionSheet';
import type { Block, Drawer } from './types';

interface FilterDrawerProps {
  drawer: Drawer;
  store: Pick<CriteriaStore, 'getSearchCriteria' | 'setInfo' | 'restartInfo'>;
  /** Gets a copy of all criteria once the drawer has closed. */
  onApply: (criteria: Criteria) => void;
}

/** The filter drawer of a list: one form over the list's live criteria, which take every edit at once. */
export function FilterDrawer({ drawer, store, onApply }: FilterDrawerProps) {
  const navigation = useNavigation();
  const { sqliteName, resetKeepsRow, applyText = '应用筛选', blocks } = drawer;
  const [form] = useState(() => openForm(store));
  const toggles = useSQLiteBooleanForm({ sqliteName, defaultForm: form.criteria, setInfo: form.setInfo });

  const reset = () => {
    form.reset();
    if (!resetKeepsRow) toggles.resetRow();
  };
  const apply = () => {
    navigation.goBack();
    onApply({ ...form.criteria });
  };

  const draw = (block: Block, index: number) =>
    block.kind === 'toggles' ? (
      <ToggleBlock key={index} block={block} setForm={toggles.setForm} />
    ) : (
      <FieldBlock key={index} block={block} />
    );
  // The drawer opens with its first block; the others follow at once, but don't hold it up.
  const complete = useDeferredValue(true, false);
  const open = blocks.filter((block) => !isFolded(block));
  const folded = blocks.filter(isFolded);
  return (
    <DrawerFormContext value={form}>
      <FilterActionSheet
        leftText="重置"
        handlerLeftClick={reset}
        rightText={applyText}
        handlerRightClick={apply}
      >
        {(complete ? open : open.slice(0, 1)).map(draw)}
        {complete && folded.length > 0 && <FoldedBlocks>{folded.map(draw)}</FoldedBlocks>}
      </FilterActionSheet>
    </DrawerFormContext>
  );
}

const isFolded = (block: Block) => block.kind === 'fields' && block.folded === true;
