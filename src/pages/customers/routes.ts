import { documentList, documentPage } from '@/documents/catalogue';
import { addForm, noBackSwipe, page, takes } from '@/components/routes';
import { AppColor } from '@/components/ui/theme';
import {
  boardTable,
  partyBoard,
  partyComplaint,
  partyComplaints,
  partyDocuments,
  partyList,
  partyPage,
  partyRating,
  partyStatistics,
} from '@/documents/parties/pages';
import type { CompanyCardParams } from '@/components/businessCards/CompanyCard';
import type { BoardTableParams } from '@/documents/parties/BoardTable';
import type { AlternativesParams } from './alternatives/Alternatives';
import type { CustomerFollowUpsParams } from './followUps/CustomerFollowUps';
import type { FollowUpParams } from './followUps/requests';

const followUpHeader = {
  headerStyle: { backgroundColor: 'rgb(103,139,255)' },
  headerTintColor: AppColor.ColorW,
};

export const CusScreen = [
  page('CusList', '客户', partyList('customers')),
  page('CusListBillForm', '新增客户单', () => import('./NewCustomer'), noBackSwipe),
  page('CusListBillCh', '查看客户单', partyPage('customers')),
  page('CusListBill', '客户单据', partyDocuments('customers')),
  page('CustomerCount', '客户统计', partyStatistics('customers')),
  page('CustomerPaint', '客户评级', partyRating('customers')),
  page('CustomerVisit', '客户跟进', () => import('./followUps/FollowUps')),
  page(
    'CustomerVisitPlanView',
    '客户跟进',
    () => import('./followUps/FollowUp'),
    takes<FollowUpParams>(),
    followUpHeader,
    { name: '客户跟进计划' },
  ),
  page(
    'CustomerVisitPlan',
    '新增客户跟进',
    () => import('./followUps/FollowUpForm'),
    takes<Partial<FollowUpParams> | undefined>(),
  ),
  page('Enquiry', '客临时询价', documentList('Enquiry')),
  page('EnquiryBillCh', '查看客临时询价', documentPage('Enquiry')),
  page('EnquiryForm', '新增客临时询价', addForm),
  page('UserProfile', '客户资料', () => import('./CompanyPhoto')),
  page(
    'UserProfileAddForm',
    '新增客户资料',
    () => import('@/components/businessCards/CompanyCard'),
    takes<CompanyCardParams | undefined>(),
  ),
  page('CusLevel', '客户级别', partyBoard('customers')),
  page('CusCategory', '客户类别', partyBoard('customers')),
  page('XSBangDan', '销售榜单', partyBoard('customers')),
  page('XSYuJing', '销售预警', partyBoard('customers')),
  page('CusXHYuJing', '型号预警', partyBoard('customers')),
  page('CusTouSu', '投诉与建议', partyComplaint('customers')),
  page('CusTouSuList', '投诉与建议列表', partyComplaints('customers')),
  page(
    'CusTable',
    '客户表格',
    boardTable,
    takes<BoardTableParams>(({ name }) => name),
  ),
  page(
    'CusVisitList',
    '客户跟进列表',
    () => import('./followUps/CustomerFollowUps'),
    takes<CustomerFollowUpsParams>(),
  ),
  page(
    'TiDai',
    '型号替代',
    () => import('./alternatives/Alternatives'),
    takes<AlternativesParams | undefined>(),
  ),
];
