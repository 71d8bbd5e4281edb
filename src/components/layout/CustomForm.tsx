import { setItem_Ls } from '@/services/storage';
import { LayoutSettings } from './LayoutSettings';
import type { DslField } from './layout';

interface CustomFormProps {
  /** The built-in fields, which "恢复" brings back. */
  formArr?: readonly DslField[];
  /** The fields as the user has arranged them before. */
  getDsl?: () => Promise<DslField[]>;
  saveDsl: (fields: DslField[]) => unknown;
  /** Key of the stored fields. */
  storage?: string;
}

const none: DslField[] = [];

/** Which fields of a document's head show, which of them at once, and in which order. */
export const CustomForm = ({ formArr = none, getDsl, saveDsl, storage }: CustomFormProps) => (
  <LayoutSettings
    entries={formArr}
    settings={['show', 'fixed']}
    load={async () => {
      const stored = await getDsl?.();
      return Array.isArray(stored) ? stored : null;
    }}
    restore={async () => {
      if (storage) await setItem_Ls(storage, formArr);
      return formArr;
    }}
    save={saveDsl}
  />
);
