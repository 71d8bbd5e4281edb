import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { OwnPageProps } from '@/platform/OwnPage';
import { Chart } from './Chart';
import type { F2ChartConfig } from './config';

let page: OwnPageProps;
const told: { series: { name: string }[] }[] = [];
jest.mock('@/platform/OwnPage', () => ({
  OwnPage: (props: OwnPageProps) => {
    page = props;
    jest.requireActual('react').useImperativeHandle(props.ref, () => ({
      tell: (text: string) => told.push(JSON.parse(text)),
    }));
    return null;
  },
}));
let mockInFront = true;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockInFront,
}));
jest.mock('./chartPage', () => ({ default: '<html>' }));

const chart: F2ChartConfig = { type: 'ShuangZhuZhuang', position: 'name*amount' };
const rowsOf = (amount: number) => [
  { name: '李娜</script>', type: '金额', amount },
  { name: '李娜</script>', type: '利润', amount: 7 },
];
const say = (message: object | string) =>
  act(() => page.onMessage(typeof message === 'string' ? message : JSON.stringify(message)));
const drawn = () => told.at(-1)?.series.map(({ name }) => name);

beforeEach(() => (told.length = 0));

it('draws the newest rows as soon as the page can take them, and again when the system has ended it', async () => {
  const { rerender } = render(<Chart chart={chart} />);
  await act(async () => undefined);
  rerender(<Chart chart={chart} rows={rowsOf(1)} />);
  rerender(<Chart chart={chart} rows={rowsOf(2)} />);
  expect(told).toEqual([]);
  say({ event: 'ready' });
  expect(told).toMatchObject([{ series: [{ values: [2] }, { values: [7] }] }]);
  say({ event: 'ready' });
  expect(told).toHaveLength(2);
  screen.getByRole('img', { name: '柱状图。李娜</script>：金额 2，利润 7' });
});

it('leaves the former drawing in sight until an answer is late, and none of it after that', async () => {
  jest.useFakeTimers();
  const { rerender } = render(<Chart chart={chart} rows={rowsOf(1)} />);
  await act(async () => undefined);
  say({ event: 'ready' });
  rerender(<Chart chart={chart} />);
  rerender(<Chart chart={chart} rows={rowsOf(2)} />);
  act(() => jest.runOnlyPendingTimers());
  expect(told).toMatchObject([{ series: [{ values: [1] }, {}] }, { series: [{ values: [2] }, {}] }]);
  rerender(<Chart chart={chart} />);
  act(() => jest.advanceTimersByTime(300));
  expect(told.slice(2)).toEqual([null]);
  jest.useRealTimers();
});

it('hides a series at a tap, but never the last one', async () => {
  render(<Chart chart={chart} rows={rowsOf(1)} />);
  await act(async () => undefined);
  say({ event: 'ready' });
  fireEvent.press(screen.getByRole('checkbox', { name: '金额' }));
  expect(drawn()).toEqual(['利润']);
  fireEvent.press(screen.getByRole('checkbox', { name: '利润' }));
  expect(drawn()).toEqual(['利润']);
  fireEvent.press(screen.getByRole('checkbox', { name: '金额' }));
  expect(drawn()).toEqual(['金额', '利润']);
});

it('shows the figures under a finger, and takes no other message', async () => {
  render(<Chart chart={chart} rows={rowsOf(1234.5)} />);
  await act(async () => undefined);
  for (const nonsense of ['{', 'null', '{"event":"touched","place":"x"}', '{"event":"open"}']) say(nonsense);
  expect(screen.queryByText('1,234.50')).toBeNull();
  say({ event: 'touched', place: 0 });
  screen.getByText('1,234.50');
});

it('has failed when its page keeps silent, but not behind another page, where phones do not start it', async () => {
  jest.useFakeTimers();
  mockInFront = false;
  const { rerender } = render(<Chart chart={chart} rows={rowsOf(1)} />);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(screen.queryByText('点击重试')).toBeNull();
  mockInFront = true;
  rerender(<Chart chart={chart} rows={rowsOf(2)} />);
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  screen.getByText('点击重试');
  jest.useRealTimers();
});

it('says that it has failed, and tries again', async () => {
  render(<Chart chart={chart} rows={rowsOf(1)} />);
  await act(async () => undefined);
  act(() => page.onFailure());
  fireEvent.press(screen.getByText('点击重试'));
  await act(async () => undefined);
  say({ event: 'ready' });
  expect(told).toHaveLength(1);
});
