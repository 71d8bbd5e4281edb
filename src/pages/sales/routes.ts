/*
 * Registers the sales pages, each with the name it is opened by, its title and the way to its
 * screen. Document lists and views come from the catalogue by key, and the forms for new documents
 * share addForm. Targets, allocations, business cards and ratings have screens of their own,
 * loaded through import() when they are called for. The parameter types are imported as types
 * only, so they add no code to this module.
 */
import { addForm, noHeader, page, takes } from '@/components/routes';
import { documentList, documentPage } from '@/documents/catalogue';
import { partNumbers, partRecord } from '@/documents/parts/catalogue';
import type { ContactsDetailParams } from '@/components/businessCards/ContactsDetail';
import type { LineAllocationsParams } from './allocation/LineAllocations';
import type { ShopTargetDetailParams } from './targets/ShopTargetDetail';

/**
 * Page name and catalogue key can differ, as in YangPingDan, which shows the document YangPin, so
 * one can't be derived from the other. DDFenPeiCancel is opened by name from the allocation list
 * with id, PartNo and Qty, and the name and its LineAllocationsParams have to keep fitting that
 * call. ShopTargetDetail includes undefined in its type because it may be opened without
 * parameters.
 */
export const ShopScreen = [
  page('XiaoShou', '销售订单', documentList('XiaoShou')),
  page('XiaoShouBillForm', '新增销售订单', addForm),
  page('XiaoShouBillCh', '查看销售订单', documentPage('XiaoShou')),
  page('ChuHuoDan', '出货单', documentList('ChuHuoDan')),
  page('ChuHuo', '出货申请', documentList('ChuHuo')),
  page('ChuHuoBillForm', '新增出货申请单', addForm),
  page('ChuHuoBillCh', '查看出货申请单', documentPage('ChuHuo')),
  page('XSTuiHuo', '退货单', documentList('XSTuiHuo')),
  page('XSTuiHuoBillForm', '新增退货单', addForm),
  page('XSTuiHuoBillCh', '查看退货单', documentPage('XSTuiHuo')),
  page('BaoJiaDan', '报价单', documentList('BaoJiaDan')),
  page('BaoJiaDanBillCh', '查看报价单', documentPage('BaoJiaDan')),
  page('BaoJiaDanBillForm', '新增报价单', addForm),
  page('YangPingDan', '样品订单', documentList('YangPin')),
  page('YangPingDanBillCh', '查看样品单', documentPage('YangPin')),
  page('XSFaPiao', '销售发票', documentList('XSFaPiao')),
  page('XSFaPiaoBillCh', '查看销售发票', documentPage('XSFaPiao')),
  page('ShopTarget', '销售目标', () => import('./targets/ShopTarget')),
  page('AddShopTarget', '添加销售目标', () => import('./targets/AddTarget')),
  page(
    'ShopTargetDetail',
    '销售目标详情',
    () => import('./targets/ShopTargetDetail'),
    takes<ShopTargetDetailParams | undefined>(),
  ),
  page('ProfitCount', '利润统计', () => import('./targets/ProfitCount')),
  page('XSYongJin', '销售佣金', documentList('XSYongJin')),
  page('XSYongJinBillCh', '销售佣金', documentPage('XSYongJin')),
  page('DDFenPei', '订单分配', () => import('./allocation/Allocations')),
  page(
    'DDFenPeiCancel',
    '取消订单分配',
    () => import('./allocation/LineAllocations'),
    takes<LineAllocationsParams>(),
  ),
  page('Contacts', '名片夹', () => import('@/components/businessCards/Contacts')),
  page(
    'ContactsDetail',
    '名片夹详情',
    () => import('@/components/businessCards/ContactsDetail'),
    noHeader,
    takes<ContactsDetailParams>(),
  ),
  page('SalesmanRating', '业务员评级', () => import('./SalesmanRating')),
  page('LiaoHao', '客户料号', partNumbers('LiaoHao')),
  page('LiaoHaoViewBill', '查看客户料号', partRecord('LiaoHao')),
  page('XSTuiHuoSQ', '销售退货申请', documentList('XSTuiHuoSQ')),
  page('XSTuiHuoSQViewBill', '查看销售退货申请单', documentPage('XSTuiHuoSQ')),
];
