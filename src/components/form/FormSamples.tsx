import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { showAlert } from '@/platform/alert';
import { FormScroll } from '../ui/FormScroll';
import { Text } from '../ui/Text';
import { AppColor, fontSizeMap, space } from '../ui/theme';
import type { DslField, FieldComponent } from '../layout/layout';
import type { BillRecord } from '@/services/rows';
import { FormTemplate, type FormChange } from './FormTemplate';

const field = (name: string, key: string, component: FieldComponent, fixed = true): DslField => ({
  name,
  key,
  component,
  fixed,
  show: true,
  selectItem: null,
});

const layout = [
  field('单据编号', 'PENO', 'text'),
  field('客户名称', 'CompanyName', 'InputSelect'),
  field('业务员', 'OwnerID_text', 'select'),
  field('币种', 'CurrencyID', 'select'),
  field('汇率', 'ExchangeRate', 'input'),
  field('开票类型', 'Tax_text', 'select'),
  field('税率', 'Tax', 'input'),
  field('总金额', 'Amount', 'text'),
  field('应付日期', 'PayMoneyDate', 'date'),
  field('附件', 'file', 'jump'),
  field('地址', 'ShipTo_Address', 'address'),
  field('备注', 'Descr', 'remark'),
  field('快递单号', 'KuaiDiBillNO', 'input', false),
  field('付款方式', 'PayMethod', 'select', false),
];
const shown = layout.map((entry) => ({ ...entry, component: 'text' as const }));

const start: BillRecord = {
  PENO: '自动生成单号',
  Amount: '12800.50',
  CurrencyID: 'RMB',
  ExchangeRate: '1.0000',
};
const changed = (record: BillRecord, { key, value }: FormChange) => ({ ...record, [key]: value });
const jumps = {
  CompanyName: () => showAlert('客户名称', '这里打开选择客户的页面。'),
  file: () => showAlert('附件', '这里打开附件页面。'),
};

/** Every kind of form field, to try out, and below it the same record as a document shows it. */
export default function FormSamples() {
  const [record, change] = useReducer(changed, start);
  return (
    <FormScroll contentContainerStyle={styles.page}>
      <Text style={styles.title}>编辑</Text>
      <FormTemplate
        type="edit"
        reduxFormState={layout}
        formState={record}
        setFormState={change}
        handlerJump={jumps}
      />
      <Text style={styles.title}>查看</Text>
      <FormTemplate type="view" direction="end" reduxFormState={shown} formState={record} />
      <View style={styles.end} />
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: AppColor.MainGrey },
  title: { padding: space.md, fontSize: fontSizeMap.sm, color: AppColor.Color6 },
  end: { height: space.xl },
});
