import { useState } from 'react';
import { setItem_Ls } from '@/services/storage';
import type { LayoutEntry } from './arrangement';
import { LayoutSettings } from './LayoutSettings';

/** A field of a list's cards. */
export interface ColumnItem extends LayoutEntry {
  [member: string]: unknown;
}

interface StockFormProps {
  formArr?: ColumnItem[];
  saveDsl?: (columns: ColumnItem[]) => unknown;
  /** Key under which "恢复" writes the list that the page was opened with. */
  storage?: string;
  title?: string;
  /** In place of saving and going back. */
  onPress?: () => void;
}

/** Which fields a list's cards show, and in which order. */
export function StockForm({ formArr = [], saveDsl, storage, title, onPress }: StockFormProps) {
  const [opened] = useState(formArr);
  return (
    <LayoutSettings
      entries={opened}
      settings={['show']}
      restore={() => {
        if (storage) setItem_Ls(storage, opened).catch(() => undefined);
        return opened;
      }}
      save={saveDsl}
      title={title}
      onPress={onPress}
    />
  );
}
