/*
 * Renders the toast host beside dialogs and an alert to check where a toast is drawn and how long
 * it lasts. The toast list lives outside the component, so it carries over between the renders
 * here.
 */
import { act, render, screen, within } from '@testing-library/react-native';
import { Modal, Platform } from 'react-native';
import { Dialog } from '@/components/ui/Dialog';
import { Text } from '@/components/ui/Text';
import { answersOf } from '@/platform/appUser';
import { $ShowToast } from '@/services/events';
import { ToastHost } from './ToastHost';

test('a toast shows above the dialog that is open', () => {
  const page = (dialogs: string[]) => (
    <>
      <ToastHost />
      {dialogs.map((title) => (
        <Dialog key={title}>
          <Text>{title}</Text>
        </Dialog>
      ))}
    </>
  );
  render(page(['分配', '确认']));
  const say = () => act(() => $ShowToast({ type: 'error', text: '数量不足' }));
  say();
  // The second message has the same text, so it replaces the first and a single toast is left.
  say();
  expect(screen.getAllByText('数量不足')).toHaveLength(1);
  // iOS has a window for it, Android draws it in the latest one.
  const windows = screen.UNSAFE_getAllByType(Modal);
  const inWindow = (place: number) => within(windows[place]).queryByText('数量不足') !== null;
  expect([inWindow(0), inWindow(1)]).toEqual([false, Platform.OS === 'android']);

  screen.rerender(page([]));
  expect(screen.getAllByText('数量不足')).toHaveLength(1);
});

test('what is said beneath an alert can be read after it', () => {
  jest.useFakeTimers();
  render(<ToastHost />);
  const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
  let answer = () => {};
  act(() => (answer = answersOf([{ text: '确定' }])));
  act(() => $ShowToast({ type: 'error', text: '审核失败' }));
  pass(5000);
  act(() => answer());
  // Four characters give 800 ms, raised to the minimum of 2000. The 5000 ms beneath the alert
  // don't count, so the toast is still there at 1900 and gone at 2100.
  pass(1900);
  screen.getByText('审核失败');
  pass(200);
  expect(screen.queryByText('审核失败')).toBeNull();
  jest.useRealTimers();
});
