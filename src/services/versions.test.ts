import { isAppVersionUpdate } from './versions';

test.each([
  ['1.2.3', '1.2.4', true],
  ['1.9', '1.10', true],
  ['1.2.3', '1.2.3.1', true],
  ['1.2', '1.2.0', false],
  ['1.10', '1.9', false],
  ['2.0', '1.9.9', false],
  ['1.0', '1.beta', false],
  ['1.0', undefined, false],
])('installed %s, latest %s: newer is %s', (current, latest, newer) => {
  expect(isAppVersionUpdate(current, latest)).toBe(newer);
});
