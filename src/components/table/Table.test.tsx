/*
 * Checks the table from its column description down to presses, sorting and the mounting of rows.
 * Column descriptions become templates, are split into a frozen and a scrolling strip, and are
 * then drawn by titles and rows together. `Shown` does this wiring for the tests that render,
 * while the first two look at the split alone. The last test replaces the scroll view by a
 * hand-made window, as nothing is laid out here.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ScrollWindowContext, type ScrollWindow } from '@/components/list/scrollWindow';
import type { DslColumn } from '../layout/layout';
import { createTableColumn, createTableProps, processData, Table, TableLabel, useTableOffset } from './';
import type { CellsByKey, SelectEntry, TableProps, TableRow } from './';

/**
 * The title differs from the key, so that a test shows which of the two the code goes by.
 */
const column = (key: string, width = 100, fixed = false): DslColumn => ({
  name: `<${key}>`,
  key,
  show: true,
  fixed,
  width,
});

test('a frozen column in the middle stands first, and all keep their widths', () => {
  // PartNo is third of four but the one frozen column, so it moves to the front and the rest keep
  // their order.
  const dsl = [column('Brand', 110), column('Pack', 120), column('PartNo', 150, true), column('Qty', 130)];
  const { frozen, scrolling } = processData(createTableColumn(dsl));
  expect([frozen, scrolling].map(({ columns }) => columns.map(({ title, width }) => [title, width]))).toEqual(
    [
      [['<PartNo>', 150]],
      [
        ['<Brand>', 110],
        ['<Pack>', 120],
        ['<Qty>', 130],
      ],
    ],
  );
});

test('frozen columns that leave no room for others scroll along', () => {
  // Five frozen columns of 300 would take 1500. One stays frozen and the other four join the
  // scrolling strip, still in their order.
  const dsl = ['PartNo', 'Brand', 'Pack', 'Qty', 'DC'].map((key) => column(key, 300, true));
  const { frozen, scrolling } = processData(createTableColumn(dsl));
  const titles = [...frozen.columns, ...scrolling.columns].map(({ title }) => title);
  expect(frozen.columns.length).toBe(1);
  expect(titles).toEqual(dsl.map(({ name }) => name));
});

interface ShownProps extends Partial<TableProps> {
  dsl: DslColumn[];
  cells?: CellsByKey;
  data: TableRow[];
}

/**
 * Titles and rows get the same `translateX`, as they must move sideways together. The test's own
 * props are spread last and so replace the defaults.
 */
function Shown({ dsl, cells, ...props }: ShownProps) {
  const translateX = useTableOffset();
  const all = { ...createTableProps(), ...processData(createTableColumn(dsl, cells)), translateX, ...props };
  return (
    <>
      <TableLabel {...all} />
      <Table {...all} />
    </>
  );
}

// Covers a number given as text, a text that is no number, a missing value, a plain column that
// stays unformatted, and a row without an id.
test.each([
  ['Amount', { id: 1, Amount: '1234.5' }, '1,234.50'],
  ['金额', { id: 1, 金额: 'abc' }, 'abc'],
  ['利润', { id: 1 }, '--'],
  ['Qty', { id: 1, Qty: 500 }, '500'],
  ['Amount', { Amount: 12.5 }, '12.50'],
])('the column %s of %j shows %s', (key, row, text) => {
  render(<Shown dsl={[column(key)]} data={[row]} />);
  expect(screen.getByText(text)).toBeTruthy();
});

test('a press selects a row, and lets it go again', () => {
  const chosen: SelectEntry[][] = [];
  function Choice() {
    const [clickIndex, setClickIndex] = useState<SelectEntry[]>([]);
    chosen.push(clickIndex);
    const data = [
      { id: 1, Qty: 'one' },
      { id: 2, Qty: 'two' },
    ];
    return <Shown dsl={[column('Qty')]} data={data} clickIndex={clickIndex} setClickIndex={setClickIndex} />;
  }
  render(<Choice />);
  fireEvent.press(screen.getByText('two'));
  fireEvent.press(screen.getByText('two'));
  // One list for each render. The second press keeps the entry and turns its status to false, so
  // whoever reads the list must look at `status` and not just at the index.
  expect(chosen).toEqual([[], [{ index: 1, status: true }], [{ index: 1, status: false }]]);
});

test('a title that sorts turns its order at every tap', async () => {
  const sortData = jest.fn();
  // `sortKey` holds titles, not keys. Brand isn't among them, so four taps make three calls.
  render(<Shown dsl={[column('Qty'), column('Brand')]} data={[]} sortKey={['<Qty>']} sortData={sortData} />);
  ['<Qty>', '<Qty>', '<Brand>', '<Qty>'].forEach((title) => fireEvent.press(screen.getByText(title)));
  expect(sortData.mock.calls).toEqual(
    ['arrowdown', 'arrowup', 'arrowdown'].map((status) => [{ key: '<Qty>', status }]),
  );
  // The arrow draws itself once its font is there.
  await act(async () => undefined);
});

test('only rows near the window of the scroll view are mounted, however high they are by now', () => {
  let top = 0;
  let rowHeight = 55;
  let look = () => {};
  // Calls `tell` at once, as the first look, and keeps it in `look` so that the test can scroll
  // later.
  const window: ScrollWindow = {
    watch: (_view, tell) => {
      // Reads `rowHeight` when it is called, so a later change counts at the next look. Each
      // height is that of four rows: 220 at first.
      const heights = () => Array(12).fill(4 * rowHeight);
      look = () => tell({ top, bottom: top + 800, heights });
      look();
      return () => undefined;
    },
  };
  const data = Array.from({ length: 200 }, (_, index) => ({ id: index + 1, Qty: `line ${index + 1}` }));
  render(<Shown dsl={[column('Qty')]} data={data} />, {
    wrapper: ({ children }) => <ScrollWindowContext value={window}>{children}</ScrollWindowContext>,
  });
  const mounted = () => screen.getAllByText(/^line/).map(({ props }) => Number(props.children.slice(5)));
  // The loop assigns the outer `top`, which `look` reads. 200 * 55 - 800 = 10200 is the very end
  // of the list.
  for (top of [0, 300, 9000, 200 * 55 - 800, 5000]) {
    act(() => look());
    // First and last row in view, counted from 1. At a top of 300 they are floor(5.45) + 1 = 6 and
    // 1100 / 55 = 20.
    const seen = [Math.floor(top / 55) + 1, Math.ceil((top + 800) / 55)];
    expect(mounted()).toEqual(expect.arrayContaining(seen));
    // About 16 rows of 55 touch a window of 800. The limit leaves room for neighbours but not for
    // all 200.
    expect(mounted().length).toBeLessThan(45);
  }

  top = 0;
  // At 400 two rows fill the window; back at 55 it takes 15. The rows given up in between have to
  // return.
  for (rowHeight of [400, 55]) act(() => look());
  expect(mounted()).toEqual(expect.arrayContaining([1, Math.ceil(800 / 55)]));
});
