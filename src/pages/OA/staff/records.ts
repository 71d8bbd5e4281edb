/*
 * Keeps three example staff records in memory and derives from them what a staff page needs. A
 * list can be cut down to one pending step, a single record is looked up by the id in a page's
 * parameters, and that record becomes a row of labelled fields. The records share the values in
 * `common` and differ in the rest. Everything here reads `AllData` and nothing changes it.
 */
import { field } from '@/components/layout/layout';

export interface StaffRecord {
  UserNo: string;
  Name: string;
  Mobile: string;
  Tel: string;
  NameEN: string;
  Email: string;
  HomeAddress: string;
  BillAuditAmount: string;
  Skpey: string;
  QQ: string;
  UserCode: string;
  Mac: string;
  id: number;
  Memo: string;
  jobStatus: string;
  /** What is to be done next, on the date. */
  currentStatus: '待入职' | '待转正' | '待离职';
  date: string;
}

const common = {
  Tel: '0755-00000000',
  BillAuditAmount: '10000.00',
  Skpey: '',
  QQ: '',
  Mac: '',
  Memo: '',
  jobStatus: '在职',
};

/** Examples: the server has no staff records yet. */
export const AllData: readonly StaffRecord[] = [
  {
    ...common,
    id: 1,
    UserNo: 'chenxc',
    Name: '陈晓晨',
    Mobile: '13800000001',
    NameEN: 'Chen Xiaochen',
    Email: 'chenxc@example.com',
    HomeAddress: '深圳市福田区示例路1号',
    UserCode: 'A001',
    currentStatus: '待入职',
    date: '2024-03-01',
  },
  {
    ...common,
    id: 2,
    UserNo: 'linx',
    Name: '林晓',
    Mobile: '13800000002',
    NameEN: 'Lin Xiao',
    Email: 'linx@example.com',
    HomeAddress: '深圳市南山区示例路2号',
    UserCode: 'A002',
    currentStatus: '待转正',
    date: '2024-04-01',
  },
  {
    ...common,
    id: 3,
    UserNo: 'zhoum',
    Name: '周敏',
    Mobile: '13800000003',
    NameEN: 'Zhou Min',
    Email: 'zhoum@example.com',
    HomeAddress: '深圳市罗湖区示例路3号',
    UserCode: 'A003',
    currentStatus: '待离职',
    date: '2024-05-01',
  },
];

/**
 * Keeps the order of `AllData` and gives an empty array when no record has this status.
 */
export const waitingFor = (status: StaffRecord['currentStatus']) =>
  AllData.filter(({ currentStatus }) => currentStatus === status);

/** What the date of a record is. */
export const dateLabel = ({ currentStatus }: StaffRecord) => `${currentStatus.slice(1)}日期`;

/**
 * The same component serves for every row, whether shown or typed into. Only the last label
 * depends on the person: `dateLabel` cuts the first character off the status, so '待转正' gives
 * '转正日期'. `satisfies` makes the compiler refuse a key that `StaffRecord` lacks.
 */
export const fieldsOf = (person: StaffRecord, component: 'text' | 'input') =>
  (
    [
      ['UserNo', '用户名'],
      ['Name', '姓名'],
      ['Mobile', '手机'],
      ['Tel', '电话'],
      ['NameEN', '英文姓名'],
      ['Email', '邮箱'],
      ['HomeAddress', '家庭地址'],
      ['BillAuditAmount', 'RMB审核金额'],
      ['Skpey', 'skype'],
      ['QQ', 'QQ'],
      ['UserCode', '用户编号'],
      ['Mac', 'Mac地址'],
      ['id', 'ID'],
      ['Memo', '备注'],
      ['jobStatus', '入职状态'],
      ['date', dateLabel(person)],
    ] satisfies [keyof StaffRecord, string][]
  ).map(([key, name]) =>
    field(key, name, component, { placeholder: '--', money: key === 'BillAuditAmount' && 'RMB' }),
  );

export interface PersonParams {
  /**
   * Declared as a number, yet it may arrive as text, so `personOf` compares both sides as strings:
   * "2" finds the record with id 2. A missing id becomes "undefined", matches nothing and falls
   * back to the first record, so `AllData` must not be empty.
   */
  id?: StaffRecord['id'];
}

/** An address gives the id as text. */
export const personOf = ({ id }: PersonParams): StaffRecord =>
  AllData.find((person) => String(person.id) === String(id)) ?? AllData[0];
