/** The areas of the app that a report can be about. */
export const FeedbackPageOptions = [
  '常用功能',
  '销售管理',
  '采购管理',
  '客户管理',
  '供应商管理',
  '财务管理',
  '后勤管理',
  '绩效考核',
  'OA管理',
];
