import type { AddWiFiParams } from './ClockIn/AddWiFi';
import { addForm, noHeader, page, takes } from '@/components/routes';
import type { DiskPageParams } from './disk/DiskPage';
import type { NoticeParams } from './notices/NoticeDetail';
import type { ReportAddParams } from './reports/ReportAdd';
import type { ReportDetailParams } from './reports/ReportDetail';
import type { ReportListParams } from './reports/ReportList';

export const OAScreen = [
  page('ReportList', '看汇报', () => import('./reports/ReportList'), takes<ReportListParams>()),
  page('ReportAdd', '月报', () => import('./reports/ReportAdd'), takes<ReportAddParams>(), {
    name: '写月报',
  }),
  page('ReportDetail', '工作日报', () => import('./reports/ReportDetail'), takes<ReportDetailParams>(), {
    name: '工作日报界面',
  }),
  page('GongGaoList', '公告列表', () => import('./notices/NoticeList')),
  page('GongGaoEdit', '公告', () => import('./notices/NoticeEdit'), takes<NoticeParams | undefined>()),
  page('GongGaoDetail', '公告详情', () => import('./notices/NoticeDetail'), takes<NoticeParams>()),
  page('storeDiskPage', '企业网盘', () => import('./disk/DiskPage'), takes<DiskPageParams | undefined>()),
  page('storeDiskDownPage', '网盘下载列表', () => import('./disk/DownloadedFiles')),
  page('PersonnelManagement', '人事管理', noHeader),
  page('OutwardApplication', '外出申请列表'),
  page('ApplicationDetail', '外出申请详情', noHeader),
  page('ApplicationAdd', '外出申请', noHeader),
  page('LeaveApplication', '请假申请列表'),
  page('LeaveApplicationDetail', '请假申请详情', noHeader),
  page('LeaveApplicationAdd', '请假申请', noHeader),
  page('JiaBanApplication', '加班申请列表'),
  page('JiaBanApplicationDetail', '加班申请详情', noHeader),
  page('JiaBanApplicationAdd', '加班申请', noHeader),
  page('ChuChaiApplication', '出差申请列表'),
  page('ChuChaiApplicationDetail', '出差申请详情', noHeader),
  page('ChuChaiApplicationAdd', '出差申请', noHeader),
  page('FeiYongApplication', '费用申请'),
  page('FeiYongApplicationBillForm', '新增费用申请', addForm),
  page('FeiYongApplicationBillCh', '查看费用申请'),
  page('FeiYongApplicationBill', '费用申请单据'),
  page('InductionManage', '入职管理'),
  page('BecomeMemberManage', '转正管理'),
  page('LeaveMangae', '离职管理'),
  page('Roster', '花名册'),
  page('PersonDetail', '人员详情'),
  page('PersonDetailEdit', '编辑人员详情'),
  page('ToDoList', '近期待办'),
  page('ClockIn', '考勤', () => import('./ClockIn/ClockIn')),
  page('ClockInAddWiFi', '添加办公 Wi-Fi', () => import('./ClockIn/AddWiFi'), takes<AddWiFiParams>()),
];
