/** The server's codes of document types. They go out with views, files, pictures and column layouts. */
type SalesPage =
  | 'BaoJiaDan'
  | 'ChuHuo'
  | 'ChuHuoDan'
  | 'Enquiry'
  | 'KaiDan'
  | 'XiaoShou'
  | 'XSBeiHuo'
  | 'XSFaPiao'
  | 'XSTuiHuo'
  | 'XSTuiHuoSQ'
  | 'XSYongJin'
  | 'YangPin';
type PurchasePage =
  | 'BGDan'
  | 'BGRuKu'
  | 'CaiGouDD'
  | 'CGFaPiao'
  | 'CGYongJin'
  | 'RuKu'
  | 'RuKuTZ'
  | 'TuiHuo'
  | 'TuiHuoSQ'
  | 'VenQuote'
  | 'ZhiJian';
type ProcessingPage = 'JGChuKu' | 'JGDingDan' | 'JGRuKu';
type FinancePage =
  | 'BGFuKuanSQ'
  | 'CGFaPiaoSQ'
  | 'CGFuKuanSQ'
  | 'CGYongJinFKSQ'
  | 'DuiZhangCG'
  | 'DuiZhangJG'
  | 'DuiZhangXS'
  | 'FuKuan'
  | 'QiTaSR'
  | 'QiTaSRTZ'
  | 'QiTaYF'
  | 'QiTaYS'
  | 'QiTaZC'
  | 'QiTaZCSQ'
  | 'SGFaPiao'
  | 'SGFaPiaoCG'
  | 'ShouKuan'
  | 'XSFaPiaoSQ'
  | 'XSShouKuanTZ'
  | 'XSYongJinFKSQ'
  | 'YingFu'
  | 'YingShou'
  | 'YuFu'
  | 'YuShou';
/** Records that are no documents, but have files or a view as documents do. */
type RecordPage = 'CusList' | 'Stock' | 'Stock_Config' | 'Stock_Info' | 'SupList' | 'Task_Plan';

export type BillPage = SalesPage | PurchasePage | ProcessingPage | FinancePage | RecordPage;

/** What a document's page is opened with. */
export interface BillParams {
  BillID: string | number;
  /** Stands in the page's header, before the company. */
  title?: string;
}
