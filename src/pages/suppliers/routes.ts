import { addForm, page } from '@/components/routes';
import {
  partyBoard,
  partyComplaint,
  partyComplaints,
  partyDocuments,
  partyList,
  partyPage,
  partyRating,
  partyStatistics,
} from '@/documents/parties/pages';

export const SupScreen = [
  page('SupList', '供应商', partyList('suppliers')),
  page('SupListBillCh', '查看供应商', partyPage('suppliers')),
  page('SupListBillForm', '新增供应商', addForm),
  page('SupListPaint', '供应商评级', partyRating('suppliers')),
  page('SupListCount', '供应商统计', partyStatistics('suppliers')),
  page('SupListBill', '供应商单据', partyDocuments('suppliers')),
  page('SupGuanLi', '供应商管理', partyBoard('suppliers')),
  page('SupCategory', '供应商类别', partyBoard('suppliers')),
  page('CGYuJing', '采购预警', partyBoard('suppliers')),
  page('SupXHYuJing', '型号预警', partyBoard('suppliers')),
  page('SupAnalysis', '供应商分析', partyBoard('suppliers')),
  page('SupTouSu', '投诉与建议', partyComplaint('suppliers')),
  page('SupTouSuList', '投诉与建议列表', partyComplaints('suppliers')),
];
