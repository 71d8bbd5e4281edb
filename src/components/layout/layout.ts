import { AppEvents } from '@/services/events';
import { getItem_Ls, setItem_Ls } from '@/services/storage';

/** A column of a document's line table. */
export interface DslColumn {
  name: string;
  key: string;
  show: boolean;
  /** Stays at the left while the table scrolls sideways. */
  fixed: boolean;
  width: number;
  /** Place counted from 1, once the user has put the columns in order. */
  index?: number;
  alignSelf?: 'flex-start' | 'center' | 'flex-end';
}

/** How a head field is shown and edited. */
export type FieldComponent =
  'input' | 'select' | 'jump' | 'remark' | 'date' | 'text' | 'address' | 'InputSelect';

export interface FormOption {
  label: string;
  key: string;
  value: string;
}

/** A field of a document's head. */
export interface DslField {
  name: string;
  key: string;
  show: boolean;
  /** Shown at once; the others wait behind "更多". */
  fixed: boolean;
  component: FieldComponent;
  selectItem: FormOption[] | null;
  /** What a new form starts with. */
  value?: string;
  index?: number;
}

export interface LayoutDefinition {
  /** The user's own layouts are stored under this and an ending. */
  prefix: string;
  columns: DslColumn[];
  head: DslField[];
  /** The head as the detail shows it, where it isn't the form's head with every field as text. */
  view?: DslField[];
}

type FormRecord = Record<string, unknown>;

const bottomField = (name: string, key: string, component: FieldComponent): DslField => ({
  name,
  key,
  show: true,
  fixed: false,
  component,
  selectItem: null,
});

const bottom = [
  bottomField('Shipto地址', 'ShipTo_Address', 'jump'),
  bottomField('Billto地址', 'BillTo_Address', 'jump'),
  bottomField('附件', 'file', 'jump'),
  bottomField('大备注', 'remark', 'remark'),
];

const emptyExtras = (): FormRecord => ({
  ShipTo_Address: '',
  BillTo_Address: '',
  file: '',
  remark: '',
  Image: [],
  Video: [],
  File: [],
});

const valuesOf = (head: DslField[]): FormRecord =>
  Object.fromEntries(head.map(({ key, value }) => [key, value ?? '']));

/** The layouts of a document type, built-in and stored, and the values of a form in progress. */
export function defineLayout({ prefix, columns: TableDsl, head: HeadDSL, view }: LayoutDefinition) {
  const HEADDSL = `${prefix}TOREHEADDSL`;
  const HEADDSLVIEW = `${prefix}TOREHEADDSLVIEW`;
  const TABLEDSL = `${prefix}TORETABLEDSL`;
  const HeadDSLView =
    view ?? HeadDSL.map((field) => ({ ...field, component: 'text' as const, selectItem: null }));

  const stored = (key: string, builtIn: DslField[]) => async () => {
    const own = await getItem_Ls<DslField[]>(key).catch(() => null);
    return own ?? builtIn;
  };
  const save =
    <Entry>(key: string) =>
    (entries: Entry[]) =>
      void setItem_Ls(key, entries).catch(() => undefined);

  const layout = {
    HEADDSL,
    HEADDSLVIEW,
    TABLEDSL,
    TableDsl,
    HeadDSL,
    HeadDSLView,
    BottomDSL: bottom,
    getDSL: stored(HEADDSL, HeadDSL),
    getDSLView: stored(HEADDSLVIEW, HeadDSLView),
    getDSLTable: () => TableDsl,
    saveDSL: save<DslField>(HEADDSL),
    saveDSLView: save<DslField>(HEADDSLVIEW),
    saveDSLTable: save<DslColumn>(TABLEDSL),

    HeadState: valuesOf(HeadDSL),
    HeadStateView: Object.fromEntries(HeadDSLView.map(({ key }) => [key, ''])) as FormRecord,
    CommodityState: [] as FormRecord[],
    OtherState: emptyExtras(),
    /** Lines are replaced as a whole, in place: whoever holds them sees the new ones. */
    saveState(state: { headState?: FormRecord; commodityState?: FormRecord[]; otherState?: FormRecord }) {
      Object.assign(layout.HeadState, state.headState);
      if (state.commodityState) {
        layout.CommodityState.splice(0, layout.CommodityState.length, ...state.commodityState);
      }
      Object.assign(layout.OtherState, state.otherState);
    },
    restartState() {
      Object.assign(layout.HeadState, valuesOf(HeadDSL));
      layout.CommodityState = [];
      layout.OtherState = emptyExtras();
    },
  };
  // A form in progress isn't the next user's business.
  AppEvents.addListener('UserChanged', () => {
    layout.HeadState = {};
    layout.restartState();
  });
  return layout;
}

export type Layout = ReturnType<typeof defineLayout>;
