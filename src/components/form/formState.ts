import { AppEvents } from '@/services/events';
import type { DslField, FieldComponent } from '../layout/layout';
import type { FormRecord } from './parts';

const bottomField = (name: string, key: string, component: FieldComponent): DslField => ({
  name,
  key,
  show: true,
  fixed: true,
  component,
  placeholder: `请选择${name}`,
});

/** The fields below the lines of a form for a new document. */
export const BottomDSL = [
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
