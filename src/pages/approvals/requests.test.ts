import { answerOf } from './requests';

test.each([
  ['审核结果\n[审核通过]', '审核通过'],
  ['已记录[一审][二审]', '[一审][二审]'],
  ['[审核通过]\n完成', '完成了'],
  ['[审核通过]。', '完成了'],
  [undefined, '完成了'],
])('reads the answer to an approval from %j', (MsgText, answer) =>
  expect(answerOf([{ MsgText, Msg: '完成了' }])).toBe(answer),
);
