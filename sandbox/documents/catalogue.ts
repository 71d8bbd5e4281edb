/*
 * Holds one record for each bill type, keyed by page name, with its handler, number prefix, side,
 * filters, totals and columns. A toggle ties a request flag to a state name, and the form with '!'
 * is the counterpart of the plain one. Totals are functions that turn one bill into a figure,
 * built from the small helpers above the table. Columns are a single string that columnsOf splits
 * at blanks, where key:label replaces the default label. The string pieces are joined with +, so
 * each piece but the last must end in a blank, or two keys would run together.
 */
import { rates } from '../company/parties';
import type { Bill, DocumentType, State } from './types';

/**
 * Returns a function, so the field is fixed once and the result can stand in a totals table. The
 * head keeps amounts in the bill's own currency, and the rate for CurrencyID converts them: a head
 * field of '100.00' at a rate of 7 gives 700. A currency that rates doesn't list gives NaN,
 * because the cast only quiets the compiler.
 */
const inRMB = (field: string) => (bill: Bill) =>
  Number(bill.head[field]) * rates[bill.head.CurrencyID as keyof typeof rates];
/**
 * Must stay above without, which reads this figure for bills that still count as open.
 */
const gross = inRMB('SubTotalAddTax');
const net = inRMB('SubTotalNoTax');
/**
 * All or nothing: a bill with the state adds 0, any other adds its full gross. A sale of 700 that
 * is merely 'partlyShipped' therefore still counts as 700 under without('shipped'), and drops to 0
 * once 'shipped' itself is in its states.
 */
const without = (state: State) => (bill: Bill) => (bill.states.has(state) ? 0 : gross(bill));
/**
 * Adds up the lines and not the head, and applies no rate because RMBProfit is read as RMB
 * already. Lines of '12.50' and '-2.50' give 10, and a bill with no lines gives 0. A line without
 * the field would turn the whole sum into NaN, so pages that list this total need it on every
 * line.
 */
const profit = (bill: Bill) => bill.lines.reduce((sum, line) => sum + Number(line.RMBProfit), 0);

/** Every document type, by its `BillPage`. */
export const documentTypes: Record<string, DocumentType> = {
  XiaoShou: {
    name: '销售订单',
    handler: 'sale/xiaoshou.ashx',
    prefix: 'XS',
    side: 'sale',
    toggles: {
      nochuhuo: '!shipped',
      chuhuo: 'shipped',
      chuhuo_part: 'partlyShipped',
      havestock: 'arrived',
      havestock_part: 'partlyArrived',
      noxstuihuo: '!returned',
      isxstuihuo: 'returned',
    },
    totals: { 含税总额: gross, 未出货金额: without('shipped'), 预计利润: profit },
    columns:
      'ProductID MaterialNO SiYin PartNo Brand Pack DC Qty HasSentQty realStockQty NeedQty UPNoTax UPNoShowTax ' +
      'UPIncludeTax Amount InPrice RMBYuJiProfit RMBYuJiProfitPercent SPQ LT DeliveryDate RealUPNoTax ' +
      'RealUPIncludeTax YongJinFenTanPrice YongJinAmount InPurchaserID COO CusPONO Descr InCurrencyID ' +
      'InExchangeRate InTax',
    approval: { key: 'xiaoshou', path: 'XiaoShou', by: ['admin', 'busadmin', 'finance'] },
  },
  CaiGouDD: {
    name: '采购订单',
    handler: 'buy/caigoudd.ashx',
    prefix: 'CG',
    side: 'buy',
    toggles: {
      noruku: '!received',
      ruku: 'received',
      nofksq: '!paymentRequested',
      fksq: 'paymentRequested',
      chaoqi: 'overdue',
      yufukuan: 'depositPaid',
      notyufukuan: '!depositPaid',
    },
    totals: { 含税总额: gross, 未税总额: net, 未入库金额: without('received') },
    columns:
      'ProductID KuWei MaterialNO SiYin Type PartNo Brand Pack DC Qty ReceiveQty:已入库量 StockQty UPNoTax ' +
      'UPNoShowTax UPIncludeTax Amount RMBProfit RMBProfitPercent DeliveryDate RealUPNoTax RealUPIncludeTax ' +
      'YongJinFenTanPrice YongJinAmount YunFeiFenTanPrice OtherFenTanPrice SalesOwnerID ReplacePartNo ' +
      'ReplaceBrand COO Descr FenRun',
    approval: { key: 'caigoudd', path: 'CaiGouDD', by: ['admin', 'puradmin', 'finance'] },
  },
  RuKu: {
    name: '入库单',
    handler: 'buy/ruku.ashx',
    prefix: 'RK',
    side: 'buy',
    toggles: {
      noduizhang: '!reconciled',
      duizhang: 'reconciled',
      nofukuan: '!paid',
      fukuan: 'paid',
      notuihuo: '!returned',
      istuihuo: 'returned',
      nochuhuodan: '!shipped',
      chuhuodan: 'shipped',
    },
    totals: { 含税总额: gross, 未税总额: net, 未付金额: without('paid') },
    columns:
      'ProductID KuWei MaterialNO SiYin Type PartNo Brand Pack DC ReceiveQtyed ReceiveQty TuiHuoQty UPNoTax ' +
      'UPNoShowTax UPIncludeTax Amount HeHuo SPQ SPQLow YongJinFenTanPrice YongJinAmount TechniqueData NewOld ' +
      'PartNoState COO Descr FenRun S1 S2 S3 S4 S5 PartMemo2 LowSalePrice SuggestSalePrice VenPONO SalesOwnerID ' +
      'Unit',
  },
  ChuHuo: {
    name: '出货申请',
    handler: 'sale/chuhuo.ashx',
    prefix: 'SQ',
    side: 'sale',
    toggles: {
      nochuhuodan: '!shipped',
      chuhuodan: 'shipped',
      isshenhe: 'approved',
      isnoshenhe: '!approved',
      isbeihuo: 'prepared',
      isnobeihuo: '!prepared',
    },
    totals: { 含税总额: gross, 未税总额: net, 未出货金额: without('shipped') },
    columns:
      'ProductID WareHouse KuWei MaterialNO Type PartNo Brand Pack DC Qty HasSentQtyed HasSentQty:出货数量 ' +
      'TuiHuoQty UPNoTax UPNoShowTax UPIncludeTax Amount SPQ DeliveryDate RealUPNoTax RealUPIncludeTax ' +
      'IfYongJinFromMaterial YongJinFenTanPrice YongJinAmount YunFeiFenTanPrice OtherFenTanPrice Descr ' +
      'InCurrencyID InPrice InExchangeRate InTax RMBProfit CusPONO XiaoShouNO XiaoShouItem COO ' +
      'Stock_OwnerID_ShowText Stock_VendorID_ShowText',
    approval: { key: 'chuhuo', path: 'ChuHuo', by: ['admin', 'busadmin', 'finance'] },
  },
  ChuHuoDan: {
    name: '出货单',
    handler: 'sale/chuhuodan.ashx',
    prefix: 'CH',
    side: 'sale',
    toggles: {
      shoukuan: 'paid',
      noshoukuan: '!paid',
      yushoukuan: 'depositPaid',
      noyushoukuan: '!depositPaid',
      xsfapiao: 'invoiced',
      noxsfapiao: '!invoiced',
      isxstuihuo: 'returned',
      noxstuihuo: '!returned',
    },
    totals: { 含税总额: gross, 未收金额: without('paid'), 利润: profit },
    columns:
      'ProductID MaterialNO HeHuo SiYin PartNo Brand Pack DC Qty HasSentQty realStockQty NeedQty UPNoTax ' +
      'UPNoShowTax UPIncludeTax Amount InPrice RMBYuJiProfit RMBYuJiProfitPercent SPQ LT DeliveryDate ' +
      'RealUPNoTax RealUPIncludeTax YongJinFenTanPrice YongJinAmount InPurchaserID COO CusPONO Descr ' +
      'InCurrencyID InExchangeRate InTax',
  },
  XSTuiHuo: {
    name: '退货单',
    handler: 'sale/xstuihuo.ashx',
    prefix: 'TH',
    side: 'sale',
    toggles: { islock: 'locked', isnolock: '!locked' },
    totals: { 退货总额: gross, 未税总额: net },
    columns: 'PartNo Brand Pack UPNoTax:单价 Qty:数量 Amount:金额',
    approval: { key: 'xstuihuo', path: 'ChuHuoDan', by: ['admin', 'busadmin', 'finance'] },
  },
};
