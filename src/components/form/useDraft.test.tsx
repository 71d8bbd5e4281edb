import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { showAlert } from '@/platform/alert';
import { readingFiles } from '@/platform/reading';
import { navigationRef } from '@/services/navigation';
import { store } from '@/services/state';
import { login } from '@/services/state/login';
import { useAdd } from '../media/useAdd';
import { FormScroll } from '../ui/FormScroll';
import { Text, TextInput } from '../ui/Text';
import { useDraft, type Draft } from './useDraft';

jest.mock('@/platform/alert');
jest.mock('@/components/ui/Icon', () => ({ Icon: () => null }));

let save: (fill?: Draft<typeof stored>['fill']) => Promise<unknown>;
let pick = async (): Promise<unknown[]> => [];
function Picked() {
  const [files, setFiles] = useState<unknown[]>([]);
  const add = useAdd(files, setFiles, { limit: 9, heading: '', button: '', pick: () => pick() });
  return <Text onPress={() => void add()}>{files.length ? String(files) : '添加'}</Text>;
}
function Form() {
  const form = useDraft('');
  return (
    <FormScroll form={form}>
      <Picked />
      <TextInput aria-label="内容" maxLength={5} value={form.value} onChangeText={form.enter} />
      <Text onPress={() => void form.submit(save)}>提交</Text>
    </FormScroll>
  );
}
let stored = { Title: '', Content: '' };
function StoredForm() {
  const form = useDraft(stored, { stored: true });
  const enter = (key: string) => (text: string) => form.enter((now) => ({ ...now, [key]: text }));
  return (
    <FormScroll form={form}>
      <TextInput aria-label="标题" value={form.value.Title} onChangeText={enter('Title')} />
      {/* As an editor, it takes its text only once. */}
      <TextInput aria-label="内容" defaultValue={form.value.Content} onChangeText={enter('Content')} />
      <Text onPress={() => void form.submit(() => save(form.fill))}>提交</Text>
    </FormScroll>
  );
}
const openStored = (now: typeof stored) => {
  stored = now;
  act(() => navigationRef.navigate('StoredForm' as never));
};
const shown = () => [
  screen.getByLabelText('标题').props.value,
  screen.getByLabelText('内容').props.defaultValue,
];
const Stack = createNativeStackNavigator();
const open = () => act(() => navigationRef.navigate('Form' as never));
const logIn = (app_userid: string) =>
  act(() => store.dispatch(login.actions.merged({ app_userid, app_token: 't' })));
const field = () => screen.queryByLabelText('内容');
const back = () => act(() => navigationRef.goBack());
const answer = (text: string) =>
  act(() =>
    jest
      .mocked(showAlert)
      .mock.lastCall![2]!.find((button) => button.text === text)!
      .onPress?.(),
  );

beforeEach(() => {
  logIn('1');
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Home">{() => null}</Stack.Screen>
        <Stack.Screen name="Form" component={Form} />
        <Stack.Screen name="StoredForm" component={StoredForm} />
        <Stack.Screen name="Other">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  open();
});

test('what was entered outlives the session, for its user alone, until he throws it away', () => {
  fireEvent.changeText(field()!, '今天');
  act(() => void store.dispatch(login.actions.cleared()));
  back();
  expect(showAlert).not.toHaveBeenCalled();

  logIn('2');
  open();
  expect(field()!.props.value).toBe('');
  back();

  logIn('1');
  open();
  expect(field()!.props.value).toBe('今天');
  back();
  back();
  expect(showAlert).toHaveBeenCalledTimes(1);
  answer('继续填写');
  expect(field()!.props.value).toBe('今天');
  back();
  answer('离开');
  expect(field()).toBeNull();
  open();
  expect(field()!.props.value).toBe('');
});

test('a text that is too long stays whole, and a failed save leaves the form; a good one closes it', async () => {
  save = jest.fn().mockResolvedValueOnce(undefined).mockResolvedValueOnce({});
  const submit = () => act(async () => fireEvent.press(screen.getByText('提交')));
  fireEvent.changeText(field()!, '今天开会了');
  fireEvent.changeText(field()!, '今天开会了吗');
  expect(field()!.props.value).toBe('今天开会了吗');
  await submit();
  expect(save).not.toHaveBeenCalled();

  fireEvent.changeText(field()!, '今天');
  await submit();
  expect(field()!.props.value).toBe('今天');
  await submit();
  expect(save).toHaveBeenCalledTimes(2);
  expect(field()).toBeNull();
});

test('what was saved while its user was elsewhere is gone when he is back', async () => {
  let end = (_result: unknown): void => undefined;
  save = () => new Promise((resolve) => (end = resolve));
  const submit = () => act(async () => fireEvent.press(screen.getByText('提交')));
  const names = () => navigationRef.getRootState()!.routes.map(({ name }) => name);

  fireEvent.changeText(field()!, '今天');
  await submit();
  act(() => navigationRef.navigate('Other' as never));
  await act(async () => end({}));
  expect(names()).toEqual(['Home', 'Other']);
  back();

  open();
  fireEvent.changeText(field()!, '明天');
  await submit();
  back();
  open();
  expect(field()).toBeNull();
  await act(async () => end({}));
  expect(names()).toEqual(['Home']);
});

test('whoever leaves to see what has become of a save finds his text again', async () => {
  save = jest.fn(async () => undefined);
  fireEvent.changeText(field()!, '今天');
  await act(async () => fireEvent.press(screen.getByText('提交')));
  jest.mocked(showAlert).mockClear();
  back();
  expect(showAlert).not.toHaveBeenCalled();
  open();
  expect(field()!.props.value).toBe('今天');
  back();
  answer('离开');
  open();
  expect(field()!.props.value).toBe('');
});

test('only of what somebody else has changed, too, the user says which he wants, and once', async () => {
  const write = async (Content: string) => {
    fireEvent.changeText(screen.getByLabelText('内容'), Content);
    save = async () => undefined;
    await act(async () => fireEvent.press(screen.getByText('提交')));
    jest.mocked(showAlert).mockClear();
    back();
    expect(showAlert).not.toHaveBeenCalled();
  };
  openStored({ Title: '盘点', Content: '周五' });
  await write('周四');

  openStored({ Title: '月底盘点', Content: '周五' });
  expect(showAlert).not.toHaveBeenCalled();
  expect(shown()).toEqual(['月底盘点', '周四']);
  await write('周四');

  openStored({ Title: '月底盘点', Content: '周一' });
  expect(shown()[1]).toBe('周四');
  // Without an answer he is asked again.
  act(() => void store.dispatch(login.actions.cleared()));
  back();
  logIn('1');
  openStored({ Title: '月底盘点', Content: '周一' });
  answer('我填写的');
  expect(shown()[1]).toBe('周四');
  await write('周四');
  openStored({ Title: '月底盘点', Content: '周一' });
  expect(showAlert).not.toHaveBeenCalled();
  await write('周三');

  openStored({ Title: '月底盘点', Content: '周二' });
  answer('最新的');
  expect(shown()).toEqual(['月底盘点', '周二']);
  back();
  expect(screen.queryByLabelText('标题')).toBeNull();
});

test('what was saved before the rest was refused is no longer his, though he has left', async () => {
  openStored({ Title: '盘点', Content: '周五' });
  fireEvent.changeText(screen.getByLabelText('标题'), '月底盘点');
  fireEvent.changeText(screen.getByLabelText('内容'), '周四');
  let refuse = () => {};
  save = async (fill) => {
    await new Promise<void>((resolve) => (refuse = resolve));
    fill!((now) => ({ ...now, Title: '月底盘点' }));
  };
  await act(async () => fireEvent.press(screen.getByText('提交')));
  back();
  await act(async () => refuse());
  jest.mocked(showAlert).mockClear();
  openStored({ Title: '年底盘点', Content: '周五' });
  expect(showAlert).not.toHaveBeenCalled();
  expect(shown()).toEqual(['年底盘点', '周四']);
});

test('a form waits for the files that its user has picked', async () => {
  save = jest.fn(async () => ({}));
  const submit = () => act(async () => fireEvent.press(screen.getByText('提交')));
  let arrive = (_: unknown[]) => {};
  pick = () => readingFiles(new Promise((resolve) => (arrive = resolve)));
  act(() => fireEvent.press(screen.getByText('添加')));
  await submit();
  expect(save).not.toHaveBeenCalled();
  await act(async () => arrive(['photo']));
  screen.getByText('photo');
  await submit();
  expect(save).toHaveBeenCalledTimes(1);
});
