import { atOnce, defineDocument, folded, matchModes, orderColumns } from '../engine';
import { orderCriteria, orderFilter, orderToggles } from './shared';

export default defineDocument({
  BillPage: 'TuiHuoSQ',
  handler: 'buy/tuihuosq.ashx',
  list: {
    name: '采购退货申请',
    drawerName: 'TuiHuoSQBottomDrawer',
    word: '采购退货申请',
    page: 'TuiHuoSQViewBill',
    owner: '采购员',
    takesCriteria: true,
    quantity: 'Qty',
    totals: false,
  },
  criteria: orderCriteria,
  drawer: {
    sqliteName: 'TuiHuoSQState',
    blocks: [{ kind: 'toggles', chips: orderToggles, boxes: matchModes }, ...orderFilter],
  },
  layout: {
    prefix: 'TuiHuoSQDD',
    columns: orderColumns,
    head: [
      ...atOnce(
        ['CompanyName', '供应商名称'],
        ['PENO', '退货单号'],
        ['PEDate', '退货日期'],
        ['OwnerID_text', '采购员'],
        'PingTaiID_text',
        'Tax_text',
      ),
      ...folded(
        'DeliveryFeeBy_text',
        'KuaiDiCompanyID',
        'ReceiveDate',
        'UserId_text',
        'CurrencyID',
        'ExchangeRate',
        'DeliveryAddress',
        'TaiTouID_text',
        'PayMethod',
        'Descr',
        'ReturnReason',
        'KuaiDiBillNO',
      ),
    ],
  },
  tabs: ['明细', '单据', '附件', '图片', '进度'],
});
