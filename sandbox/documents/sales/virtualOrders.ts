/*
 * Copies nearly half of the approved sales orders into virtual orders, which show the progress of
 * the real order instead of their own.
 */
import type { Bill, DocumentTypes, Story } from '../../engine/types';
import { types as orders } from './orders';

const { toggles = {}, columns } = orders.XiaoShou;

/** What has happened to the sales order that it stands for. */
const orderHas = (state: string) => (bill: Bill) =>
  bill.deal.some(({ page, states }) => page === 'XiaoShou' && states.has(state.replace('!', ''))) !==
  state.startsWith('!');

/**
 * Each toggle of the sales order becomes a test on the order in the deal. For `!shipped` the name
 * is looked up without its mark and the result is turned round, so it holds while the order is not
 * shipped.
 */
export const types: DocumentTypes = {
  KaiDan: {
    name: '虚拟订单',
    handler: 'sale/kaidan.ashx',
    prefix: 'KD',
    side: 'sale',
    toggles: Object.fromEntries(
      Object.entries(toggles).map(([key, state]) => [key, orderHas(state as string)]),
    ),
    columns,
  },
};

export const story: Story = {
  'XiaoShou approved'(office, order) {
    if (office.random.chance(0.45)) office.plan(0, () => office.copy('KaiDan', order));
  },
};
