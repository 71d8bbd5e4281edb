import { field } from '@/components/layout/layout';
import { Btn } from '@/components/ui/Btn';
import { edge } from '@/components/ui/theme';
import { NewDocument } from '@/documents/form/NewDocument';
import { showError } from '@/services/constants';
import { currencies, letterheads, owners, taxNames } from '@/services/options';

const folded = { fixed: false };

const fields = [
  field('CompanyName', '客户名称', 'jump'),
  field('PEDate', '入库日期', 'date'),
  field('OwnerID', '业务员', 'select', { options: owners }),
  field('Tax', '开票类型', 'select', { options: taxNames }),
  field('ReceiveDate', '客入库日', 'date'),
  field('UserId', '制单人'),
  field('CurrencyID', '币种', 'select', { options: currencies, fills: { ExchangeRate: 'value' } }),
  field('ExchangeRate', '汇率', 'input', { keyboard: 'decimal' }),
  field('DeliveryAddress', '交货地点', 'address'),
  field('PayMoneyDate', '应收日期', 'date', folded),
  field('TaiTouID', '抬头', 'select', { ...folded, options: letterheads }),
  field('PayMethod', '付款方式', 'select', folded),
  field('KuaiDiBillNO', '快递单号', 'input', folded),
  field('ContactID', '联系人', 'input', folded),
  field('Descr', '说明', 'input', folded),
  field('GenDanID', '跟单人', 'input', folded),
];

/** Prepares a new customer. No server takes one from the app yet: what was entered stays. */
export default function NewCustomer() {
  return (
    <NewDocument fields={fields} arranged="CusListTOMERFORM">
      <Btn title="完成" onPress={() => showError()} btnStyle={{ margin: edge.text }} />
    </NewDocument>
  );
}
