import { render, screen } from '@testing-library/react-native';
import { Platform, StyleSheet } from 'react-native';
import { fontFamily } from './font';
import { Html } from './Html';

jest.mock('react-native-webview', () => ({}));

test.each(['font-size:0', 'font-size: 0.0pt', 'fontSize:0', 'font:0px/1 serif', 'font-size:auto'])(
  'a text keeps a size that a phone can measure, in spite of %s',
  (style) => {
    render(<Html html={`<b style="${style}">字</b>`} baseUrl="http://erp/" width={300} onLink={jest.fn()} />);
    expect(screen.getByText('字')).toHaveStyle({ fontSize: 14 });
  },
);

test.each([
  'font: bold 21pt 宋体',
  'font-size: 28px; line-height: 1.2',
  'font-size: 12px; font: 28px/1.2 Arial',
])('lines are as high as their letters with %s', (style) => {
  render(<Html html={`<p style="${style}">字</p>`} baseUrl="http://erp/" width={300} onLink={jest.fn()} />);
  expect(screen.getByText('字')).toHaveStyle({ fontSize: 28, lineHeight: undefined });
});

test('the numbers of a list are whole, also where its letters are large', () => {
  const html = `<ol style="font-size: 30px">${'<li>字</li>'.repeat(10)}</ol>`;
  render(<Html html={html} baseUrl="http://erp/" width={300} onLink={jest.fn()} />);
  const { width, lineHeight } = StyleSheet.flatten(screen.getByText(/^10/).props.style);
  expect(width).toBeGreaterThan(60);
  expect(lineHeight).toBeGreaterThan(30);
});

test('a list without marks gets none, and the one within it keeps its own', () => {
  const html = '<ol style="list-style: none; padding: 0"><li>一、甲<ol><li>乙</li></ol></li></ol>';
  render(<Html html={html} baseUrl="http://erp/" width={300} onLink={jest.fn()} />);
  screen.getByText('一、甲');
  expect(screen.getAllByText(/1/)).toHaveLength(1);
});

test('what a comment holds counts as soon as it is drawn', () => {
  const html = `<!-- --<head>>${'<i>1</i>'.repeat(5001)}-->`;
  render(<Html html={html} baseUrl="http://erp/" width={300} onLink={jest.fn()} />);
  expect(screen.getAllByText(/1/)).toHaveLength(1);
});

test('an empty tag that nobody knows neither parts a line nor takes a number', () => {
  const html = '<ol><li>不<font></font>要</li><o:p></o:p><li>乙</li></ol>';
  render(<Html html={html} baseUrl="http://erp/" width={300} onLink={jest.fn()} />);
  expect(screen.getByText('不要')).toBeTruthy();
  expect(screen.queryByText(/3/)).toBeNull();
});

test('figures that a page shows apart are drawn apart', () => {
  const html = '<p><span style="margin-right:24px">12</span><b>50</b><i>V</i></p>';
  render(<Html html={html} baseUrl="http://erp/" width={300} onLink={jest.fn()} />);
  expect(screen.getByText('12 50V')).toBeTruthy();
});

test.each([
  '<tr><form><td>甲</td><td>乙</td></form></tr>',
  '<tr style="display:flex"><td>甲</td><td>乙</td></tr>',
  '<tr>甲<td>乙</td></tr>',
])('a table keeps the words of %s', (row) => {
  render(<Html html={`<table>${row}</table>`} baseUrl="http://erp/" width={300} onLink={jest.fn()} />);
  expect(screen.getByText('甲')).toBeTruthy();
  expect(screen.getByText('乙')).toBeTruthy();
});

test('all words take the font of the app, on Android the one that it brings along', () => {
  const html = '<p style="font-family: Arial, sans-serif">XC<b style="font: 12px serif">7Z</b></p>';
  render(
    <Html html={html} baseStyle={{ fontFamily }} baseUrl="http://erp/" width={300} onLink={jest.fn()} />,
  );
  const fonts = screen.getAllByText(/./).map(({ props }) => StyleSheet.flatten(props.style).fontFamily);
  expect(new Set(fonts)).toEqual(new Set([Platform.OS === 'android' ? 'Roboto' : undefined]));
});

type Drawn = string | { type: string; children: Drawn[] | null };

const partsOf = (drawn: Drawn) => (typeof drawn === 'string' ? [] : (drawn.children ?? []));
const wordsOf = (drawn: Drawn): string =>
  typeof drawn === 'string' ? drawn : partsOf(drawn).map(wordsOf).join('');
const textsOf = (drawn: Drawn): string[] =>
  typeof drawn === 'object' && drawn.type === 'Text' ? [wordsOf(drawn)] : partsOf(drawn).flatMap(textsOf);

test.each([
  ['with its formats', '<br>'],
  ['as mere words', `<br>${'<i></i>'.repeat(10)}`],
])('a long text is drawn in pieces, %s', (_, lineEnd) => {
  const lines = Array.from({ length: 600 }, (_, place) => `甲${place}`);
  const html = `<p>乙<b>${lines.join(lineEnd)}</b>丙</p>`;
  render(<Html html={html} baseUrl="http://erp/" width={300} onLink={jest.fn()} />);
  const texts = textsOf(screen.toJSON() as Drawn);
  expect(texts.join('\n')).toBe(`乙${lines.join('\n')}丙`);
  expect(Math.max(...texts.map((text) => text.split('\n').length))).toBeLessThan(200);
});
