import { addForm, noShadow, page } from '@/components/routes';
import { AppColor } from '@/components/ui/theme';

const followUpHeader = {
  headerStyle: { backgroundColor: 'rgb(103,139,255)' },
  headerTintColor: AppColor.ColorW,
};

export const CusScreen = [
  page('CusList', '客户', noShadow),
  page('CusListBillForm', '新增客户单', noShadow),
  page('CusListBillCh', '查看客户单', noShadow),
  page('CusListBill', '客户单据', noShadow),
  page('CustomerCount', '客户统计', noShadow),
  page('CustomerPaint', '客户评级', noShadow),
  page('CustomerVisit', '客户跟进', noShadow),
  page('CustomerVisitPlanView', '客户跟进', noShadow, followUpHeader, { name: '客户跟进计划' }),
  page('CustomerVisitPlan', '新增客户跟进', noShadow),
  page('Enquiry', '客临时询价', noShadow),
  page('EnquiryBillCh', '查看客临时询价', noShadow),
  page('EnquiryForm', '新增客临时询价', addForm, noShadow),
  page('UserProfile', '客户资料', noShadow),
  page('UserProfileAddForm', '新增客户资料', noShadow),
  page('CusLevel', '客户级别', noShadow),
  page('CusCategory', '客户类别', noShadow),
  page('XSBangDan', '销售榜单', noShadow),
  page('XSYuJing', '销售预警', noShadow),
  page('CusXHYuJing', '型号预警', noShadow),
  page('CusTouSu', '投诉与建议', noShadow),
  page('CusTouSuList', '投诉与建议列表', noShadow),
  page('CusTable', '客户表格', noShadow),
  page('CusVisitList', '客户跟进列表', noShadow),
];
