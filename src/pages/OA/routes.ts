import type { AddWiFiParams } from './ClockIn/AddWiFi';
import { addForm, blueHeader, noHeader, page, shadow, takes } from '@/components/routes';
import type { BillParams } from '@/services/billPages';
import type { ApplicationListParams, ApplicationParams } from './applications/kinds';
import type { DiskPageParams } from './disk/DiskPage';
import type { NoticeParams } from './notices/NoticeDetail';
import { kindOf } from './reports/kinds';
import type { ReportAddParams } from './reports/ReportAdd';
import type { ReportDetailParams } from './reports/ReportDetail';
import type { ReportListParams } from './reports/ReportList';
import type { PersonParams } from './staff/records';
import type { StaffListParams } from './staff/StaffList';
import type { TaskParams } from './tasks/TaskDetail';

const applications = () => import('./applications/ApplicationList');
const application = () => import('./applications/ApplicationDetail');
const applicationForm = () => import('./applications/ApplicationAdd');
const toDecide = takes<ApplicationListParams | undefined>();
const staff = () => import('./staff/StaffList');

export const OAScreen = [
  page('ReportList', '看汇报', () => import('./reports/ReportList'), takes<ReportListParams>()),
  page(
    'ReportAdd',
    '月报',
    () => import('./reports/ReportAdd'),
    takes<ReportAddParams>(({ type }) => kindOf(type).name),
    { name: '写月报' },
  ),
  page(
    'ReportDetail',
    '工作日报',
    () => import('./reports/ReportDetail'),
    takes<ReportDetailParams>(({ type }) => `工作${kindOf(type).name}`),
    { name: '工作日报界面' },
  ),
  page('GongGaoList', '公告列表', () => import('./notices/NoticeList')),
  page('GongGaoEdit', '公告', () => import('./notices/NoticeEdit'), takes<NoticeParams | undefined>()),
  page('GongGaoDetail', '公告详情', () => import('./notices/NoticeDetail'), takes<NoticeParams>()),
  page('Backlog', '任务', () => import('./tasks/TaskList')),
  page('BacklogSearch', '任务搜索', () => import('./tasks/TaskSearch')),
  page('BacklogAdd', '新增任务', () => import('./tasks/TaskAdd')),
  page('BacklogEdit', '编辑任务', () => import('./tasks/TaskEdit'), takes<TaskParams>(), shadow),
  page('BacklogDetails', '任务详情', () => import('./tasks/TaskDetail'), takes<TaskParams>(), shadow, {
    name: '任务详细',
  }),
  page('storeDiskPage', '企业网盘', () => import('./disk/DiskPage'), takes<DiskPageParams | undefined>()),
  page('storeDiskDownPage', '网盘下载列表', () => import('./disk/DownloadedFiles')),
  page('PersonnelManagement', '人事管理', () => import('./staff/PersonnelManagement'), noHeader),
  page('OutwardApplication', '外出申请列表', applications, toDecide),
  page('ApplicationDetail', '外出申请详情', application, takes<ApplicationParams>(), blueHeader),
  page('ApplicationAdd', '外出申请', applicationForm, blueHeader),
  page('LeaveApplication', '请假申请列表', applications, toDecide),
  page('LeaveApplicationDetail', '请假申请详情', application, takes<ApplicationParams>(), blueHeader),
  page('LeaveApplicationAdd', '请假申请', applicationForm, blueHeader),
  page('JiaBanApplication', '加班申请列表', applications, toDecide),
  page('JiaBanApplicationDetail', '加班申请详情', application, takes<ApplicationParams>(), blueHeader),
  page('JiaBanApplicationAdd', '加班申请', applicationForm, blueHeader),
  page('ChuChaiApplication', '出差申请列表', applications, toDecide),
  page('ChuChaiApplicationDetail', '出差申请详情', application, takes<ApplicationParams>(), blueHeader),
  page('ChuChaiApplicationAdd', '出差申请', applicationForm, blueHeader),
  page('FeiYongApplication', '费用申请', () => import('./expenses/ExpenseList')),
  page('FeiYongApplicationBillForm', '新增费用申请', addForm),
  page(
    'FeiYongApplicationBillCh',
    '查看费用申请',
    () => import('./expenses/ExpensePage'),
    takes<BillParams>(),
  ),
  page('FeiYongApplicationBill', '费用申请单据', () => import('./expenses/ExpenseDocuments')),
  page('InductionManage', '入职管理', staff),
  page('BecomeMemberManage', '转正管理', staff),
  page('LeaveMangae', '离职管理', staff),
  page('Roster', '花名册', staff, takes<StaffListParams | undefined>()),
  page('PersonDetail', '人员详情', () => import('./staff/PersonDetail'), takes<PersonParams>()),
  page('PersonDetailEdit', '编辑人员详情', () => import('./staff/PersonDetailEdit'), takes<PersonParams>()),
  page('ToDoList', '近期待办', staff, takes<StaffListParams | undefined>()),
  page('ClockIn', '考勤', () => import('./ClockIn/ClockIn')),
  page('NetWorkAnomaly', '检查网络异常', () => import('./ClockIn/NetWorkAnomaly')),
  page('ClockInAddWiFi', '添加办公 Wi-Fi', () => import('./ClockIn/AddWiFi'), takes<AddWiFiParams>()),
];
