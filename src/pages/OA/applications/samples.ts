export interface ApplicationRecord {
  id: number;
  type: string;
  startTime: string;
  endTime: string;
  hours: string;
  reason: string;
  Name: string;
  department: string;
  reportTime: string;
  reviewType: '审批中' | '已拒绝' | '已通过';
  /** Who decides, and when that was done. */
  reviewer: string;
  reviewTime?: string;
}

const visit = {
  type: '客户拜访',
  startTime: '2024年03月05日 09:00',
  endTime: '2024年03月05日 17:00',
  hours: '8小时',
  reason: '拜访客户，确认交期',
  Name: '陈晓晨',
  department: '销售部',
  reportTime: '03-04 16:30',
  reviewer: '周敏',
};

/** Examples, the same for every kind: the server has no staff applications yet. */
export const applications: readonly ApplicationRecord[] = [
  { ...visit, id: 1, reviewType: '审批中' },
  { ...visit, id: 2, reviewType: '已拒绝', reviewTime: '03-04 17:10' },
  { ...visit, id: 3, reviewType: '已通过', reviewTime: '03-04 17:10' },
];
