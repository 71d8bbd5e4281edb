/** Role code → the post that the server names in `app_role`. */
export const posts = {
  admin: '经理',
  bus: '业务',
  pur: '采购',
  houqin: '后勤',
  finance: '财务',
  puradmin: '采购经理',
  busadmin: '业务经理',
} as const;

/**
 * Follows the keys of posts, so a new post there becomes a valid role here.
 */
export type Role = keyof typeof posts;

export interface Staff {
  /**
   * Counted from 101 by place in the list below, so inserting a person shifts the ids of those
   * after.
   */
  id: number;
  userNo: string;
  name: string;
  /** None: an account that nobody has given a post yet. */
  role?: Role;
  /**
   * An id from departments.
   */
  department: number;
  /**
   * An id from companies: 1 unless the entry states its own, as houqin2 does with 2. That works
   * because the entry is spread after the default.
   */
  company: number;
  /** Accounts that this one may act as. */
  standsInFor?: string[];
}

/**
 * The ids of this list and the four below lie in separate ranges (11 to 16, 1 to 2, 21 to 23, 31
 * to 33, 41 to 44), so none of them occurs twice.
 */
export const departments = [
  { id: 11, GroupName: '总经办' },
  { id: 12, GroupName: '销售一部' },
  { id: 13, GroupName: '销售二部' },
  { id: 14, GroupName: '采购部' },
  { id: 15, GroupName: '仓储物流部' },
  { id: 16, GroupName: '财务部' },
];

export const companies = [
  { id: 1, company: '深圳市澄湾芯贸电子有限公司' },
  { id: 2, company: '澄湾电子（香港）有限公司' },
];

export const letterheads = [
  { id: 21, company: '澄湾芯贸（深圳抬头）' },
  { id: 22, company: 'CHENGWAN ELECTRONICS (HK) LTD' },
  { id: 23, company: '澄湾芯贸（苏州办事处）' },
];

export const platforms = [
  { id: 31, company: '线下客户' },
  { id: 32, company: '官网商城' },
  { id: 33, company: '样品中心' },
];

export const banks = [
  { BillID: 41, BankName: '澄湾芯贸 人民币基本户' },
  { BillID: 42, BankName: '澄湾芯贸 人民币一般户' },
  { BillID: 43, BankName: '澄湾香港 美元户' },
  { BillID: 44, BankName: '澄湾香港 港币户' },
];

/**
 * The trade puts one of these on about 4 % of its items and leaves the partner empty on the
 * others.
 */
export const partners = ['苏州合伙仓', '华东联营组', '成都合作点'];
export const partnerUsers = ['顾云舟', '严书宁', '霍青'];

/** The first user of each role has the role code as user name. */
export const staff: Staff[] = [
  {
    userNo: 'admin',
    name: '林建川',
    role: 'admin' as const,
    department: 11,
    standsInFor: ['bus', 'houqin', 'trainee'],
  },
  { userNo: 'busadmin', name: '梁晓彤', role: 'busadmin' as const, department: 12, standsInFor: ['bus'] },
  { userNo: 'bus', name: '陈思远', role: 'bus' as const, department: 12 },
  { userNo: 'bus2', name: '苏婉清', role: 'bus' as const, department: 12 },
  { userNo: 'bus3', name: '江若楠', role: 'bus' as const, department: 13 },
  { userNo: 'bus4', name: '罗子昂', role: 'bus' as const, department: 13 },
  { userNo: 'puradmin', name: '何志明', role: 'puradmin' as const, department: 14, standsInFor: ['pur'] },
  { userNo: 'pur', name: '周敏', role: 'pur' as const, department: 14 },
  { userNo: 'pur2', name: '邓佳怡', role: 'pur' as const, department: 14 },
  { userNo: 'pur3', name: '潘文博', role: 'pur' as const, department: 14 },
  { userNo: 'houqin', name: '吴国强', role: 'houqin' as const, department: 15 },
  { userNo: 'houqin2', name: '叶小满', role: 'houqin' as const, department: 15, company: 2 },
  { userNo: 'finance', name: '郑雅琴', role: 'finance' as const, department: 16 },
  { userNo: 'trainee', name: '许诺', department: 13 },
].map((person, index) => ({ id: 101 + index, company: 1, ...person }));

/**
 * Matches role codes exactly: 'pur' finds the three buyers but not puradmin. Accounts without a
 * role are left out whatever is asked for, and calling it without roles gives an empty list.
 */
export const staffOf = (...roles: Role[]) => staff.filter(({ role }) => role && roles.includes(role));
