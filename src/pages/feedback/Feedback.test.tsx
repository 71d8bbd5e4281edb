/*
 * Drives the real Feedback page through a native stack under three page names, with the network
 * call, the picture upload and the icons mocked. Each case goes from a refusal of empty text,
 * through a failed save, to a save answered while another page is in front, and ends with one
 * answered while the form is still in front. The store and the login are the real modules, so
 * beforeEach has to set them before a case renders.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AppEvents, type ToastMessage } from '@/services/events';
import { post } from '@/services/http';
import { navigationRef } from '@/services/navigation';
import { setLoginStatus } from '@/services/session';
import { setFileStatus, store } from '@/services/state';
import Feedback from './Feedback';

jest.mock('@/components/media/ImageUpload', () => ({ ImageUpload: () => null }));
jest.mock('@/components/ui/Icon', () => ({ Icon: () => null }));
jest.mock('@/services/http', () => ({ ...jest.requireActual('@/services/http'), post: jest.fn() }));
// Node's own form stands where a phone has React Native's.
jest.mock('@/platform/UploadForm', () => {
  // Has to be set before the real UploadForm loads, and parts relies on it too, as getParts
  // belongs to React Native's FormData.
  globalThis.FormData = jest.requireActual('react-native/Libraries/Network/FormData').default;
  return jest.requireActual('@/platform/UploadForm');
});

const sent = jest.mocked(post);
/**
 * The listener is added once for the whole file, so this array gathers toasts across cases and is
 * emptied between them.
 */
const toasts: (string | undefined)[] = [];
AppEvents.addListener('ShowToast', ({ text }: ToastMessage) => toasts.push(text));
// mockReset also drops answers still queued, so a case that fails midway leaves none to the next.
beforeEach(() => {
  sent.mockReset();
  toasts.length = 0;
  setLoginStatus({ app_userid: '1', app_token: 't' });
  store.dispatch(setFileStatus({ image: '[{"uri":"file:///a.jpg","fileName":"a.jpg"}]' }));
});

/**
 * Reads the first call, which in the cases below is the attempt that was rejected.
 */
const parts = () =>
  (
    sent.mock.calls[0][1] as unknown as {
      getParts: () => { fieldName: string; string?: string; uri?: string }[];
    }
  )
    .getParts()
    .map(({ fieldName, string, uri }) => [fieldName, string ?? uri?.replace('file://', '')]);
const Stack = createNativeStackNavigator();
const open = (page: string) => act(() => navigationRef.navigate(page as never));
const inFront = () => navigationRef.getCurrentRoute()?.name;
/**
 * The async act lets the promises started by the press settle before the expectations run.
 */
const submit = () => act(async () => fireEvent.press(screen.getByText('提交')));

const pictures = [['files', '/a.jpg']];

test.each([
  ['ProblemFeedback', 'sys/feedback', [['Content', '好']], '提交成功'],
  [
    'BugFeedback',
    'sys/bug',
    [
      ['Content', '好'],
      ['Page', ''],
    ],
    '新增成功',
  ],
  ['ProposedSubmission', 'sys/feedback', [['Content', '【需求】好']], '提交成功'],
])(
  '%s: an empty text is refused, what is sent, and how a failure is told from a success',
  async (...kind) => {
    const [page, handler, fields, thanks] = kind;
    render(
      <Provider store={store}>
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator>
            <Stack.Screen name="Home">{() => null}</Stack.Screen>
            <Stack.Screen name={page} component={Feedback} />
            <Stack.Screen name="Other">{() => null}</Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>,
    );
    open(page);
    await submit();
    expect(toasts).toEqual(['内容不能为空！']);
    expect(sent).not.toHaveBeenCalled();

    fireEvent.changeText(screen.getByPlaceholderText(/^请尽可能详细/), '好');
    // The second submit types nothing anew, so its success also shows that a failure leaves the
    // text in the form.
    sent.mockRejectedValueOnce(new Error('offline'));
    await submit();
    expect(toasts.pop()).toBe('提交失败');
    expect(inFront()).toBe(page);

    // Another page is in front by the time the answer comes.
    let reply: (value: unknown) => void = () => undefined;
    // The executor runs at once, so reply is already the promise's own resolver when submit is
    // called; the save then hangs until the test answers it.
    sent.mockReturnValueOnce(new Promise((resolve) => (reply = resolve)));
    const saved = submit();
    open('Other');
    reply({});
    await saved;
    expect(sent.mock.lastCall![0]).toBe(`${handler}.ashx?action=Save`);
    expect(parts()).toEqual([['appCookie', 'true'], ...fields, ...pictures]);
    expect(toasts.pop()).toBe(thanks);
    expect(inFront()).toBe('Other');

    // What is saved isn't met again.
    act(() => navigationRef.goBack());
    // The stack was Home, the form, Other. One step back reaches Home because the saved form has
    // been taken out from under Other.
    expect(inFront()).toBe('Home');
    open(page);
    fireEvent.changeText(screen.getByPlaceholderText(/^请尽可能详细/), '好');
    sent.mockResolvedValueOnce({});
    await submit();
    expect(toasts.pop()).toBe(thanks);
    expect(inFront()).toBe('Home');
  },
);
