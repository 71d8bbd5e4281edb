import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { showAlert } from '@/platform/alert';
import { currencies, owners, taxTypes } from '@/services/options';
import type { DslField, FieldComponent } from '../layout/layout';
import { FormScroll } from '../ui/FormScroll';
import { AppColor, space } from '../ui/theme';
import { Caption } from '../ui/Titles';
import { FormTemplate, type FormChange } from './FormTemplate';
import type { FormRecord } from './parts';

const field = (
  name: string,
  key: string,
  component: FieldComponent,
  needs?: Partial<DslField>,
): DslField => ({ name, key, component, fixed: true, show: true, ...needs });

const fields = [
  field('单据编号', 'PENO', 'text'),
  field('客户名称', 'CompanyName', 'InputSelect', { party: 'companyname', idKey: 'VendorID' }),
  field('联系人', 'Contact', 'jump', { party: 'contacts', customerKey: 'VendorID' }),
  field('业务员', 'OwnerID_text', 'select', { options: owners }),
  field('协作人', 'XieZuoUser_text', 'choices', { options: owners, idKey: 'XieZuoUser' }),
  field('汇报给谁', 'ToUser', 'people', { idKey: 'ToUserId' }),
  field('币种', 'CurrencyID', 'select', { options: currencies, fills: { ExchangeRate: 'value' } }),
  field('汇率', 'ExchangeRate', 'input', { keyboard: 'decimal' }),
  field('开票类型', 'Tax_text', 'select', { options: taxTypes, fills: { Tax: 'value' } }),
  field('税率', 'Tax', 'input', { keyboard: 'decimal' }),
  field('总金额', 'Amount', 'text', { money: true }),
  field('应付日期', 'PayMoneyDate', 'date'),
  field('到访时间', 'Date_Begin', 'time'),
  field('开始日期', 'StartBillDate', 'time', { pattern: 'YYYY-MM-DD' }),
  field('附件', 'file', 'jump'),
  field('地址', 'Address', 'address'),
  field('默认地址', 'isDefault', 'switch'),
  field('备注', 'Descr', 'remark'),
  field('图片', 'Image', 'pictures'),
  field('文件', 'File', 'files'),
  field('快递单号', 'KuaiDiBillNO', 'input', { fixed: false, maxLength: 20 }),
  field('付款方式', 'PayMethod', 'select', { fixed: false }),
];
const readable = [
  ...fields.filter(({ component }) => !['switch', 'time', 'pictures', 'files'].includes(component)),
  field('地址', 'ShipTo_Address', 'text'),
];

const start: FormRecord = {
  PENO: '自动生成单号',
  Amount: '12800.50',
  CurrencyID: 'RMB',
  ExchangeRate: '1.0000',
  ShipTo_Address: '广东省 深圳市 福田区 示例路8号',
};
const changed = (record: FormRecord, { key, value }: FormChange) => ({ ...record, [key]: value });
const jumps = { file: () => showAlert('附件', '这里打开附件页面。') };

/** Every kind of form field, to try out, and below it the same record as a document shows it. */
export default function FormSamples() {
  const [record, change] = useReducer(changed, start);
  return (
    <FormScroll contentContainerStyle={styles.page}>
      <Caption title="编辑" />
      <FormTemplate fields={fields} record={record} onChange={change} jumps={jumps} />
      <Caption title="查看" />
      <FormTemplate fields={readable} record={record} />
      <View style={styles.end} />
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: AppColor.MainGrey },
  end: { height: space.xl },
});
