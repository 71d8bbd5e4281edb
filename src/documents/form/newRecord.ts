import { field, type DslField } from '@/components/layout/layout';
import type { PickedAsset, PickedFile, PickedVideo } from '@/components/media/picked';
import type { FormRecord } from '@/components/form/parts';

/** The fields below the lines of a form for a new document. */
export const BottomDSL = [
  field('ShipTo_Address', 'Shipto地址', 'jump', { placeholder: '请选择Shipto地址' }),
  field('BillTo_Address', 'Billto地址', 'jump', { placeholder: '请选择Billto地址' }),
  field('file', '附件', 'jump', { placeholder: '请选择附件' }),
  field('remark', '大备注', 'remark', { placeholder: '请选择大备注' }),
];

/** What belongs to a new document beside its fields and lines. */
export interface Extras extends FormRecord {
  Image: PickedAsset[];
  Video: PickedVideo[];
  File: PickedFile[];
}

const emptyExtras = (): Extras => ({
  ShipTo_Address: '',
  BillTo_Address: '',
  file: '',
  remark: '',
  Image: [],
  Video: [],
  File: [],
});

const valuesOf = (fields: readonly DslField[]): FormRecord =>
  Object.fromEntries(fields.map(({ key, value }) => [key, value ?? '']));

/** What is entered for a new document. */
interface NewRecord {
  HeadState: FormRecord;
  CommodityState: FormRecord[];
  OtherState: Extras;
}

export const newRecord = (HeadDSL: readonly DslField[]): NewRecord => ({
  HeadState: valuesOf(HeadDSL),
  CommodityState: [],
  OtherState: emptyExtras(),
});
