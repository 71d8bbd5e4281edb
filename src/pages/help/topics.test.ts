import { searchTopics } from './topics';

test.each([
  ['', 28],
  ['   ', 28],
  ['如何开启', 13],
  ['  如何开启 ', 13],
  ['Help_CommonProblem', 10],
  ['没有这个问题', 0],
])('"%s" finds %i topics', (text, count) => expect(searchTopics(text)).toHaveLength(count));

test('finds keep the order of the tabs', () =>
  expect(searchTopics('如何').map(({ key }) => key)[0]).toBe('CustomWorkbench'));
