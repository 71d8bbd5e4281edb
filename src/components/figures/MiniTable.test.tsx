import { fireEvent, render, screen } from '@testing-library/react-native';
import { downloadTable } from '@/services/files';
import { openPage, usePageParams } from '@/services/navigation';
import { miniColumns, MiniTable } from './MiniTable';
import TableDetail from './TableDetail';

jest.mock('@/services/navigation', () => ({ openPage: jest.fn(), usePageParams: jest.fn() }));
jest.mock('@/services/files', () => ({ downloadTable: jest.fn() }));

const columns = [
  { name: '业务员', key: 'name' },
  { name: '金额', key: 'amount' },
  { name: '单数', key: 'count' },
];
const rowsOf = (count: number) =>
  Array.from({ length: count }, (_, place) => ({
    name: `#${place + 1}`,
    amount: 1234.5,
    count: 1234.5,
    RMB: 1,
  }));

it.each([
  [10, 10, false],
  [25, 10, true],
])('shows of %d rows %d', (count, shown, hasMore) => {
  render(<MiniTable columns={columns} rows={rowsOf(count)} />);
  expect(screen.getAllByText(/^#/)).toHaveLength(shown);
  expect(screen.getAllByText('1,234.50')).toHaveLength(shown);
  expect(screen.getAllByText('1234.5')).toHaveLength(shown);
  expect(screen.queryAllByText('查看更多')).toHaveLength(hasMore ? 1 : 0);
});

it('opens all rows, which can be taken along with the titles over their figures', () => {
  const rows = rowsOf(25);
  render(<MiniTable columns={columns} rows={rows} fileName="业务员排行" />);
  fireEvent.press(screen.getByText('查看更多'));
  const [page, params] = jest.mocked(openPage).mock.lastCall!;
  expect(page).toBe('TableDetail');

  jest.mocked(usePageParams).mockReturnValue(params as object);
  render(<TableDetail />);
  fireEvent.press(screen.getByText('下载表格'));
  expect(downloadTable).toHaveBeenCalledWith({
    tableData: rows,
    header: ['业务员', '金额', '单数'],
    bodyKeys: ['name', 'amount', 'count'],
    fileName: '业务员排行',
  });
});

it('leaves no column out of sight that only the room behind the last one is missing for', () => {
  const board = ['月份', '销售额(万元)', '销售利润(万元)', '客户数'].map((name) => ({ name, key: name }));
  const rows = [{ 月份: '2026-12', '销售额(万元)': 510.2, '销售利润(万元)': 69.52, 客户数: 24 }];
  const seen = 310;
  const widths = miniColumns({ columns: board, rows }, seen).map(({ width }) => width);
  expect(widths.reduce((sum, width) => sum + width)).toBeLessThanOrEqual(seen);
});

it.each([280, 311, 350])(
  'cuts no figure in two, %d wide, neither at rest nor at the end of a swipe',
  (seen) => {
    const ranking = ['型号', '金额', '利润', '出货数量', '单数'].map((name) => ({ name, key: name }));
    const rows = [
      { 型号: 'QX41K256M16TW-107', 金额: 1503998.48, 利润: 169761.28, 出货数量: 268000, 单数: 12 },
    ];
    const [names, ...figures] = miniColumns({ columns: ranking, rows }, seen).map(({ width }) => width);
    /** How much of the next column can be seen beside those that fit. */
    const seenOfNext = (room: number, [first, ...others]: number[]): number =>
      first <= room ? seenOfNext(room - first, others) : room;
    expect(seenOfNext(seen - names, figures)).toBeLessThanOrEqual(10);
    expect(seenOfNext(seen - 10 - names, figures.reverse())).toBeCloseTo(0);
  },
);
