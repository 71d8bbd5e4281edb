import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import { createElement, type ContextType, type ReactNode } from 'react';
import { onNetworkBack } from '@/platform/network';
import { AppEvents } from '@/services/events';
import { useRecord } from './record/useRecord';
import { once, type Freshness } from './useLoader';

jest.mock('@/platform/painted', () => ({ painted: () => Promise.resolve() }));
jest.mock('@/platform/network', () => ({ onNetworkBack: jest.fn(() => () => undefined) }));

/** An order on a page that the user can leave and come back to. */
function open(freshness: Freshness) {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  const heard: Record<string, () => void> = {};
  let isFocused = true;
  const navigation = {
    isFocused: () => isFocused,
    addListener: (event: string, listener: () => void) => {
      heard[event] = listener;
      return () => undefined;
    },
  };
  const load = jest.fn((_: string, again: boolean) => Promise.resolve({ state: 'open', again }));
  const { result } = renderHook(() => useRecord('7', load, freshness), {
    wrapper: ({ children }: { children: ReactNode }) =>
      createElement(
        NavigationContext,
        { value: navigation as unknown as ContextType<typeof NavigationContext> },
        children,
      ),
  });
  return {
    load,
    order: result,
    /** The user opens another page, and is back a minute later. */
    visitAnother: (meanwhile = () => undefined as unknown, time = 60_000) =>
      act(async () => {
        isFocused = false;
        heard.blur();
        await jest.advanceTimersByTimeAsync(1);
        meanwhile();
        await jest.advanceTimersByTimeAsync(time);
        isFocused = true;
        heard.focus();
      }),
    write: (path: string) => act(async () => AppEvents.emit('Written', path)),
    connect: () => act(async () => jest.mocked(onNetworkBack).mock.calls.forEach(([hear]) => hear())),
  };
}

it('reads once when a page opens, and unseen after a change and a return', async () => {
  const { load, order, write, visitAnother } = open({ changes: ['buy/order.ashx'] });
  await act(async () => undefined);
  expect(load.mock.calls).toEqual([['7', false]]);
  await write('buy/receipt.ashx?action=Save');
  expect(load).toHaveBeenCalledTimes(1);
  await write('buy/order.ashx?action=Save');
  await visitAnother();
  expect(load.mock.calls.slice(1)).toEqual([
    ['7', true],
    ['7', true],
  ]);

  // What stands stays when that fails, without a word.
  load.mockRejectedValueOnce('服务器异常');
  await visitAnother();
  expect(order.current).toMatchObject({ content: { state: 'open' }, failed: false });
});

it('stands for whoever is back sooner, unless something has happened meanwhile', async () => {
  const { load, visitAnother } = open({ changes: [] });
  await act(async () => undefined);
  await visitAnother(undefined, 30_000);
  expect(load).toHaveBeenCalledTimes(1);
  await visitAnother(() => AppEvents.emit('Written', 'buy/receipt.ashx?action=Save'), 1000);
  expect(load).toHaveBeenCalledTimes(2);
  await visitAnother(() => AppEvents.emit('Noticed', undefined), 1000);
  expect(load).toHaveBeenCalledTimes(3);
  // Its answer may come when he is back already.
  await visitAnother(() => AppEvents.emit('Sent', undefined), 1000);
  expect(load).toHaveBeenCalledTimes(4);
});

it('reads what a form begins with again only after a failure', async () => {
  const { load, order, connect, visitAnother } = open(once);
  await act(async () => undefined);
  load.mockRejectedValue('网络异常');
  await act(async () => order.current.reload());
  expect(order.current.failed).toBe(true);
  load.mockReset().mockResolvedValue({ state: 'open', again: true });
  await connect();
  expect(order.current).toMatchObject({ content: { state: 'open' }, failed: false });
  await visitAnother();
  await connect();
  expect(load).toHaveBeenCalledTimes(1);
});

it('tells of a failure also for what had been shown before another one failed', async () => {
  const load = jest.fn().mockResolvedValueOnce(['a']).mockRejectedValue('网络异常');
  const { result, rerender } = renderHook((text: string) => useRecord(text, load, once), {
    initialProps: '',
  });
  for (const text of ['', 'NV5', '']) await act(async () => rerender(text));
  await act(async () => undefined);
  expect(result.current.failed).toBe(true);
});

it('tries again, a few times, to show what the user has changed', async () => {
  const { load, order, write } = open({ changes: ['buy/order.ashx'] });
  await act(async () => undefined);
  load.mockRejectedValueOnce(new Error('timeout')).mockRejectedValueOnce(new Error('timeout'));
  load.mockResolvedValue({ state: 'done', again: true });
  await write('buy/order.ashx?action=Save');
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(order.current.content?.state).toBe('done');
  expect(load).toHaveBeenCalledTimes(4);
});

it('is read at once by a retry, also while the app is trying again unseen', async () => {
  const { load, order, connect } = open({ changes: [] });
  await act(async () => undefined);
  load.mockRejectedValueOnce('offline');
  await act(() => order.current.reload());
  load.mockReturnValueOnce(new Promise(() => {}));
  await connect();
  expect(load).toHaveBeenLastCalledWith('7', true);
  await act(() => order.current.retry!());
  expect(load).toHaveBeenLastCalledWith('7', false);
  expect(order.current.failed).toBe(false);
});
