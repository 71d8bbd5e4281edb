import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { showAlert } from '@/platform/alert';
import { currencies, owners, taxTypes } from '@/services/options';
import { field } from '../layout/layout';
import { FormScroll } from '../ui/FormScroll';
import { AppColor, space } from '../ui/theme';
import { Caption } from '../ui/Titles';
import { FormTemplate, type FormChange } from './FormTemplate';
import type { FormRecord } from './parts';

const fields = [
  field('PENO', '单据编号', 'text'),
  field('CompanyName', '客户名称', 'InputSelect', { party: 'companyname', idKey: 'VendorID' }),
  field('Contact', '联系人', 'jump', { party: 'contacts', customerKey: 'VendorID' }),
  field('OwnerID_text', '业务员', 'select', { options: owners }),
  field('XieZuoUser_text', '协作人', 'choices', { options: owners, idKey: 'XieZuoUser' }),
  field('ToUser', '汇报给谁', 'people', { idKey: 'ToUserId' }),
  field('CurrencyID', '币种', 'select', { options: currencies, fills: { ExchangeRate: 'value' } }),
  field('ExchangeRate', '汇率', 'input', { keyboard: 'decimal' }),
  field('Tax_text', '开票类型', 'select', { options: taxTypes, fills: { Tax: 'value' } }),
  field('Tax', '税率', 'input', { keyboard: 'decimal' }),
  field('Amount', '总金额', 'text', { money: true }),
  field('PayMoneyDate', '应付日期', 'date'),
  field('Date_Begin', '到访时间', 'time'),
  field('StartBillDate', '开始日期', 'time', { pattern: 'YYYY-MM-DD' }),
  field('file', '附件', 'jump'),
  field('Address', '地址', 'address'),
  field('isDefault', '默认地址', 'switch'),
  field('Descr', '备注', 'remark'),
  field('Image', '图片', 'pictures'),
  field('File', '文件', 'files'),
  field('KuaiDiBillNO', '快递单号', 'input', { fixed: false, maxLength: 20 }),
  field('PayMethod', '付款方式', 'select', { fixed: false }),
];
const readable = [
  ...fields.filter(({ component }) => !['switch', 'time', 'pictures', 'files'].includes(component)),
  field('ShipTo_Address', '地址', 'text'),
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
