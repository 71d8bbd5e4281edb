import { useState } from 'react';
import { setItem_Ls } from '@/services/storage';
import type { LayoutEntry } from './arrangement';
import { LayoutSettings } from './LayoutSettings';

/** A field of a list's cards. */
export interface ColumnItem extends LayoutEntry {
  [member: string]: unknown;
}

interface StockFormProps {
  /** The list that the page is opened with; without one, `load` gives it. */
  formArr?: ColumnItem[];
  load?: () => Promise<ColumnItem[]>;
  saveDsl?: (columns: ColumnItem[]) => unknown;
  /** Key under which "恢复" writes the list that the page was opened with. */
  storage?: string;
  title?: string;
  /** In place of saving and going back. */
  onPress?: () => void;
}

/** Which fields a list's cards show, and in which order. */
export function StockForm({ formArr, load, saveDsl, storage, title, onPress }: StockFormProps) {
  const [opened, setOpened] = useState(formArr);
  const loadFirst = async () => {
    const list = await load!();
    setOpened(list);
    return list;
  };
  return (
    <LayoutSettings
      entries={opened ?? []}
      settings={['show']}
      load={formArr || !load ? undefined : loadFirst}
      restore={async () => {
        if (storage && opened) setItem_Ls(storage, opened).catch(() => undefined);
        return opened;
      }}
      save={saveDsl}
      title={title}
      onPress={onPress}
    />
  );
}
