import { act, renderHook } from '@testing-library/react-native';
import { Alert, AppState, Platform, type AppStateStatus } from 'react-native';
import { useAppInFront } from './appInFront';

type Shown = { title?: string | null; answer: () => void; dismiss: () => void };

/** Android's dialogs: one at a time, none while the app isn't in front, and each tells of its end once. */
function androidDialogs() {
  const shown: Shown[] = [];
  const isInFront = () => AppState.currentState !== 'background';
  jest.spyOn(Alert, 'alert').mockImplementation((title, _message, buttons, options) => {
    shown.pop()?.dismiss();
    if (!isInFront()) return;
    let isOpen = true;
    const end = (act?: () => void) => () => {
      if (!isOpen) return;
      isOpen = false;
      act?.();
    };
    shown.push({
      title,
      answer: end(() => {
        shown.pop();
        buttons![0].onPress!();
      }),
      dismiss: end(options!.onDismiss),
    });
  });
  return shown;
}

test('on Android alerts wait in turn, and until the app is in front', () => {
  if (Platform.OS !== 'android') return;
  let turn = (_: AppStateStatus) => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, heard) => {
    turn = heard as typeof turn;
    return { remove: () => undefined } as never;
  });
  const { showAlert } = jest.requireActual<typeof import('./alert')>('./alert');
  const go = (state: AppStateStatus) => {
    AppState.currentState = state;
    turn(state);
  };
  const shown = androidDialogs();
  const titles = () => shown.map(({ title }) => title);

  go('background');
  const answers: string[] = [];
  for (const title of ['登录失效', '下单成功'])
    showAlert(title, '', [{ text: '确定', onPress: () => void answers.push(title) }]);
  expect(titles()).toEqual([]);
  go('active');
  expect(titles()).toEqual(['登录失效']);
  // It is still there when the user comes back, and is answered once.
  go('background');
  go('active');
  shown[0].answer();
  expect(titles()).toEqual(['下单成功']);
  shown[0].answer();
  expect([titles(), answers]).toEqual([[], ['登录失效', '下单成功']]);
});

test('an alert that Android closes by a tap beside it no longer covers the app', () => {
  if (Platform.OS !== 'android') return;
  const { showAlert } = jest.requireActual<typeof import('./alert')>('./alert');
  const shown = androidDialogs();
  const { result } = renderHook(useAppInFront);
  act(() => showAlert('上传方式', '', undefined, true));
  expect(result.current).toBe(false);
  act(() => shown[0].dismiss());
  expect(result.current).toBe(true);
});

test('on iOS an alert that comes in the background is shown once the app is in front', () => {
  if (Platform.OS !== 'ios') return;
  const { showAlert } = jest.requireActual<typeof import('./alert')>('./alert');
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  let turn = (_: AppStateStatus) => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, heard) => {
    turn = heard as typeof turn;
    return { remove: () => (turn = () => {}) } as never;
  });
  AppState.currentState = 'background';
  showAlert('审核通过');
  expect(alert).not.toHaveBeenCalled();
  AppState.currentState = 'active';
  turn('active');
  turn('active');
  expect(alert).toHaveBeenCalledTimes(1);
});
