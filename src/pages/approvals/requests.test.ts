/*
 * Checks how the server's answers in words are read: whether an approval went through, whether it
 * was taken back and which message is shown. It also checks that a document can't be decided twice
 * at once. `post` is a mock, so each case supplies the answer itself.
 */
import { approvalOf } from '@/services/approvalTypes';
import { post } from '@/services/http';
import { begin } from '@/services/underWay';
import { answerOf, deciding, ShenHeShenQingPast, ShenHeShenQingPastUn } from './requests';

// Replaces `post` alone; requireActual keeps the rest of the module real.
jest.mock('@/services/http', () => ({ ...jest.requireActual('@/services/http'), post: jest.fn() }));

const order = { type: approvalOf('xiaoshou')!, BillID: 7, name: 'XS7' };

// The phrase 审核通过 doesn't settle it: it counts in [审核通过，后续由财务处理] but not after 尚未 or 请先, nor as a
// condition in [审核通过，方可发货]. Null and an empty array count as approval, an array holding null
// doesn't.
test.each([
  [[{ MsgText: '[审核通过]' }], true],
  [[{ MsgText: '审核结果\n[操作成功]' }], true],
  [[{ MsgText: '[XS7][审核成功]' }], true],
  [{ Msg: 'ok' }, true],
  ['操作成功', true],
  ['审核通过', true],
  ['审核不通过', false],
  [[{ MsgText: '[审核成功，等待下一级审核]' }], true],
  [[{ MsgText: '[操作成功的单据不能再审核]' }], false],
  ['', true],
  [null, true],
  [[], true],
  [[null], false],
  ['数据库连接超时', false],
  ['[{"MsgText":"[审核通过', false],
  [[{ MsgText: '数据库连接超时', Msg: '' }], false],
  [{ error: 1 }, false],
  [0, false],
  [[{ MsgText: '[来源单据未审核通过，不能审核]' }], false],
  [[{ MsgText: '[尚未审核通过]' }], false],
  [[{ MsgText: '[来源单据没有审核通过]' }], false],
  [[{ MsgText: '[无法审核通过]' }], false],
  [[{ MsgText: '[请先将来源单据审核通过]' }], false],
  [[{ MsgText: '[来源单据审核通过，才能审核]' }], false],
  [[{ MsgText: '[您没有权限审核通过该单据]' }], false],
  [[{ MsgText: '[未经财务审核通过]' }], false],
  [[{ MsgText: '[金额超过10万，需总经理审核通过]' }], false],
  [[{ MsgText: '[审核通过失败]' }], false],
  [[{ MsgText: '[只有审核通过的单据才能操作]' }], false],
  [[{ MsgText: '[只能由总经理审核通过]' }], false],
  [[{ MsgText: '[审核通过，方可发货]' }], false],
  [[{ MsgText: '[审核不通过]' }], false],
  [[{ MsgText: '[XS7已审核通过，付款后方可发货]' }], true],
  [[{ MsgText: '[审核通过，后续由财务处理]' }], true],
  [[{ MsgText: '[审核通过][下一步由王芳审核]' }], true],
  [[{ MsgText: '[XS7][审核通过]' }], true],
  [[{ MsgText: '[审核通过][方可发货]' }], false],
  [[{ MsgText: '[审核通过（一审）的单据才能操作]' }], false],
])('after the answer %j the document is approved: %s', async (answer, isApproved) => {
  jest.mocked(post).mockResolvedValue(answer);
  expect(await ShenHeShenQingPast(order)).toBe(isApproved ? 'pass' : undefined);
});

// Here 尚未审核 is a success, as the document then has no approval left, whereas 单据已取消 speaks of the
// document and not of its approval.
test.each([
  ['反审成功', true],
  ['反审核成功', true],
  ['操作成功', true],
  ['XS7尚未审核', true],
  ['已取消审核', true],
  ['订单已完成', false],
  ['单据已取消', false],
  ['审核成功的单据不能反审', false],
  ['已付款成功，不能反审', false],
])('after the answer "%s" the approval is taken back: %s', async (answer, isTakenBack) => {
  jest.mocked(post).mockResolvedValue([{ MsgText: `[${answer}]` }]);
  expect(await ShenHeShenQingPastUn(order)).toBe(isTakenBack ? 'takenBack' : undefined);
});

// Brackets count when they end the text; anything after them, even 。, makes Msg the answer.
// Several in a row keep their brackets, a single one loses them.
test.each([
  ['审核结果\n[审核通过]', '审核通过'],
  ['已记录[一审][二审]', '[一审][二审]'],
  ['[审核通过]\n完成', '完成了'],
  ['[审核通过]。', '完成了'],
  [undefined, '完成了'],
])('reads the answer to an approval from %j', (MsgText, answer) =>
  expect(answerOf([{ MsgText, Msg: '完成了' }])).toBe(answer),
);

test('a document gets one decision at a time, and each approval of it has its own', async () => {
  // Will hold the resolver of the slow decision, which keeps it open until the test ends it.
  let end = (_: boolean) => {};
  const slow = () => new Promise<boolean>((resolve) => (end = resolve));
  const first = begin(deciding(order), slow);
  const at = jest.fn(async () => true);
  expect(begin(deciding(order), at)).toBeUndefined();
  expect(at).not.toHaveBeenCalled();
  // Same BillID but another type, so the type must be part of what `deciding` returns.
  expect(await begin(deciding({ ...order, type: approvalOf('xiaoshou_price')! }), at)).toBe(true);
  end(true);
  expect(await first).toBe(true);
  // The finished decision has freed its place.
  expect(await begin(deciding(order), at)).toBe(true);
});
