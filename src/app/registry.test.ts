/*
 * Fails if two routes share a page key, and lists the repeated keys.
 */
import { ScreenRegistry } from './registry';

test('each key opens one page', () => {
  const keys = ScreenRegistry.map((route) => route.page);
  expect(keys.filter((key, index) => keys.indexOf(key) !== index)).toEqual([]);
});
