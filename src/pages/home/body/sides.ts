/*
 * Describes the two variants of the home as plain data, and sideOf picks one by role. `figures`
 * and `counts` are paths, while `amount`, `lastAmount` and each alert's `count` are names of
 * fields in the replies to them. A name therefore has to match its own path's reply.
 */
import type { IconName } from '@/components/ui/Icon';
import { openPage } from '@/services/navigation';

export interface HomeAlertItem {
  /**
   * Also serves as the React key of the alert, so titles must differ within one side.
   */
  title: string;
  icon: IconName;
  /** Its number in the answer. */
  count: string;
  /** Opens the list of what is counted, as far as its filter can tell. */
  open: () => void;
}

/** What the home shows to those who sell, or to those who buy. */
interface Side {
  figures: string;
  top: { title: string; amount: string; lastAmount: string };
  counts: string;
  alerts: HomeAlertItem[];
}

const sales: Side = {
  figures: 'home/sale/dapan_chuhuodan.ashx?action=Count_Day',
  top: { title: '销售金额（元）', amount: 'ChuHuoDan', lastAmount: 'ChuHuoDan2' },
  counts: 'home/sale/dapan_work.ashx?action=Total',
  alerts: [
    {
      title: '流失客户',
      count: 'state_liushi',
      icon: 'material/account-off',
      open: () => openPage('CusList'),
    },
    { title: '沉睡客户', count: 'state_chenshui', icon: 'material/sleep', open: () => openPage('CusList') },
    {
      title: '逾期收款',
      count: 'yingshou_chaoqi',
      icon: 'material/cash-clock',
      open: () => openPage('YingShou', { chaoqi: true }),
    },
  ],
};

const purchases: Side = {
  figures: 'home/buy/dapan_ruku.ashx?action=Count_Day',
  top: { title: '采购金额（元）', amount: 'RuKu', lastAmount: 'RuKu_Pre' },
  counts: 'home/buy/dapan_work.ashx?action=Total',
  alerts: [
    {
      title: '待审核采购订单',
      count: 'caigoudd',
      icon: 'material/clipboard-text-clock',
      // Opens the approval page for one kind of bill; BillPage carries the same text as `count`
      // above.
      open: () => openPage('ShenHePageDetail', { title: '采购订单', BillPage: 'caigoudd', allShenHe: true }),
    },
    {
      title: '待审核采购付款申请',
      count: 'cgfukuansq',
      icon: 'material/file-document-edit',
      open: () => openPage('CGFuKuanSQ', { isnoshenhe: true }),
    },
    {
      title: '逾期付款',
      count: 'yingfu_chaoqi',
      icon: 'material/cash-clock',
      open: () => openPage('YingFu', { chaoqi: true }),
    },
  ],
};

/**
 * Any role other than these two gets the sales side, an unknown or empty one included. The sides
 * are constants, so equal roles get the same object.
 */
export const sideOf = (role: string) => (role === 'pur' || role === 'puradmin' ? purchases : sales);
