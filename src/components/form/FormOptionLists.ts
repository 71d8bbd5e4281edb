/** Invoice types. Two of them share a name. */
export const Tax_text = [
  { id: 5, Name: '0.00', ShowTax: '0.00', Descr: '不开票0', PrintTax: '0' },
  { id: 1051, Name: '10.00', ShowTax: '13', Descr: '增值税10%', PrintTax: '10' },
  { id: 2510, Name: '11.00', ShowTax: '13', Descr: '增值税13%', PrintTax: '13' },
  { id: 2511, Name: '8.8', ShowTax: '8.8', Descr: '8.8', PrintTax: '8.8' },
  { id: 667, Name: '13.00', ShowTax: '13.00', Descr: '增值税13%', PrintTax: '10' },
];

/** Currencies, with their rates to the home currency. The signs before amounts are a list of their own. */
export const CurrencyID = [
  { id: 2, Name: 'RMB', SaleRate: '1.0000', PurRate: '1.0000', Descr: '人民币', display: 'none' },
  { id: 3, Name: 'USD', SaleRate: '6.8000', PurRate: '6.8000', Descr: '美元', display: 'none' },
  { id: 121, Name: 'HKD', SaleRate: '1.8000', PurRate: '2.0000', Descr: '港币', display: 'none' },
  { id: 1131, Name: 'EUR', SaleRate: '10.0000', PurRate: '10.0000', Descr: '欧元', display: 'none' },
];

/** Examples. */
export const ContactID = [
  {
    id: '1',
    type: '联系人',
    Contact: '周经理',
    Tel: '0755-00000001',
    Fax: '',
    Mobile: '13800000001',
    Address: '广东省深圳市福田区<br/>示例大厦1201室',
    Country: '中国',
    Email: 'zhou@example.com',
    QQ: '',
    YouBian: '518000',
  },
  {
    id: '2',
    type: '联系人',
    Contact: '林小姐',
    Tel: '0755-00000002',
    Fax: '',
    Mobile: '13800000002',
    Address: '广东省深圳市南山区<br/>示例园区3栋',
    Country: '中国',
    Email: 'lin@example.com',
    QQ: '',
    YouBian: '518000',
  },
];
