import { post } from '@/services/http';
import { setLoginStatus } from '@/services/session';
import { saveTask } from './requests';

jest.mock('@/services/http', () => ({ ...jest.requireActual('@/services/http'), post: jest.fn() }));

test('sends new files once, however often the texts have to be tried', async () => {
  setLoginStatus({ app_userid: '1', app_token: 't' });
  const paths: string[] = [];
  let isRefused = true;
  jest.mocked(post).mockImplementation(async (path) => {
    paths.push(path);
    if (isRefused && path.includes('plan_content')) throw '保存失败';
    return {};
  });
  const save = () =>
    saveTask(
      '7',
      { TaskName: '盘点', Content: '周五', PENO: 'RW1' },
      [{ uri: 'file:///a.pdf', name: 'a.pdf', mimeType: 'application/pdf' }],
      () => paths.push('saved'),
    );
  expect(await save()).toBe(false);
  isRefused = false;
  expect(await save()).toBe(true);
  expect(paths.slice(-2)).toEqual(['saved', expect.stringMatching(/^uploader\//)]);
  expect(paths.filter((path) => path.startsWith('uploader/'))).toHaveLength(1);
});
