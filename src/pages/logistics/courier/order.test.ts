import { daysFrom, isOver, newOrder, slotOf, slotsOf, WeightAdd, WeightMinus } from './order';

const at = (time: string) => new Date(`2026-03-02T${time}:00`);

test.each([
  ['07:10', '今天', '07:00-08:00', '08:00-09:00', 14],
  ['09:45', '今天', '09:00-10:00', '09:00-10:00', 13],
  ['21:54', '今天', '21:00-22:00', '21:00-22:00', 1],
  ['21:55', '明天', '21:00-22:00', '08:00-09:00', 14],
  ['23:30', '明天', '23:00-24:00', '08:00-09:00', 14],
])('an order begun at %s is for %s, %s', (time, day, slot, first, count) => {
  const order = newOrder(at(time));
  expect([order.dayType, slotOf(order)]).toEqual([day, slot]);
  const slots = slotsOf(order.dayType, at(time));
  expect([slots[0], slots.length]).toEqual([first, count]);
  expect(daysFrom(at(time))).toHaveLength(day === '今天' ? 3 : 2);
});

test('an order that took its time asks for another hour, unless it is for a later day', () => {
  const [order, late] = [newOrder(at('09:45')), at('10:05')];
  expect([isOver(order, at('09:59')), isOver(order, late)]).toEqual([false, true]);
  expect(isOver({ ...order, dayType: '明天' }, late)).toBe(false);
});

test.each([
  ['1', '2', '1'],
  ['2.3', '3.3', '1.3'],
  ['0.5', '1.5', '0.5'],
])('%s kg becomes %s or %s', (weight, more, less) => {
  expect([WeightAdd(weight), WeightMinus(weight)]).toEqual([more, less]);
});
