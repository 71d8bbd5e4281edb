/*
 * Checks what is read from an envelope of the own channel, which envelopes bring nothing, and how
 * lists of messages join.
 */
import { merged, readMessage } from './conversations';

/**
 * A string goes in as it stands, so that content which is no JSON can be tried, too.
 */
const envelope = (content: object | string) => ({
  content: typeof content === 'string' ? content : JSON.stringify(content),
  time: 5,
});

test.each([
  ['a chat', { TypeIM: '0', id: '12', username: '王敏', content: '好' }, '12'],
  ['a chat of former days', { Type: '1', id: 12, username: '王敏', content: '好' }, '12'],
  ['a chat from a channel', { TypeIM: '0', id: 'tessary_12', username: '王敏', content: '好' }, '12'],
  ['a notice', { Type: 'Msg', getmsg: 'undefined', username: '王敏', content: '好' }, ''],
  ['an answer to an enquiry', { domain: 'a', id: '12', username: '李雷', content: '好' }, '', '采购报价回复'],
])('reads %s', (_, fields, from, username = '王敏') =>
  expect(readMessage(envelope(fields))).toEqual({ from, message: { username, content: '好', time: 5 } }),
);

// The text "null" does parse; taking fields from it throws, which ends in undefined as well.
test.each([
  ['an approval', { Type: 'Msg', MsgText_IM: '请审核' }],
  ['a ping', { TypeIM: '1', username: '王敏' }],
  ['no JSON', '你好'],
  ['null', 'null'],
])('leaves out %s', (_, content) => expect(readMessage(envelope(content))).toBeUndefined());

test('a message that comes twice shows once, in its place', () => {
  // Only the time differs, and it belongs to the key, so both stay.
  const [first, second] = [1, 2].map((time) => ({ username: '王敏', content: '好', time }));
  expect(merged([second], [first, second])).toEqual([first, second]);
});
