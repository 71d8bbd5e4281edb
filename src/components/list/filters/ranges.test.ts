import { FilterDateSelect } from './presets';
import { finished } from './ranges';

const today = new Date(2026, 2, 5, 9).getTime();

test.each([
  ['chosen the wrong way round', '2026-03-05', '2026-03-01', '2026-03-01', '2026-03-05'],
  ['of which the list had set the last one', '2026-03-01', today, '2026-03-01', today],
  ['of which the list had set the first one', today, '2026/03/01', '2026/03/01', today],
  ['of which one is open', '2026-03-05', '', '2026-03-05', ''],
])('days %s are sent from the first to the last', (_, from, to, first, last) => {
  const criteria = { StartBillDate: from, EndBillDate: to };
  expect(finished([FilterDateSelect], criteria)).toEqual({ StartBillDate: first, EndBillDate: last });
});
