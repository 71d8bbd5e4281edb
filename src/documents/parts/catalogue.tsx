import type { Load } from '@/components/routes';
import type { PageTaking } from '@/services/navigation';
import type { PartParams } from './PartRecord';

export interface PartNumberList {
  handler: `${string}.ashx`;
  /** Page of one part. */
  page: PageTaking<PartParams>;
  /** Its title, and the handler and action that tell of the part, where they are its own. */
  title: string;
  view?: string;
}

/** Lists of what customers and suppliers call the company's parts. */
const lists = {
  LiaoHao: {
    handler: 'sale/liaohao.ashx',
    page: 'LiaoHaoViewBill',
    title: '查看客户料号',
    view: 'sale/liaohao.ashx?action=View',
  },
  GysLiaoHao: {
    handler: 'buy/gysliaohao.ashx',
    page: 'GysLiaoHaoViewBill',
    title: '查看供应商料号',
  },
} satisfies Record<string, PartNumberList>;

/** For a route table: one of the lists, and the page of a part in it. */
export const partNumbers =
  (list: 'LiaoHao' | 'GysLiaoHao'): Load<undefined> =>
  async () => {
    const { PartNumbers } = await import('./PartNumbers');
    return { default: () => <PartNumbers {...lists[list]} /> };
  };
export const partRecord =
  (list: 'LiaoHao' | 'GysLiaoHao'): Load<PartParams> =>
  async () => {
    const { PartRecord } = await import('./PartRecord');
    return { default: () => <PartRecord {...lists[list]} /> };
  };
