/*
 * Pins down what editable makes of stored markup and when it calls the result whole. The tables go
 * from texts that keep everything, through those that lose a part, to those reduced to their
 * words. The others check the blanks between words, the use of a pasted plain text, and how
 * isEditors recognises a copy.
 */
import { editable, isEditors } from './editable';

/**
 * Colours are written as six upper-case hex digits, so the name red is expected in this form. A
 * line break inside a span gives two paragraphs, each with a span of its own.
 */
const red = (text: string) => `<p><span style="color: #FF0000">${text}</span></p>`;

// Sizes in points are multiplied by 4/3, so 12pt becomes 16px. A faint colour is mixed with white:
// black at 0.2 gives 255 - 51 = 204, which is CC in each channel.
test.each([
  [
    'lines pasted from an article',
    '<section>0603 104K：0.012</section>\n<section>0805 106K：0.05</section>',
    '<p>0603 104K：0.012</p><p>0805 106K：0.05</p>',
  ],
  ['lines in a format', '<p><span style="color:red">一<br>二</span></p>', red('一') + red('二')],
  ['empty lines', '<div>您好，</div><div><br></div><div>请确认</div>', '<p>您好，</p><br><p>请确认</p>'],
  ['a format in itself', '<p><b>粗<b>更粗</b></b><strong>粗</strong></p>', '<p><b>粗更粗粗</b></p>'],
  [
    'sizes and sides',
    '<div align="center" style="margin:1cm"><font face="宋体"><span style="font-size:12pt">抬头</span></font></div>',
    '<p style="text-align: center"><span style="font-size: 16px">抬头</span></p>',
  ],
  ['signs', '<p>A&amp;B&nbsp;&lt;P-MOS&gt; &ldquo;急&rdquo;</p>', '<p>A&amp;B&#160;&lt;P-MOS&gt; “急”</p>'],
  [
    'a link in a quote',
    '<blockquote><a href="https://a.cn/?a=1&b=2" target="_blank"><b>报</b>价</a></blockquote>',
    '<blockquote><p><a href="https://a.cn/?a=1&amp;b=2"><b>报</b>价</a></p></blockquote>',
  ],
  [
    'a picture with a size of its share',
    '<p><img src="/a.png" width="100%" alt="图"></p>',
    '<p><img src="/a.png"/></p>',
  ],
  ['a row', '<div style="display:flex"><span>SS34</span><span>1000</span></div>', '<p>SS34</p><p>1000</p>'],
  [
    'an empty point',
    '<ol><li>一<br></li><li></li><li>三</li></ol>',
    '<ol><li>一</li><li>&#160;</li><li>三</li></ol>',
  ],
  [
    'a faint colour',
    '<p><span style="background:rgba(0,0,0,0.2)">型号</span></p>',
    '<p><span style="background-color: #CCCCCC">型号</span></p>',
  ],
  [
    'what an article brings along',
    '<p style="position:relative;background:transparent none repeat scroll 0% 0%;border-color:#333"><time>今天</time></p>',
    '<p>今天</p>',
  ],
  ['a plain text', '缺 <P-MOS>\n两盘', '<p>缺 &lt;P-MOS&gt;</p><p>两盘</p>'],
])('the editor gets %s in the form that it keeps', (_, stored, html) => {
  expect(editable(stored)).toEqual({ html: `<html>${html}</html>`, isWhole: true });
  // The result is fed in again and must come out unchanged, or each further opening would alter
  // the text.
  expect(editable(`<html>${html}</html>`)).toEqual({ html: `<html>${html}</html>`, isWhole: true });
});

// Here the structure is rebuilt as far as it goes, but isWhole must be false. In the point with a
// line break, the second line carries the same point object as the first, which counts as a loss
// and yields two points. Table cells share a line, as each adds a blank behind itself.
test.each([
  ['<ul style="list-style:none"><li>一</li></ul>', '<ul><li>一</li></ul>'],
  ['<table><tr><td>型号</td><td>SS34</td></tr></table>', '<p>型号 SS34</p>'],
  ['<ol><li>一<ul><li>甲</li></ul></li></ol>', '<ol><li>一</li></ol><ul><li>甲</li></ul>'],
  ['<ul><li>一<br>二</li></ul>', '<ul><li>一</li><li>二</li></ul>'],
  ['<pre>型号  SS34\n数量</pre>', '<p>型号&#160; SS34</p><p>数量</p>'],
  ['<p>10<sup>3 </sup>、10<sup>-6</sup></p>', '<p>10³ 、10⁻⁶</p>'],
  ['<p><a href="https://a.cn"><img src="/a.png"></a></p>', '<p><img src="/a.png"/></p>'],
  ['<p style="text-transform:uppercase">ss34</p>', '<p>ss34</p>'],
  ['<p>开箱</p><video src="/a.mp4"></video>', '<p>开箱</p>'],
  [`${'<div>'.repeat(1200)}正文</div>`, '<p>正文</p>'],
])('of %j an edit would lose something', (stored, html) => {
  expect(editable(stored)).toEqual({ html: `<html>${html}</html>`, isWhole: false });
});

// Without a blank, 12 and 50 would read as 1250. Margins that are zero or auto must not add one,
// nor may a gap between Chinese words.
test.each([
  ['a margin', '<span style="margin-right:24px">12</span><span>50</span>', '12 50'],
  ['a padding of two parts', '<span style="padding: 0px 12px">12</span><span>50</span>', '12 50'],
  ['a float', 'SS34<b style="float: right">0.12</b>', 'SS34 0.12'],
  ['a row', '<span style="display:inline-flex;gap:9px"><i>SS34</i><i>0.12</i></span>', 'SS34 0.12'],
  [
    "a browser's own rules",
    'SS<b style="float: none; margin: 0px auto; display: inline !important">34</b>',
    'SS34',
  ],
  [
    'what articles set everywhere',
    'RTX<b style="--tw-blur: 1; max-width: 100%; visibility: visible; display: inline-block">4090</b>',
    'RTX4090',
  ],
  ['a margin before a loss', '<b style="margin:9px">1000</b><i>-300</i>', '1000 -300'],
  ['a margin behind a sign', '<span style="margin-right:9px">1+</span>0.125', '1+ 0.125'],
  ['a margin before a sign', '<b style="margin:9px">¥0.12</b><i>±1%</i>', '¥0.12 ±1%'],
  ['a marked part', 'STM32<mark style="padding:0.2em">F103</mark>C8T6', 'STM32F103C8T6'],
  ['a little room between two elements', '<b style="margin:2px">12</b><i style="margin:2px">50</i>', '12 50'],
  ['a margin between Chinese words', '<span style="margin:9px">深圳</span><b>华芯</b>', '深圳华芯'],
])('words are parted by %s as on their page', (_, html, words) => {
  // Only the words and their blanks are compared here; isWhole isn't checked.
  expect(editable(`<p>${html}</p>`).html.replace(/<[^>]*>/g, '')).toBe(words);
});

const cells = '<tr>\n<td><p>10k&Omega;</p></td>\n<td>SS<b>34</b>A</td><td>10<sup>3</sup></td></tr>';
/**
 * Neither the style's text nor the hidden word may turn up among the words that are kept.
 */
const mail = `<head><style>p {}</style><i style="display:none">底价</i>${cells}${cells}<pre>含税 &ge;13%\nA&amp;B</pre>`;
// With 101 elements around it, the mail lies one level beyond the 100 that editable allows.
test.each([
  ['endless', mail + '<i></i>'.repeat(5000)],
  ['deeply nested', '<div>'.repeat(101) + mail],
])('of an %s text the words are kept, row by row', (_, html) => {
  // Each table row becomes one paragraph, although its cells hold a paragraph and line ends of
  // their own.
  const rows = '<p>10kΩ SS34A 10³</p>'.repeat(2);
  // Entities are decoded and then escaped again, so &amp; stays while &ge; becomes the sign
  // itself.
  expect(editable(html)).toEqual({
    html: `<html>${rows}<p>含税 ≥13%</p><p>A&amp;B</p></html>`,
    isWhole: false,
  });
});

test('a long text that is whole keeps its formats', () => {
  const bold = '<p><b>SS34</b></p><br>'.repeat(6000);
  // Length alone doesn't cost the formats, because isWhole is tested before isEndless. The
  // upper-case input also shows that tag names are matched in any case.
  expect(editable(bold.toUpperCase())).toEqual({ html: `<html>${bold}</html>`, isWhole: true });
});

// Apart from blanks, the first plain text equals the row's words, so its line end becomes a blank.
// The second ends in 50001 instead of 50000, so its gaps are ignored.
test.each([
  ['0.12\n50000', '0.12 50000'],
  ['0.12 50001', '0.1250000'],
])('a pasted row gets the gaps of its plain text %j where that says the same', (plain, words) => {
  const { html } = editable('<div><span>0.12</span><span>50000</span></div>', plain);
  expect(html).toBe(`<html><p>${words}</p></html>`);
});

// The three refused texts fail for one reason each: a tag that isn't kept, a style rule that isn't
// kept, and no data-pm-slice mark.
test.each([
  ['<meta charset="utf-8"><p data-pm-slice="1 1 []"><span style="color: #FF0000"><b>急</b></span></p>', true],
  ['<section data-pm-slice="0 0 []">急</section>', false],
  ['<p data-pm-slice="0 0 []" style="margin: 9px">急</p>', false],
  ['<p>急</p>', false],
])('%s is the copy of an editor: %s', (html, isOwn) => expect(isEditors(html)).toBe(isOwn));
