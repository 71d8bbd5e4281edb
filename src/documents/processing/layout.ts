import { atOnce, columns, folded } from '../engine';

interface ProcessingWords {
  BillPage: 'JGChuKu' | 'JGDingDan' | 'JGRuKu';
  number: string;
  date: string;
  quantity: string;
  warehouse: string;
}

/** What is given to a processing unit and comes back from it: the house pays, as for what it buys. */
export const processingLayout = ({ BillPage, number, date, quantity, warehouse }: ProcessingWords) => ({
  prefix: BillPage,
  columns: columns(
    'ProductID',
    'KuWei',
    'SiYin',
    'PartNo',
    'Brand',
    'Pack',
    'DC',
    'Qty',
    ['HasSentQty', quantity],
    'UPNoTax',
    'UPNoShowTax',
    'UPIncludeTax',
    'Amount',
    'SPQ',
    ['DeliveryDate', '完工期'],
    'COO',
    'Descr',
  ),
  head: [
    ...atOnce(
      ['CompanyName', '加工单位'],
      ['PENO', number],
      ['PEDate', date],
      ['OwnerID_text', '采购员'],
      'Tax_text',
      'SubTotalAddTax',
    ),
    ...folded(
      'UserId_text',
      'PayMoneyDate',
      'PayMethod',
      'CurrencyID',
      'ExchangeRate',
      'TaiTouID_text',
      'ContactID',
      ['WareHouse', warehouse],
      'DeliveryAddress',
      'DeliveryFeeBy_text',
      'KuaiDiCompanyID',
      'KuaiDiBillNO',
      'Descr',
    ),
    ...atOnce('ShipTo_Address'),
  ],
});
