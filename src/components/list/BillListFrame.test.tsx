import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { hold } from '@/platform/held';
import { Text } from '../ui/Text';
import { BillListFrame } from './BillListFrame';
import type { CardProps } from './TabList';
import { usePages } from './usePages';

jest.mock('../ui/Icon', () => ({ Icon: () => null }));

type Row = Record<string, unknown>;

const card = ({ row }: CardProps<Row>) => <Text>{String(row.PENO)}</Text>;
const replyOf = (stage: string) =>
  jest.fn(async (page: number): Promise<unknown> => ({ total: 41, rows: [{ PENO: `${stage}${page}` }] }));

test.each([
  ['the page in front', false, [[1], [1], [3], [3]]],
  ['the first page', true, [[1], [1], [3], [1]]],
])('each list loads its own pages, and a tap on its title loads %s', async (_, tapShowsFirst, loaded) => {
  const requests = [replyOf('待'), replyOf('已'), replyOf('全')];
  const position = hold(0);
  function List() {
    const tabs = requests.map((request, index) => ({
      title: ['待审核', '已审核', '全部订单'][index],
      // The same three each time.
      pages: usePages(request, { changes: [] }), // eslint-disable-line react-hooks/rules-of-hooks
      card,
    }));
    return <BillListFrame {...{ position, tabs, tapShowsFirst }} />;
  }
  render(<List />);
  await waitFor(() => expect(requests.map(({ mock }) => mock.calls)).toEqual([[[1]], [[1]], [[1]]]));

  const showLast = () => act(async () => fireEvent.press(screen.getByText('全部订单')));
  await showLast();
  fireEvent.press(screen.getByText('3'));
  await screen.findByText('全3');
  await showLast();
  expect(position.value).toBe(2);
  expect(requests.map(({ mock }) => mock.calls)).toEqual([[[1]], [[1]], loaded]);
});
