import type { ReactNode } from 'react';
import {
  addForm,
  blueHeader,
  fullScreenSwipe,
  modal,
  noBackButton,
  noBackSwipe,
  noHeader,
  page,
  shadow,
  takes,
} from '@/components/routes';
import type { MiniTableConfig } from '@/components/figures/MiniTable';
import { documentPage } from '@/documents/catalogue';

import type { BillParams } from '@/services/billPages';
import type { ApprovalDocumentParams } from './approvals/ApprovalDocument';
import type { ApprovalListParams } from './approvals/ApprovalList';
import type { HelpParams } from './help/HelpDetails';
import type { FilePageParams } from './pickers/FilePage';
import type { AddressParams } from './pickers/NewAddressItem';
import type { SearchPageParams } from './search/SearchPage';
import type { IMPageParams } from './messages/IMPage';
import type { AddressListParams } from './pickers/NewAddressList';
import type { StockInsertionParams } from './pickers/StockInsertion';
import { partyLists } from './pickers/parties';
import type { SelectCusParams } from './pickers/SelectUser';

const trendReport = () => import('./statistics/trends/TrendReport');
const feedback = () => import('./feedback/Feedback');
const tableDetail = () => import('@/components/figures/TableDetail');

/** Pages that belong to no single area. Only this table loads screens of several areas. */
export const OtherScreen = [
  page('CustomWorkerBench', '自定义工作台', () => import('./home/CustomWorkerBench'), shadow),
  page('MessagePage', '', () => import('./messages/MessagePage'), { name: '消息页面' }, shadow),
  page('SystemMessage', '系统通知', () => import('./messages/SystemMessage'), shadow),
  page(
    'IMPage',
    '',
    () => import('./messages/IMPage'),
    takes<IMPageParams>(({ username }) => username),
    { name: 'IM页面' },
    shadow,
  ),
  page(
    'NewAddressList',
    '地址列表',
    () => import('./pickers/NewAddressList'),
    takes<AddressListParams>(),
    shadow,
  ),
  page(
    'NewAddressItem',
    '新增地址',
    () => import('./pickers/NewAddressItem'),
    takes<AddressParams>(),
    shadow,
  ),
  page('ChuHuoDanBillForm', '新增出货单', () => import('./sales/NewDeliveryNote'), noBackSwipe),
  page(
    'WebLoad',
    '',
    () => import('./web/WebLoad'),
    takes<{ url: string }>(),
    modal,
    { name: '统一web访问' },
    shadow,
  ),
  page('ChuHuoDanBillCh', '', documentPage('ChuHuoDan'), { name: '出货单据详情页面' }),
  page(
    'SelectCus',
    '客户选择',
    () => import('./pickers/SelectUser'),
    takes<SelectCusParams>(({ type = 'companyname' }) => partyLists[type]?.title),
  ),
  page(
    'SearchShopDetailPage',
    '库存查询',
    () => import('./pickers/StockInsertion'),
    takes<StockInsertionParams>(),
  ),
  page(
    'CustomTable',
    '自定义表单',
    () => import('@/components/layout/CustomTable'),
    takes<{ component: () => ReactNode }>(),
    shadow,
  ),
  page('FilePage', '附件', () => import('./pickers/FilePage'), takes<FilePageParams>(), shadow),
  page(
    'SearchPage',
    '',
    () => import('./search/SearchPage'),
    takes<SearchPageParams | undefined>(),
    noHeader,
    { name: '搜索页面' },
  ),
  page('ShenHePage', '审核页面', () => import('./approvals/ApprovalCentre')),
  page('ShenHePageDIY', '自定义审核列表', () => import('./approvals/ApprovalSettings')),
  page(
    'ShenHePageDetail',
    '审核详情',
    () => import('./approvals/ApprovalList'),
    takes<ApprovalListParams>(({ title }) => title),
  ),
  page(
    'ShenHePageDetailViewBill',
    '审核单据详情页面',
    () => import('./approvals/ApprovalDocument'),
    takes<ApprovalDocumentParams>(),
  ),
  page('About', '关于我们', () => import('./profile/About')),
  page('HelpIndexPage', '帮助中心', () => import('./help/HelpIndex'), blueHeader),
  page(
    'HelpDetails',
    '帮助详情',
    () => import('./help/HelpDetails'),
    takes<HelpParams>(({ name }) => name),
  ),
  page('HelpSeacrh', '搜索', () => import('./help/HelpSearch'), takes<{ key: string }>(), blueHeader, {
    name: '帮助',
  }),
  page('ProposedSubmission', '需求提交', feedback),
  page('ProblemFeedback', '意见反馈', feedback),
  page('BugFeedback', '问题反馈', feedback),
  page('Share', '分享', () => import('./share/ShareBill'), noBackButton),
  page('SettingPage', '通用设置', () => import('./profile/SettingPage')),
  page('NetWordLogPage', '网络日志', () => import('./diagnostics/Network')),
  page('TableDetail', '表格详情', tableDetail, takes<MiniTableConfig>()),
  page('TableDetail2', '表格详情', tableDetail, takes<MiniTableConfig>()),
  page('Week_Sales_Manager', '销售趋势', trendReport, fullScreenSwipe),
  page(
    'Week_Sales_Select',
    '销售趋势选择',
    () => import('./statistics/trends/ScopeSelect'),
    takes<{ name: string }>(),
    fullScreenSwipe,
  ),
  page('Week_Buy_Manager', '采购趋势', trendReport, fullScreenSwipe),
  page('Week_Pay_Manager', '财务趋势', trendReport, fullScreenSwipe),
  page('Week_SalesDepartment_Manager', '销售部门趋势', trendReport, fullScreenSwipe),
  page('Week_BuyDepartment_Manager', '采购部门趋势', trendReport, fullScreenSwipe),
  page('Week_Platform_Manager', '平台趋势', trendReport, fullScreenSwipe),
  page('Week_Filiale_Manager', '分公司趋势', trendReport, fullScreenSwipe),
  page('ConfigBillCh', '自定义库存明细', () => import('./stock/StockOffer'), takes<BillParams>()),
  page('NewProduct', '新增产品', addForm),
  page('TestDemo', 'TestDemo', () => import('./diagnostics/StorageViewer')),
];
