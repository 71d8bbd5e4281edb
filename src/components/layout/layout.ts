import type { OptionSource } from '@/services/options';
import type { PartyType } from '../list/filters/types';
import type { IconName } from '../ui/Icon';
import type { LayoutEntry } from './arrangement';

/** A column of a document's line table. */
export interface DslColumn extends LayoutEntry {
  /** Stays at the left while the table scrolls sideways. */
  fixed: boolean;
  width: number;
  alignSelf?: 'flex-start' | 'center' | 'flex-end';
}

/** How a field is shown and edited. */
export type FieldComponent =
  | 'text'
  | 'input'
  | 'remark'
  | 'select'
  | 'choices'
  | 'jump'
  | 'InputSelect'
  | 'people'
  | 'date'
  | 'time'
  | 'address'
  | 'switch'
  | 'pictures'
  | 'files';

/** A field of a record, and what it needs to be shown and edited. */
export interface DslField extends LayoutEntry {
  /** Shown at once; the others wait behind "更多". */
  fixed: boolean;
  component: FieldComponent;
  /** What a new form starts with. */
  value?: string;
  /** An amount, in the record's currency or always in RMB. */
  money?: boolean | 'RMB';

  /** Has to be filled in, which its name says. */
  required?: boolean;
  /** In place of "请输入" or "请选择" and the name. */
  placeholder?: string;
  keyboard?: 'numeric' | 'decimal' | 'tel' | 'email';
  maxLength?: number;
  /** In place of the arrow of "jump" and "InputSelect". */
  icon?: IconName;

  /** What "select" and "choices" offer. The field takes the label. */
  options?: OptionSource;
  /** They may fill many pages, and are read while somebody chooses; others are there before. */
  manyOptions?: true;
  /** What is chosen in a select is saved at once. */
  acts?: true;
  /** What "jump" and "InputSelect" pick on the party picker. The field takes the name. */
  party?: PartyType;
  /** Holds the id of the customer whose contacts are picked. */
  customerKey?: string;
  /** Takes the id of what was chosen. */
  idKey?: string;
  /** Other fields that a choice fills, each with a member of the chosen option or party. */
  fills?: Readonly<Record<string, string>>;

  /** How "time" writes the moment; without hours it asks for a day only. */
  pattern?: string;
}

/** A field that shows at once. */
export const field = (
  key: string,
  name: string,
  component: FieldComponent = 'input',
  needs?: Partial<DslField>,
): DslField => ({ key, name, component, show: true, fixed: true, ...needs });

export interface LayoutDefinition {
  /** The user's own layouts are stored under this and an ending. */
  prefix: string;
  columns: DslColumn[];
  head: DslField[];
  /** The head as the page of a document shows it, where it isn't the form's. */
  view?: DslField[];
}

/** The layouts of a document type, and the keys under which a user's arrangements of its fields are kept. */
export function defineLayout({ prefix, columns: TableDsl, head: HeadDSL, view = HeadDSL }: LayoutDefinition) {
  return {
    HEADDSL: `${prefix}TOREHEADDSL`,
    HEADDSLVIEW: `${prefix}TOREHEADDSLVIEW`,
    TableDsl,
    HeadDSL,
    HeadDSLView: view,
  };
}

export type Layout = ReturnType<typeof defineLayout>;
