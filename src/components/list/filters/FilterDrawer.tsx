import { useNavigation } from '@react-navigation/native';
import { useDeferredValue, useState } from 'react';
import type { Criteria, FilterParams } from '../criteria';
import { saveToggles } from '../savedToggles';
import { FieldBlock, FoldedBlocks, ToggleBlock } from './DrawerBlocks';
import { DrawerFormContext, openForm } from './drawerForm';
import { FilterActionSheet } from './FilterActionSheet';
import type { Block, Drawer } from './types';

interface FilterDrawerProps {
  drawer: Drawer;
  filters: FilterParams;
  /** Gets the criteria once the drawer has closed. */
  onApply: (criteria: Criteria) => void;
}

/** The filter drawer of a list: one form over the page's live criteria, which take every edit at once. */
export function FilterDrawer({ drawer, filters, onApply }: FilterDrawerProps) {
  const navigation = useNavigation();
  const { sqliteName, resetKeepsRow, applyText = '应用筛选', blocks } = drawer;
  const [form] = useState(() => openForm(filters));
  const { live, setInfo, restartInfo } = form;

  const toggle = (edit: Criteria) => {
    setInfo(edit);
    if (sqliteName) saveToggles(sqliteName, live.value);
  };
  const reset = () => {
    restartInfo();
    if (sqliteName && !resetKeepsRow) saveToggles(sqliteName, live.value, { insert: false });
  };
  const apply = () => {
    navigation.goBack();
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
