import { criteria, matchModes, opposites } from '@/documents/engine';

/** What documents on their way are searched by. */
export const wayCriteria = {
  ...criteria.beginning,
  ...criteria.notice,
  ...criteria.off('nonahuo', 'nahuo', 'noruku', 'ruku'),
  ...criteria.matchModes,
  ...criteria.more,
};

export const wayToggles = {
  kind: 'toggles',
  chips: [
    ...opposites(['未拿', 'nonahuo'], ['已拿', 'nahuo']),
    ...opposites(['未入库', 'noruku'], ['已入库', 'ruku']),
  ],
  boxes: matchModes,
} as const;

export const address = { kind: 'text', key: 'Address', title: '地址', placeholder: '请输入地址' } as const;

export const number = { name: '单号:', key: 'PENO' };
export const place = { name: '地址:', key: 'Address' };
export const delivery = { name: '配送方式:', key: 'DeliveryAddress' };
