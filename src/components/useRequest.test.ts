import { act, renderHook } from '@testing-library/react-native';
import { createElement, type ReactNode } from 'react';
import { Readings, type Reading } from './readings';
import { useRequest } from './useRequest';

it('shows what the newest request brings, and nothing of another one once it has failed', async () => {
  const answers: { resolve: (text: string) => void; reject: () => void }[] = [];
  const requestOf = () => () => new Promise<string>((resolve, reject) => answers.push({ resolve, reject }));
  const [week, month, quarter] = [requestOf(), requestOf(), requestOf()];
  const { result, rerender } = renderHook((request: () => Promise<string>) => useRequest(request), {
    initialProps: week,
  });
  rerender(month);
  await act(async () => answers[1].resolve('month'));
  await act(async () => answers[0].resolve('week'));
  expect(result.current).toMatchObject({ content: 'month', failed: false });

  await act(async () => void result.current.reload());
  await act(async () => answers[2].reject());
  expect(result.current).toMatchObject({ content: 'month', failed: true });

  rerender(quarter);
  await act(async () => answers[3].reject());
  expect(result.current).toMatchObject({ content: undefined, failed: true });
});

it('reads with one tap whatever has failed on the page', async () => {
  const failing = [jest.fn().mockRejectedValue(0), jest.fn().mockRejectedValue(0)];
  const well = jest.fn().mockResolvedValue('figures');
  const page = new Set<Reading>();
  const { result } = renderHook(() => [...failing, well].map((request) => useRequest(request)), {
    wrapper: ({ children }: { children: ReactNode }) => createElement(Readings, { value: page }, children),
  });
  await act(async () => undefined);
  expect(result.current.map(({ retry }) => retry !== undefined)).toEqual([true, true, false]);

  failing.forEach((request) => request.mockResolvedValue('figures'));
  await act(async () => result.current[0].retry!());
  expect(result.current.map(({ content }) => content)).toEqual(['figures', 'figures', 'figures']);
  expect(well).toHaveBeenCalledTimes(1);
});
