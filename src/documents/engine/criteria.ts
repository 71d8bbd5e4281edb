/** Criteria that document types share, to be spread into a type's record in the order in which its server expects them. */
export const otherParties = { VendorID2: '', CompanyName2: '', VendorID3: '', CompanyName3: '' };
export const amounts = { StartAmount: '', EndAmount: '' };
export const partyKind = { CusVenArea: '', CusVenType: '' };
export const dueDate = {
  PayMoneyDate: '',
  PayMoneyDate_text: '应付',
  StartPayMoneyDate: '',
  EndPayMoneyDate: '',
};
export const invoiceType = { MainField: 'Tax', MainField_text: '发票类型', MainFieldValue: '' };
export const waybill = { KuaiDiBillNO: '' };
export const receiptDate = { ShouKuanDate_text: '收款', StartShouKuanDate: '', EndShouKuanDate: '' };
export const department = { GroupID: '', GroupID_text: '' };
export const allDates = { BillDateType: 'all', BillDateType_text: '所有日期' };
export const partNumber = { DetailField_text: '型号', DetailField: 'PartNo', DetailFieldValue: '' };
export const party = { VendorID: '', CompanyName: '' };

export const common = {
  ...partyKind,
  ...dueDate,
  ...invoiceType,
  ...waybill,
  ...receiptDate,
  ...department,
  ...allDates,
  ...partNumber,
  ...party,
};

/** Most types begin with these; the others name the groups that they have. */
export const beginning = { ...otherParties, ...amounts, ...common };
/** The same where texts match from the left, though no toggle shows it. */
export const matchedLeft = { ...otherParties, leftlike: 'on', ...amounts, ...common };

export const brandAndPackage = {
  DetailField_2: 'Brand',
  DetailField_2_text: '品牌',
  DetailFieldValue_2: '',
  DetailField_3: 'Pack',
  DetailField_3_text: '封装',
  DetailFieldValue_3: '',
};
export const billDates = { StartBillDate: '', EndBillDate: '' };
export const shipment = { RuKu_PENO: '出货单', RuKu_PEDate: '出货单' };
export const bank = { BankID: '', BankID_text: '' };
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

/** Orders, and what follows from them, go on with these; */
export const order = {
  ...brandAndPackage,
  ...billDates,
  ...shipment,
  ...numberAndRemark,
  ...ownerAndCompany(),
};
/** and what follows from a receipt notice with these. */
export const notice = {
  ...billDates,
  RuKu_PENO: '通知单',
  ...numberAndRemark,
  ...ownerAndCompany('OwnerID', 'CompanyID'),
};

/** Questions for prices, and the suppliers' answers, go by these. */
export const enquiry = {
  VendorID2: '',
  CompanyName2: '',
  ...partyKind,
  ...invoiceType,
  ...department,
  ...allDates,
  ...partNumber,
  ...party,
  ...billDates,
  Descr: '',
  ...ownerAndCompany(),
  ImpValueF: '',
  searchData_More: '',
};

/** Toggles, all off. */
export const off = <Key extends string>(...keys: Key[]) =>
  Object.fromEntries(keys.map((key) => [key, false])) as Record<Key, false>;

/** The toggles of the match mode, where they are on from the start. */
export const matchModes = { leftlike: true, nolike: false };

export const more = { searchData_More: '' };
