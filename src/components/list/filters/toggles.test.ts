import { alone, apart, matchModes, opposites, tapped } from './toggles';

const [notReceived, received] = opposites(['未入库', 'noruku'], ['已入库', 'ruku']);
const [fromLeft, exactly] = matchModes;
const own = alone('仅自己', 'onlyself');

const off = { noruku: false, ruku: false, fksq: false, onlyself: false, leftlike: false, PENO: 'PO1' };

test.each([
  ['its opposite goes off, others stay', received, { noruku: true, fksq: true }, { ruku: true, fksq: true }],
  ['a second tap turns it off', received, { ruku: true }, {}],
  ['the match modes exclude each other', exactly, { leftlike: true }, { nolike: true }],
  ['a match mode held as text is on', fromLeft, { leftlike: 'on' }, { leftlike: false, nolike: false }],
  [
    'one that stands alone clears the match mode too',
    own,
    { leftlike: true, fksq: true },
    { onlyself: true },
  ],
  ['it clears the others when it goes off as well', own, { onlyself: true, fksq: true }, {}],
  [
    'one that stands apart leaves them',
    apart('审核', 'fksq'),
    { onlyself: true },
    { onlyself: true, fksq: true },
  ],
  ['and goes off by itself', apart('审核', 'fksq'), { onlyself: true, fksq: true }, { onlyself: true }],
  ['a text is no toggle', own, { leftlike: 'on' }, { onlyself: true, leftlike: 'on' }],
  ['an unknown toggle counts as off', notReceived, { noruku: undefined as never }, { noruku: true }],
])('%s', (_, toggle, before, after) => {
  expect(tapped({ ...off, ...before }, toggle)).toEqual({ ...off, ...after });
});
