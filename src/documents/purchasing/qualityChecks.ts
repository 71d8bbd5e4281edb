import { atOnce, defineDocument, folded, orderColumns } from '../engine';
import { orderCriteria, orderFilter, orderToggles } from './purchaseOrders';

export default defineDocument({
  BillPage: 'ZhiJian',
  handler: 'CaiGouZJ',
  list: {
    name: '采购质检',
    drawerName: 'CaiGouZJBottomDrawer',
    word: '采购质检',
    page: 'CaiGouZJBillCh',
    create: true,
    quantity: 'Qty',
  },
  criteria: orderCriteria,
  drawer: { sqliteName: 'CaiGouZJState', blocks: [{ kind: 'toggles', chips: orderToggles }, ...orderFilter] },
  layout: {
    prefix: 'CaiGouZJ',
    columns: orderColumns,
    head: [
      ...atOnce(
        ['CompanyName', '供应商名称'],
        ['PENO', '订单单号'],
        ['PEDate', '订单日期'],
        ['OwnerID_text', '采购员'],
        'PayMoneyDate',
        'Tax_text',
      ),
      ...folded(
        'DeliveryFeeBy_text',
        'KuaiDiCompanyID',
        'ContactID',
        'UserId_text',
        'CurrencyID',
        'ExchangeRate',
        'KuaiDiBillNO',
        'DeliveryAddress',
        'TaiTouID_text',
        'PayMethod',
        'Descr',
        ['VenPONO', '供方订单号'],
        'WareHouse',
      ),
    ],
  },
  tabs: ['明细', '单据', '附件', '图片', '进度'],
});
