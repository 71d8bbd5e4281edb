import { showAlert } from '@/platform/alert';
import { ask, askSaved, askText, write, writeFiles } from './ask';
import { AppEvents } from './events';
import { post, Unanswered } from './http';
import { processWide } from './processWide';
import { sessionKey, setLoginStatus, setLogout } from './session';
import { Logout } from './sessionCheck';
import { DOMAIN, setItem_Ls } from './storage';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('./http', () => ({ ...jest.requireActual('./http'), post: jest.fn() }));

const answer = jest.mocked(post);
const alert = jest.mocked(showAlert);
const toast = jest.fn();
AppEvents.addListener('ShowToast', ({ text }) => toast(text));
const expired = { isLogin: 'false' };

beforeEach(async () => {
  jest.resetAllMocks();
  await setItem_Ls(DOMAIN, 'http://erp/');
  setLoginStatus({ app_userid: '1', app_companyid: '1', app_token: 'mine' });
});

test('whoever meets the expired session, the user is told once, and confirms it', async () => {
  answer.mockResolvedValue(expired);
  const list = ask('List');
  const [, saved, isExpired] = await Promise.all([
    list.catch(() => undefined),
    write('Save', {}, '保存失败'),
    Logout(),
  ]);
  await expect(list).rejects.toThrow();
  expect(saved).toBeUndefined();
  expect(isExpired).toBe(true);
  expect(alert).toHaveBeenCalledTimes(1);
  expect(toast).not.toHaveBeenCalled();

  expect(sessionKey()).not.toBe('');
  alert.mock.calls[0][2]?.[0].onPress?.();
  expect(sessionKey()).toBe('');
  await Logout();
  expect(answer).toHaveBeenCalledTimes(4);

  setLoginStatus({ app_companyid: '1', app_token: 'next' });
  await Logout();
  expect(alert).toHaveBeenCalledTimes(2);
  alert.mock.calls[1][2]?.[0].onPress?.();
});

test('whoever may not see something stays logged in', async () => {
  answer.mockImplementation(async (path) => (path.includes('isLogin') ? { isLogin: 'true' } : expired));
  const refused = [ask('Profit'), askText('Content')].map((reading) =>
    expect(reading).rejects.toBe('无权限'),
  );
  await Promise.all(refused);
  expect(answer).toHaveBeenCalledTimes(3);
  expect(alert).not.toHaveBeenCalled();
});

test('a standing session, a failed check and the login screen raise no alert', async () => {
  answer.mockResolvedValueOnce({ isLogin: 'true' });
  expect(await Logout()).toBe(false);
  answer.mockRejectedValueOnce(new Error('offline'));
  expect(await Logout()).toBe(false);
  answer.mockResolvedValueOnce(expired);
  processWide.$isLoginPage = true;
  await Logout();
  processWide.$isLoginPage = false;
  expect(alert).not.toHaveBeenCalled();
});

test.each([expired, { rows: [] }, new Error('offline')])(
  'the answer %j to a former user is none for the next',
  async (reply) => {
    answer.mockImplementation(async () => {
      setLogout();
      setLoginStatus({ app_userid: '2', app_token: 'next' });
      if (reply instanceof Error) throw reply;
      return reply;
    });
    expect(await write('Save', {}, '保存失败')).toBeUndefined();
    expect(alert).not.toHaveBeenCalled();
    expect(toast).not.toHaveBeenCalled();
  },
);

test.each(['renewed', ''])(
  'a change ends for whoever has logged out, with the session %j',
  async (app_token) => {
    answer.mockImplementation(async () => {
      setLogout();
      await setItem_Ls(DOMAIN, 'http://erp/');
      if (app_token) setLoginStatus({ app_userid: '1', app_token });
      return { BillID: 7 };
    });
    expect(await write('Save', {}, '保存失败')).toEqual({ BillID: 7 });
  },
);

test('files that nobody has sent go out in no name', async () => {
  setLogout();
  expect(await writeFiles('Upload', { files: [], fields: {} }, '上传失败')).toBeUndefined();
  expect(answer).not.toHaveBeenCalled();
  expect(toast.mock.calls).toEqual([['上传失败']]);
});

test.each([
  ['the exception of the server', () => Promise.reject('库存不足'), '库存不足'],
  ['a refusal that names its exception', () => Promise.reject('System.Exception: 已被审核'), '已被审核'],
  ['no answer', () => Promise.reject(new Error('Network Error')), '保存失败'],
  ['a page', async () => '<html><body>服务器繁忙</body></html>', '保存失败'],
  ['the same with its trace', async () => 'System.Exception: 已被审核\r\n   在 Save()', '已被审核'],
  ['an exception with its own name', async () => 'System.NullReferenceException: x', '保存失败'],
  ['an exception in an ordinary reply', async () => ({ Msg: 'System.FormatException: x' }), '保存失败'],
  ['a refusal in an ordinary reply', async () => [{ Msg: '审核失败：无权限' }], '审核失败：无权限'],
  ['a refusal that names no failure', async () => ({ Msg: '标题重复，未保存' }), '标题重复，未保存'],
  [
    'another right that is missing',
    async () => ({ Msg: '您没有该单据的审核权限' }),
    '您没有该单据的审核权限',
  ],
  ['what others alone may do', async () => ({ Msg: '只能修改自己的日报' }), '只能修改自己的日报'],
  ['something to do first', async () => ({ Msg: '已审核，请先反审' }), '已审核，请先反审'],
  [
    'a second report',
    async () => ({ Msg: '今日已提交过日报，请勿重复提交' }),
    '今日已提交过日报，请勿重复提交',
  ],
  ['a success that has come too early', async () => '审核成功的单据不能修改', '审核成功的单据不能修改'],
  ['a step that comes before it', async () => '出库单未审核，请先审核', '出库单未审核，请先审核'],
  ['a field to fill in first', async () => '成本价为空，请先填写', '成本价为空，请先填写'],
  ['what a colleague holds', async () => '张三正在编辑，单据已锁定', '张三正在编辑，单据已锁定'],
  ['a success of nothing', async () => '成功0条，失败3条', '成功0条，失败3条'],
  ['a kind of file', async () => '不支持的文件类型.exe', '不支持的文件类型.exe'],
  ['a document named like a request', async () => '请款单.pdf', undefined],
  ['something to do next', async () => ({ Msg: '已保存，请先审核' }), '已保存，请先审核', true],
  ['what follows from it', async () => ({ Msg: '已分配，库存已锁定' }), '已分配，库存已锁定', true],
  ['words that nobody foresaw', async () => '本月已结账', '本月已结账', true],
  ['a size that looks like a name', async () => '文件超过2.5MB', '文件超过2.5MB', true],
  ['a success in part after its sum', async () => '共3条，成功3条，失败0条', '共3条，成功3条，失败0条', true],
  ['a success in part', async () => ({ Msg: '成功2条，失败1条' }), '成功2条，失败1条', true],
  [
    'a success that need not be repeated',
    async () => ({ Msg: '已签收，请勿重复操作' }),
    '已签收，请勿重复操作',
    true,
  ],
  ['a mere success', async () => ({ Msg: '取消成功！' }), undefined],
  ['the path of a file', async () => 'uploadFile_Img/2026/错误截图.jpg', undefined],
  ['an empty reply', async () => null, undefined],
  ['no word', async () => '', undefined],
  ['a zero', async () => 0, undefined],
  ['a text', async () => 'ok', undefined],
])('a change that meets %s', async (_, reply, text, isDone = !text) => {
  answer.mockImplementation(reply);
  const saved = await write('Save', {}, '保存失败');
  expect(saved !== undefined).toBe(isDone);
  expect(toast.mock.calls).toEqual(text ? [[text]] : []);
});

const mail = '<html><head><title></title><style>p {}</style></head><body><p>登录页稍后提供</p></body></html>';
const page = '<html><p>稍后更正错误</p></html>';
test.each([
  ['服务器繁忙，请稍后再试', '服务器繁忙，请稍后再试'],
  [page, page],
  [mail, mail],
  ['<html><head><title>运行时错误</title></head><body>…</body></html>', undefined],
  ['<html><body><h1>503 Service Unavailable</h1></body></html>', undefined],
  ['<html><title></title><body><form><div>系统维护中</div></form></body></html>', undefined],
  ['{"isLogin":"false"}', undefined],
])('%j is a text only for whoever asks for one', async (reply, text) => {
  answer.mockResolvedValue(reply);
  await expect(ask('List')).rejects.toThrow();
  expect(await askText('Content').catch(() => undefined)).toBe(text);
});

test('a second tap waits for the first, other changes do not', async () => {
  answer.mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 10, { done: true })));
  const tap = (id: string) => write('Save', { query: { id }, body: { Qty: 1 } }, '保存失败');
  expect(await Promise.all([tap('1'), tap('1'), tap('2')])).toEqual([
    { done: true },
    undefined,
    { done: true },
  ]);
  expect(await tap('1')).toEqual({ done: true });
});

test('a value takes one change at a time, and none waits for that of another record', async () => {
  answer.mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 10, { done: true })));
  const set = (path: string, id: string, Price: number) =>
    write(path, { query: { id }, body: { Price }, sets: id }, '修改失败');
  const sent = [
    set('LowPrice', '1', 100),
    set('LowPrice', '1', 2000),
    set('LowPrice', '1', 100),
    set('LowPrice', '2', 5),
    set('KuWei', '1', 5),
  ];
  expect((await Promise.all(sent)).map(Boolean)).toEqual([true, false, true, true, true]);
  expect(toast.mock.calls).toEqual([['上一次修改还在保存，请稍后再试']]);
  expect(await set('LowPrice', '1', 2000)).toEqual({ done: true });
});

test('without an answer a change may have been taken all the same', async () => {
  answer.mockRejectedValue(new Unanswered());
  await write('Save', { about: () => 'CG7' }, '提交失败');
  answer.mockRejectedValue('单号重复');
  await write('Save', {}, '提交失败');
  expect(toast.mock.calls).toEqual([['CG7：未收到答复，可能已经提交，请先查看再重试'], ['单号重复']]);
});

test.each([
  [{ Msg: '' }, undefined],
  [{ Msg: '未保存配置' }, undefined],
  [{ Msg: '未找到配置' }, undefined],
  [[{ id: 1 }], [{ id: 1 }]],
  [{ rows: [{ id: 1 }] }, [{ id: 1 }]],
])('of %j the saved list is %j', async (reply, saved) => {
  answer.mockResolvedValue(reply);
  expect(await askSaved('View')).toEqual(saved);
});
