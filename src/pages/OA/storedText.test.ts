/*
 * Pins down how stored text is read, and when a text counts as HTML or is escaped as plain text.
 */
import { asHtml, tryParseJSON } from './storedText';

test.each([
  ['"今日\\n完成"', '今日\n完成'],
  [' 1.50 ', '1.50'],
  ['["a"]', '["a"]'],
  ['<p>好</p>', '<p>好</p>'],
  [null, ''],
  [42, '42'],
])('reads the stored text %j', (stored, text) => expect(tryParseJSON(stored)).toBe(text));

// Part names in angle brackets must come out escaped, even those that begin like a paragraph tag.
test.each([
  ['交期 <3天\n已确认', '<p>交期 &lt;3天<br>已确认</p>'],
  ['<p>好</p>', '<p>好</p>'],
  ['明天<br>发货', '明天<br>发货'],
  ['型号 <STM32>\n已到', '<p>型号 &lt;STM32&gt;<br>已到</p>'],
  ['缺 <P-MOS> 两盘', '<p>缺 &lt;P-MOS&gt; 两盘</p>'],
  ['<P/N: SS34> 已到', '<p>&lt;P/N: SS34&gt; 已到</p>'],
  ['见图<img src="a.png">', '见图<img src="a.png">'],
])('lays out %j', (text, html) => expect(asHtml(text)).toBe(html));
