import { readItem, remove_Ls, setItem_Ls } from '@/services/storage';
import { arrange, arrangementOf } from './arrangement';
import { LayoutSettings } from './LayoutSettings';
import type { DslField } from './layout';

interface CustomFormProps {
  /** The built-in fields, which "恢复" brings back. */
  fields: readonly DslField[];
  /** Key under which the user's arrangement of them is kept. */
  arranged: string;
}

/** Which fields of a block show, which of them at once, and in which order. */
export const CustomForm = ({ fields, arranged }: CustomFormProps) => (
  <LayoutSettings
    entries={fields}
    settings={['show', 'fixed']}
    load={async () => arrange(fields, await readItem(arranged))}
    restore={async () => {
      await remove_Ls(arranged);
      return fields;
    }}
    save={(entries) => setItem_Ls(arranged, arrangementOf(entries))}
  />
);
