import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from '../ui/Text';
import { BillShenHeTemplate } from './BillShenHeTemplate';
import { createTabPosition } from './tabPosition';
import { usePages } from './usePages';

jest.mock('../ui/Icon', () => ({ Icon: () => null }));

type Row = Record<string, unknown>;

const rowsAsTheyAre = (rows: Row[]) => rows;
const Card = ({ Data }: { Data: Row }) => <Text>{String(Data.PENO)}</Text>;
const replyOf = (stage: string) =>
  jest.fn(async (page: number): Promise<unknown> => ({ total: 41, rows: [{ PENO: `${stage}${page}` }] }));

test('each stage loads its own pages, and a tap on its title shows the first one', async () => {
  const requests = [replyOf('待'), replyOf('已'), replyOf('全')];
  const offset = createTabPosition('-66%');
  function List() {
    const [NeedReview, Reviewed, AllBill] = requests.map((request) => ({
      // The same three each time.
      pages: usePages(request, rowsAsTheyAre), // eslint-disable-line react-hooks/rules-of-hooks
      Card,
    }));
    return (
      <BillShenHeTemplate
        offset={offset}
        titleText={['待审核', '已审核', '全部订单']}
        {...{ NeedReview, Reviewed, AllBill }}
      />
    );
  }
  render(<List />);
  await waitFor(() => expect(requests.map(({ mock }) => mock.calls)).toEqual([[[1]], [[1]], [[1]]]));

  const showLast = () => act(async () => fireEvent.press(screen.getByText('全部订单')));
  await showLast();
  fireEvent.press(screen.getByText('3'));
  await screen.findByText('全3');
  await showLast();
  await screen.findByText('全1');
  expect(offset.value).toBe('68%');
  expect(requests.map(({ mock }) => mock.calls)).toEqual([[[1]], [[1]], [[1], [1], [3], [1]]]);
});
