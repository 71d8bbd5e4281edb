/*
 * Takes the callback that the hook hands to the mocked `whenBack` and calls it in place of a real
 * return, while a faked clock decides which day it is.
 */
import { renderHook } from '@testing-library/react-native';
import { whenBack } from '@/services/whenBack';
import { useUpToDate } from './useUpToDate';

jest.mock('@/services/whenBack', () => ({ whenBack: jest.fn() }));

it('reads figures again on another day, and what has failed at once', () => {
  jest.useFakeTimers({ now: new Date(2024, 4, 6, 18) });
  const reload = jest.fn();
  const { rerender } = renderHook(({ failed }: { failed: boolean }) => useUpToDate(reload, failed), {
    initialProps: { failed: false },
  });
  const [comeBack] = jest.mocked(whenBack).mock.lastCall!;
  comeBack();
  expect(reload).not.toHaveBeenCalled();

  jest.setSystemTime(new Date(2024, 4, 7, 8));
  comeBack();
  comeBack();
  // The first return stored the new day, so the second finds no difference.
  expect(reload).toHaveBeenCalledTimes(1);

  // The callback taken before this render still sees the new `failed`.
  rerender({ failed: true });
  comeBack();
  expect(reload).toHaveBeenCalledTimes(2);
});
