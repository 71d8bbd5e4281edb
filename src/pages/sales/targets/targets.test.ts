import { readItem } from '@/services/storage';
import { keepTarget, ownTargets, periodOf, readTargets, type Target } from './targets';

const target = (entered: number, amount: string): Target => ({
  start: '2026-11',
  end: '2027-02',
  amount,
  reached: '',
  owner: '陈思远',
  entered,
  updated: entered,
});

it('keeps what was entered last at each opening of the form', async () => {
  await keepTarget(target(1, '300'));
  await keepTarget(target(2, '500'));
  await keepTarget(target(2, '5000'));
  expect(readTargets(await readItem(ownTargets)).map(({ amount }) => amount)).toEqual(['5000', '300']);
  expect(periodOf(target(1, ''))).toBe('2026.11-2027.2');
});
