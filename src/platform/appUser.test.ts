import { answersOf, forAsker, setAppUser } from './appUser';

const several = [{ text: '取消', style: 'cancel' as const }, { text: '删除' }];

test.each([
  ['whom it has asked', '1', '1', several, '删除'],
  ['somebody else', '1', '2', several, '取消'],
  ['somebody else, who can only close it', '1', '2', [{ text: '确定' }], '确定'],
  ['somebody else, where nothing cancels', '1', '2', [{ text: '拍摄' }, { text: '从相册选择' }], undefined],
  ['whoever has logged in since', '', '2', several, '删除'],
  ['nobody', '1', '', several, '取消'],
])('an alert is answered by %s', (_, asked, answering, buttons, done) => {
  const called: string[] = [];
  setAppUser(asked);
  const shown = buttons.map((button) => ({ ...button, onPress: () => void called.push(button.text) }));
  const answer = answersOf(shown);
  setAppUser(answering);
  answer(shown.at(-1));
  expect(called).toEqual(done ? [done] : []);
});

test.each([
  ['the same user, who had to log in again', ['', '1'], '31.2'],
  ['somebody else', ['', '2'], 'nothing'],
])('a position comes to %s', async (_, users, result) => {
  setAppUser('1');
  const position = forAsker(
    async () => {
      await Promise.resolve();
      users.forEach(setAppUser);
      return '31.2';
    },
    () => 'nothing',
  );
  expect(await position).toBe(result);
});
