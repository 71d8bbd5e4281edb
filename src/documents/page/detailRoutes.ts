import { StackActions } from '@react-navigation/native';
import { navigationRef, type PageKey } from '@/services/navigation';
import type { BillRecord } from './requests';

/** Page of a document, by its type's code. */
export const DetailRouteMap: Readonly<Record<string, PageKey | undefined>> = {
  XiaoShou: 'XiaoShouBillCh',
  ChuHuoDan: 'ChuHuoDanBillCh',
  ChuHuo: 'ChuHuoBillCh',
  XSTuiHuo: 'XSTuiHuoBillCh',
  BaoJiaDan: 'BaoJiaDanBillCh',
  YangPin: 'YangPingDanBillCh',
  CaiGouDD: 'CaiGouDDBillCh',
  RuKu: 'RuKuBillCh',
  RuKuTZ: 'RuKuTZBillCh',
  BGDan: 'BGDanBillCh',
  BGRuKu: 'BGRuKuBillCh',
  CGFaPiao: 'CGFaPiaoBillCh',
  CGYongJin: 'CGYongJinBillCh',
  TuiHuo: 'TuiHuoBillCh',
  YuShou: 'YuShouBillCh',
  YuFu: 'YuFuBillCh',
  XSShouKuanTZ: 'XSShouKuanTZBillCh',
  CGFuKuanSQ: 'CGFuKuanSQBillCh',
  FuKuan: 'FuKuanBillCh',
  ShouKuan: 'ShouKuanBillCh',
  DuiZhangXS: 'DuiZhangXSBillCh',
  DuiZhangCG: 'DuiZhangCGBillCh',
  DuiZhangJG: 'DuiZhangJGBillCh',
};

/** Opens the document that a row names above this one, also where both are of the same type. */
export function openBill({ BillPage, BillID, Name }: BillRecord): void {
  const page = DetailRouteMap[String(BillPage)];
  if (page) navigationRef.dispatch(StackActions.push(page, { BillID, title: Name }));
}
