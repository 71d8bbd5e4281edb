import { AppEvents } from '@/services/events';
import { field, type DslField } from '../layout/layout';
import type { FormRecord } from './parts';

/** The fields below the lines of a form for a new document. */
export const BottomDSL = [
  field('ShipTo_Address', 'Shipto地址', 'jump', { placeholder: '请选择Shipto地址' }),
  field('BillTo_Address', 'Billto地址', 'jump', { placeholder: '请选择Billto地址' }),
  field('file', '附件', 'jump', { placeholder: '请选择附件' }),
  field('remark', '大备注', 'remark', { placeholder: '请选择大备注' }),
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

const valuesOf = (fields: readonly DslField[]): FormRecord =>
  Object.fromEntries(fields.map(({ key, value }) => [key, value ?? '']));

/** What has been entered into the form for a new document. It outlives the page, but not the user's session. */
export function defineFormState(HeadDSL: readonly DslField[]) {
  const form = {
    HeadState: valuesOf(HeadDSL),
    CommodityState: [] as FormRecord[],
    OtherState: emptyExtras(),
    /** Lines are replaced as a whole, in place: whoever holds them sees the new ones. */
    saveState(state: { headState?: FormRecord; commodityState?: FormRecord[]; otherState?: FormRecord }) {
      Object.assign(form.HeadState, state.headState);
      if (state.commodityState) {
        form.CommodityState.splice(0, form.CommodityState.length, ...state.commodityState);
      }
      Object.assign(form.OtherState, state.otherState);
    },
    restartState() {
      Object.assign(form.HeadState, valuesOf(HeadDSL));
      form.CommodityState = [];
      form.OtherState = emptyExtras();
    },
  };
  AppEvents.addListener('UserChanged', () => {
    form.HeadState = {};
    form.restartState();
  });
  return form;
}
