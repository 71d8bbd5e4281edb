/** Criteria that document types share, to be spread into a type's record in the order in which its server expects them. */
export const otherParties = { VendorID2: '', CompanyName2: '', VendorID3: '', CompanyName3: '' };

/** Most types have these, in this order. */
export const common = {
  StartAmount: '',
  EndAmount: '',
  CusVenArea: '',
  CusVenType: '',
  PayMoneyDate: '',
  PayMoneyDate_text: '应付',
  StartPayMoneyDate: '',
  EndPayMoneyDate: '',
  MainField: 'Tax',
  MainField_text: '发票类型',
  MainFieldValue: '',
  KuaiDiBillNO: '',
  ShouKuanDate_text: '收款',
  StartShouKuanDate: '',
  EndShouKuanDate: '',
  GroupID: '',
  GroupID_text: '',
  BillDateType: 'all',
  BillDateType_text: '所有日期',
  DetailField_text: '型号',
  DetailField: 'PartNo',
  DetailFieldValue: '',
  VendorID: '',
  CompanyName: '',
};

export const brandAndPackage = {
  DetailField_2: 'Brand',
  DetailField_2_text: '品牌',
  DetailFieldValue_2: '',
  DetailField_3: 'Pack',
  DetailField_3_text: '封装',
  DetailFieldValue_3: '',
};
export const billDates = { StartBillDate: '', EndBillDate: '' };
export const numberAndRemark = { PENO: '', Descr: '' };

/** The field codes are empty in some types, "OwnerID" and "CompanyID" in others. */
export const ownerAndCompany = (OwnerType: '' | 'OwnerID' = '', CompanyType: '' | 'CompanyID' = '') => ({
  OwnerType,
  OwnerType_text: '拥有人',
  OwnerTypeValue_text: '',
  OwnerTypeValue: '',
  CompanyType,
  CompanyType_text: '按公司',
  CompanyTypeValue_text: '',
  CompanyTypeValue: '',
});

export const more = { searchData_More: '' };

/** Toggles, all off. */
export const off = <Key extends string>(...keys: Key[]) =>
  Object.fromEntries(keys.map((key) => [key, false])) as Record<Key, false>;
