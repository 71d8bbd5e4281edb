import { isBottomless, isEndless, wordsIn } from './words';

const hidden = 'style="display:none"';
test.each([
  ['0.12</br>5000', '0.12\n5000'],
  ['<h2>0.12</h3>5000', '0.12\n5000'],
  [`<table><tr><td>甲<tr ${hidden}><td>底价<tr><td>乙<td>丙</table>`, '甲\n乙 丙'],
  ['<table><tr><td>甲<tr><td><td>乙<td><table><tr><td></table><td>丙</table>', '甲\n乙 丙'],
  [`<table><tr><td ${hidden}><table><tr><td>底价<tr><td>底价</table>底价<td>甲</table>`, '甲'],
  [`<ul><li ${hidden}>底价<ul><li>底价</ul>底价<li>甲</ul>`, '甲'],
  [`<p ${hidden}><span>底价<div>甲</div>`, '甲'],
])('%s reads as in a browser, though its marks are incomplete', (html, words) =>
  expect(wordsIn(html)).toBe(words),
);

test.each([
  [`<!--${'<i>'.repeat(6000)}-->`, false],
  ['<i title="<!--"></b>'.repeat(6000), true],
])('elements count, and nothing in comments', (html, isSo) =>
  expect([isEndless(html), isBottomless(html)]).toEqual([isSo, isSo]),
);
