import { act, renderHook } from '@testing-library/react-native';
import { useFigures } from './useFigures';

it('shows what the newest request brings, and nothing of another one once it has failed', async () => {
  const answers: { resolve: (text: string) => void; reject: () => void }[] = [];
  const requestOf = () => () => new Promise<string>((resolve, reject) => answers.push({ resolve, reject }));
  const [week, month, quarter] = [requestOf(), requestOf(), requestOf()];
  const { result, rerender } = renderHook(useFigures<string>, { initialProps: week });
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
