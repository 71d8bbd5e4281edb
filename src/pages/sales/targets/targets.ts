import dayjs from 'dayjs';
import { changeItem } from '@/services/storage';

/** What somebody wants to sell in a period. Months as "YYYY-MM", amounts as typed. */
export interface Target {
  start: string;
  end: string;
  amount: string;
  profit?: string;
  reached: string;
  remark?: string;
  owner: string;
  /** When its form was opened, in milliseconds, as `updated`. */
  entered?: number;
  updated: number;
  likes?: number;
}

/** An example: the server has no targets yet. */
export const sampleTarget: Target = {
  start: dayjs().format('YYYY-01'),
  end: dayjs().format('YYYY-12'),
  amount: '5000000',
  reached: '1850000',
  owner: '示例用户',
  updated: dayjs().startOf('month').valueOf(),
  likes: 3,
};

/** Where those lie that the user has entered. They stay on this phone. */
export const ownTargets = 'ShopTargets';

export const readTargets = (stored: unknown) => (stored ?? []) as Target[];

/** Keeps a target in place of what was entered at the same opening of the form. */
export const keepTarget = (target: Target): Promise<void> =>
  changeItem<Target[]>(ownTargets, (stored) => [
    target,
    ...readTargets(stored).filter(({ entered }) => entered !== target.entered),
  ]);

/** How much of the amount has been reached, from 0 to 1. */
export function progressOf({ amount, reached }: Target): number {
  const share = parseFloat(reached) / parseFloat(amount);
  return Number.isFinite(share) ? Math.min(1, Math.max(0, share)) : 0;
}

/** "2026.1-2026.12" */
export const periodOf = ({ start, end }: Target) =>
  [start, end].map((month) => dayjs(month).format('YYYY.M')).join('-');

export const monthText = (month: string) => dayjs(month).format('YYYY年M月');
