/**
 * Addresses of the ERP server's handlers, relative to the tenant's "services_app/". A value that ends in "?" or
 * "action=" is completed by its caller; some code types are stored percent-encoded, as the server expects them.
 */
type Member = 'List' | 'Detail' | 'Total';

type Family<Stem extends string, M extends Member> = {
  [K in M as K extends 'List' ? Stem : `${Stem}_${K}`]: string;
};

/** Most document types are served by one handler with the actions List, List_Detail and Total. */
function family<Stem extends string, M extends Member = Member>(
  stem: Stem,
  handler: string,
  ...members: M[]
) {
  const wanted: readonly Member[] = members.length ? members : ['List', 'Detail', 'Total'];
  const actions: Record<Member, [suffix: string, action: string]> = {
    List: ['', 'List'],
    Detail: ['_Detail', 'List_Detail'],
    Total: ['_Total', 'Total'],
  };
  return Object.fromEntries(
    wanted.map((member) => [stem + actions[member][0], `${handler}?action=${actions[member][1]}`]),
  ) as Family<Stem, M>;
}

export const ApiLogin = {
  Login: '_login.ashx?action=Login',
  SendCode: '_login.ashx?action=SendCode',
};

/** What a change of a stock row begins with. */
export const stockEdits = 'stock/stock.ashx?action=Edit_';

export const ApiStock = {
  ...family('StockList', 'stock/stock.ashx', 'List', 'Detail'),
  ...family('Stock_Images', 'stock/stock_image_ori.ashx', 'List'),
  Stock_Edit_LowSalePrice: 'stock/stock.ashx?action=Edit_LowSalePrice',
  Stock_Edit_SuggestSalePrice: 'stock/stock.ashx?action=Edit_SuggestSalePrice',
  Stock_Edit_StockQty: 'stock/stock.ashx?action=Edit_StockQty',
  Stock_Edit_KuWei: 'stock/stock.ashx?action=Edit_KuWei',
};

export const ApiSale = {
  ...family('ChuHuo', 'sale/chuhuo.ashx'),
  ...family('ChuHuoDan', 'sale/chuhuodan.ashx'),
  ...family('BaoJiaDan', 'sale/baojiadan.ashx'),
  ...family('YangPingDan', 'sale/yangpin.ashx'),
  ...family('XiaoShouDan', 'sale/xiaoshou.ashx'),
  ...family('KaiDan', 'sale/kaidan.ashx', 'List', 'Detail'),
  ...family('XSTuiHuoDan', 'sale/xstuihuo.ashx'),
  Enquiry_Detail: 'sale/enquiry.ashx?action=List_Detail',
  Enquiry_View: 'sale/enquiry.ashx?action=View',
};

export const ApiCus = {
  CusList: 'cus/cus.ashx?action=List',
  CusView_Comm: 'cus/cus.ashx?action=View_Comm',
  Cus_Log: 'cus/cus.ashx?action=Cus_Log',
  Cus_GenJin: 'cus/cus_genjin.ashx?action=List',
  Cus_ViewGenJin: 'cus/cus_genjin.ashx?action=View',
};

export const ApiSup = {
  SupList: 'sup/sup.ashx?action=List',
  SupView_Comm: 'sup/sup.ashx?action=View_Comm',
};

export const ApiBuy = {
  ...family('CaiGouDan', 'buy/caigoudd.ashx'),
  ...family('CaiGouZJ', 'buy/zhijian.ashx'),
  ...family('RuKuDan', 'buy/ruku.ashx'),
  ...family('RuKuTZDan', 'buy/rukutz.ashx'),
  ...family('RuKuTHDan', 'buy/rukuth.ashx'),
  ...family('TuiHuoDan', 'buy/tuihuo.ashx'),
  ScanCodeBill: 'buy/rukutz.ashx?action=ScanCodeBill',
  VenQuote_Detail: 'buy/venquote.ashx?action=List_Detail',
  VenQuote_View: 'buy/venquote.ashx?action=View',
};

export const ApiPay = {
  ...family('YingShouDan', 'pay/yingshou.ashx'),
  ...family('YingFuDan', 'pay/yingfu.ashx'),
  ...family('YuShouDan', 'pay/yushou.ashx'),
  ...family('YuFuDan', 'pay/yufu.ashx'),
  ...family('XsShouKuanTZ', 'renshi/xsshoukuantz.ashx'),
  ...family('CgFuKuanSQ', 'renshi/cgfukuansq.ashx'),
  ...family('XsFaPiao', 'pay/xsfapiao.ashx'),
  ...family('CgFaPiao', 'pay/cgfapiao.ashx'),
  ...family('XsYongJin', 'pay/xsyongjin.ashx'),
  ...family('CgYongJin', 'pay/cgyongjin.ashx'),
  ...family('QiTaZC', 'pay/qitazc.ashx'),
  ...family('QiTaSR', 'pay/qitasr.ashx'),
  ...family('QiTaYs', 'pay/qitays.ashx'),
  ...family('QiTaYf', 'pay/qitayf.ashx', 'List'),
  ...family('FuKuanDan', 'pay/fukuan.ashx'),
  ...family('ShouKuanDan', 'pay/shoukuan.ashx'),
  ...family('duizhangxs', 'pay/duizhangxs.ashx'),
  ...family('duizhangcg', 'pay/duizhangcg.ashx'),
  ...family('duizhangjg', 'pay/duizhangjg.ashx'),
};

export const ApiBaoGuan = {
  ...family('BGRuKuDan', 'baoguan/bgruku.ashx'),
  ...family('BGDan', 'baoguan/bgdan.ashx'),
};

export const ApiShenHe = {
  SH_Counts: 'shenhe/index.ashx?action=Counts',
};

export const ApiComm = {
  BillView: 'comm/bill.ashx?action=View',
  FormView: 'comm/form.ashx?action=View_Comm',
  DanJu: 'comm/danju.ashx?',
  GetCell: 'sys/sys_cell.ashx?action=List',
  SaveCell: 'sys/sys_cell.ashx?action=Save',
  ClearCell: 'sys/sys_cell.ashx?action=Clear',
  Bill_Files: 'comm/files.ashx?action=init_Bill_Files',
  Bill_FilesCount: 'comm/files.ashx?action=Count',
  Bill_ImgFiles: 'comm/fileimg.ashx?action=init_File_Bill',
  Bill_ImgCount: 'comm/fileimg.ashx?action=Count',
  Bill_States: 'comm/states.ashx?action=List',
  SH_ShenQingPast: 'comm/shenhe.ashx?action=ShenQingPast',
  SH_ShenQingPastUn: 'comm/shenhe.ashx?action=ShenQingPastUn',
  ShipToAuto: 'comm/shipto.ashx',
};

export const ApiHouQin = {
  ...family('XsHouQinList', 'houqin/houqinxs.ashx', 'List', 'Detail'),
  ...family('CgHouQinList', 'houqin/houqincg.ashx', 'List', 'Detail'),
  ...family('CgHouQinSaoMaList', 'houqin/rukutz.ashx'),
  ScanCodeProce: 'houqin/houqinxs.ashx?action=Proce',
  ScanCodeProceChuHuo: 'houqin/houqinxs.ashx?action=Proce_ChuHuo',
  ScanCodeJianHuo: 'houqin/houqinxs.ashx?action=JianHuo',
  JianHuo_List: 'houqin/houqinxs.ashx?action=List_JianHuo',
  YanHuo_List: 'houqin/houqinxs.ashx?action=List_YanHuo',
  XsYanHuo: 'houqin/houqinxs.ashx?action=YanHuo',
  CgHouQinList_Detail3: 'houqin/houqincg.ashx?action=List_Detail_3',
  CgScanCodeProce: 'houqin/houqincg.ashx?action=Proce',
  CgScanCodeJianHuo: 'houqin/houqincg.ashx?action=JianHuo',
  HouQinShangJia: 'houqin/shangjia.ashx?action=ShangJia',
  HouQinShangJiaDC: 'houqin/shangjia.ashx?action=ShangJia_DC',
};

export const ApiUploader = {
  Uploader_Stock_Ori: 'uploader/uploader_stock_ori.ashx',
  Uploader_Files: 'uploader/uploader_files.ashx',
};

export const ApiHome = {
  Chart_ChuHuoDan: 'home/chart_chuhuodan.ashx?action=Charts',
  Chart_RuKu: 'home/chart_ruku.ashx?action=Charts',
  Chart_ShouKuan: 'home/chart_shoukuan.ashx?action=Charts',
  Chart_FuKuan: 'home/chart_fukuan.ashx?action=Charts',
  HomeQieHuanList: 'home/qiehuan.ashx?action=List',
  HomeQieHuan: 'home/qiehuan.ashx?action=QieHuan',
  HomeQieHuanMain: 'home/qiehuan.ashx?action=QieHuanMain',
  DaPan_ChuHuoDan: 'home/dapan_chuhuodan.ashx?action=Count_',
  DaPan_RuKu: 'home/dapan_ruku.ashx?action=Count_',
  DaPan_ShouKuan: 'home/dapan_shoukuan.ashx?action=Count_',
  DaPan_ChuHuoDanRMBProfit: 'home/dapan_chuhuodan.ashx?action=Count_',
  DaPan_FuKuan: 'home/dapan_fukuan.ashx?action=Count_',
  DaPan_Cus: 'home/dapan_cus.ashx?action=Count_',
  Buy_DaPan_RuKu: 'home/buy/dapan_ruku.ashx?action=Count_Day',
  Buy_DaPan_Work: 'home/buy/dapan_work.ashx?action=Total',
  Sale_DaPan_ChuHuoDan: 'home/sale/dapan_chuhuodan.ashx?action=Count_Day',
  Sale_DaPan_Work: 'home/sale/dapan_work.ashx?action=Total',
  MoFangHome: 'home/mofang/mofang.ashx?action=',
};

export const ApiSearch = {
  StockSearchTop: 'search/stock.ashx?',
  ChuHuoDanSearchTop: 'search/chuhuodan.ashx?',
  EnquirySearchTop: 'search/enquiry.ashx?',
  RuKuDanSearchTop: 'search/ruku.ashx?',
  XiaoShouDanSearchTop: 'search/xiaoshou.ashx?',
  CaiGouDanSearchTop: 'search/caigoudd.ashx?',
  VenquoteSearchTop: 'search/venquote.ashx?',
  CusSearchTop: 'search/cus.ashx?',
  SupSearchTop: 'search/sup.ashx?',
  ConfigSearchTop: 'search/stock_config.ashx?',
  GyskcSearchTop: 'search/stock_gyskc.ashx?',
  HotSearch: 'search/home.ashx?action=Hot',
};

export const ApiIm = {
  ImList: 'im/im.ashx?action=List',
};

export const ApiAttendance = {
  AttendanceSetting: 'Attendance/attendanceSetting.ashx',
  Attendance: 'Attendance/attendance.ashx',
};

export const ApiSelect = {
  GetConfigSelect: 'sys/sys_config_search.ashx?action=Select',
  GetCompanyNameSelect: 'cus/cus.ashx?action=ListComb&Input=CompanyName',
  GetTaiTouNameSelect: 'sys/sys_taitou.ashx?action=get_TaiTouList&Input=CompanyTypeValue',
  GetSupNameSelect: 'sup/sup.ashx?action=ListComb&Input=CompanyName',
  GetCompanySelect: 'sys/sys_taitou.ashx?action=get_CompanyList&Input=CompanyTypeValue',
  GetOwnerSelect: 'sys/sys_company.ashx?action=get_User&UserNo=&OwnerType=OwnerID&UserType=1',
  GetPingTaiSelect: 'sys/sys_pingtai.ashx?action=get_PingTaiIDList&Input=sPingTaiID',
  GetBankSelect: 'pay/bank.ashx?action=Select&Input=BankID',
  GetDepartmentSelect: 'sys/sys_company.ashx?action=get_Group_Select&Input=GroupID',
  GetCusVenTypeSelect:
    'sys/sys_code.ashx?action=CodeSelect&CodeType=%E5%AE%A2%E6%88%B7%E7%B1%BB%E5%9E%8B&Input=CusVenType',
  GetCusVenAreaSelect:
    'sys/sys_code.ashx?action=CodeSelect&CodeType=%E5%AE%A2%E6%88%B7%E5%8C%BA%E5%9F%9F&Input=CusVenArea',
  GetCusVenSourceSelect: 'sys/sys_code.ashx?action=CodeSelect&CodeType=%E6%9D%A5%E6%BA%90&Input=CusVenSource',
  GetCountrySelect: 'sys/sys_area.ashx?action=Country&Value=&Input=Country',
  GetLevelCodeSelect:
    'sys/sys_code.ashx?action=CodeSelect&CodeType=%E8%AF%84%E7%BA%A7%E4%BB%A3%E7%A0%81&Input=LevelCode',
  GetImpValueFSelect:
    'sys/sys_code.ashx?action=CodeSelect&CodeType=%E8%AF%A2%E4%BB%B7%E9%87%8D%E8%A6%81%E7%A8%8B%E5%BA%A6&Input=ImpValueF',
  GetDeliveryMethod:
    'sys/sys_code.ashx?action=CodeSelect&CodeType=配送方式&BillPage=RuKuTZ&Input=MainFieldValue',
  GetDeliveryMethod2:
    'sys/sys_code.ashx?action=CodeSelect&CodeType=采购配送方式&BillPage=RuKuTZ&Input=MainFieldValue',
  GetZhiChuLBSelect: 'sys/sys_code.ashx?action=CodeSelect&CodeType=支出类别',
  GetShouRuLBSelect: 'sys/sys_code.ashx?action=CodeSelect&CodeType=收入类别',
  GetBeiHuoSelect: 'sys/sys_company.ashx?action=get_BeiHuo_Select&BillPage=FenPei&pageindex=1&pagesize=100',
  GetStockSelect: 'sys/sys_cangku.ashx?action=CodeSelect_CompanyId&CompanyCK=true&Name=&Input=WareHouse',
  GetSupVenTypeSelect:
    'sys/sys_code.ashx?action=CodeSelect&CodeType=%E4%BE%9B%E5%BA%94%E5%95%86%E7%B1%BB%E5%9E%8B&Input=CusVenType',
  GetSupMainDealSelect:
    'sys/sys_code.ashx?action=CodeSelect&CodeType=%E4%BE%9B%E5%BA%94%E5%95%86%E4%B8%BB%E8%90%A5%E4%B8%9A%E5%8A%A1&Input=MainDeal',
  GetUserFuKuanSelect: 'sys/sys_company.ashx?action=get_User_FuKuan',
  GetCurrencyIDSelect: 'comm/billtable.ashx?action=Bill_CurrencyID',
  GetTaxTypeSelect: 'sys/sys_tax.ashx?action=Select&CodeType=税点&TaxType=2&Input=Tax',
  GetHeHuoRenSelect: '/renshibangong/hehuoren_users.ashx?action=get_Select&Name=',
  GetHeHuoSelect: '/renshibangong/hehuoren.ashx?action=get_Select&Name=',
};

export const ApiDingDan = {
  DingDanFenPeiList: 'dingdan/fenpei.ashx?action=List_Detail',
  DingDanFenPei: 'dingdan/fenpei.ashx?action=FenPei',
};

export const ApiFactory = {
  ...family('JGDingDan', 'factory/jgdingdan.ashx'),
  ...family('JGChuKu', 'factory/jgchuku.ashx'),
  ...family('JGRuKu', 'factory/jgruku.ashx'),
};

export const ApiNext = {
  ...ApiLogin,
  ...ApiStock,
  ...ApiSale,
  ...ApiCus,
  ...ApiSup,
  ...ApiBuy,
  ...ApiPay,
  ...ApiBaoGuan,
  ...ApiShenHe,
  ...ApiComm,
  ...ApiHouQin,
  ...ApiUploader,
  ...ApiHome,
  ...ApiSearch,
  ...ApiIm,
  ...ApiAttendance,
  ...ApiSelect,
  ...ApiDingDan,
  ...ApiFactory,
};

export type EndpointKey = keyof typeof ApiNext;
/** Stems that have a list by document and one by line. */
export type ListFamily = { [K in EndpointKey]: `${K}_Detail` extends EndpointKey ? K : never }[EndpointKey];

/** Every form-encoded body begins with this flag. */
export const GlobalApiParams = { appCookie: true } as const;

type FieldValue = string | number | boolean | null | undefined | FieldValue[] | { [key: string]: FieldValue };
export type Fields = Record<string, FieldValue>;

function encode(text: string) {
  return encodeURIComponent(text).replace(
    /[!'()*]/g,
    (c) => `%${c.charCodeAt(0).toString(16).toUpperCase()}`,
  );
}

function pairs(name: string, value: FieldValue): string[] {
  if (value === undefined) return [];
  if (value === null) return [`${encode(name)}=`];
  if (typeof value === 'object') {
    return Object.entries(value).flatMap(([key, item]) => pairs(`${name}[${key}]`, item));
  }
  return [`${encode(name)}=${encode(String(value))}`];
}

/** Form encoding: absent fields are left out, null is sent empty. */
export function formEncode(fields: Fields): string {
  return Object.entries(fields)
    .flatMap(([name, value]) => pairs(name, value))
    .join('&');
}

/** Query fields to append to a path that already holds a "?". */
export function GlobalApiQueryString(fields: Fields = {}): string {
  return `&${formEncode(fields)}`;
}

/** What a step or a place of goods is reported to. */
export const goodsMoves: readonly string[] = ['houqin/', ApiNext.ScanCodeBill];
