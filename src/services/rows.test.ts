import {
  filterCusMxBillIdDate,
  filterMxBillIdDate,
  filterMxDate,
  FloorTotalPaging,
  formatCell,
  rowsOf,
} from './rows';

test.each([
  [{}, []],
  [{ rows: null }, []],
  [{ isLogin: 'true', rows: '', Msg: '暂无数据' }, []],
  [{ total: '0' }, []],
  [{ Msg: '没有查询到数据' }, []],
  [{ rows: null, success: true, Msg: '查询成功', Sum: '0.00' }, []],
  [{ Value: [{ id: 1 }, null] }, [{ id: 1 }]],
  [{ total: 3, rows: null }, undefined],
  [{ success: false }, undefined],
  [{ rows: null, Msg: '无权查看数据' }, undefined],
])('of %j the rows are %j', (reply, rows) => {
  const read = () => rowsOf(reply);
  if (rows) expect(read()).toEqual(rows);
  else expect(read).toThrow();
});

test('lines become one card per document number, with their total', () => {
  const rows = [
    { PENO: 'X1', BillID: 7, Amount: '1,010.5' },
    { PENO: 'X2', BillID: 8, Amount: '' },
    { PENO: 'X1', BillID: 7, Amount: 2 },
    { PENO: 'X1', BillID: 7 },
    { PENO: '12', BillID: 9, Amount: '--' },
    // Its other lines stand on the next page.
    { PENO: 'X3', BillID: 10, Amount: 5, SubTotalAddTax: '504,671.45' },
    // Each names its own total.
    { PENO: 'X4', BillID: 11, Amount: 20, SubTotalAddTax: 20 },
    { PENO: 'X4', BillID: 11, Amount: 20, SubTotalAddTax: '20.00' },
    { PENO: 'X4', BillID: 11, Amount: 7, SubTotalAddTax: 7 },
  ];
  const groups = filterMxDate(rows);
  expect(groups.map(({ id, dataDan, dataMx }) => [id, dataDan.SubTotalAddTax, dataMx.length])).toEqual([
    [7, '1012.50', 3],
    [8, '0.00', 1],
    [9, '0.00', 1],
    [10, '504671.45', 1],
    [11, '47.00', 3],
  ]);
  expect(rows[1].Amount).toBe(0);
});

test('cards by document id start with the newest document', () => {
  const groups = filterCusMxBillIdDate([
    { BillID: 7, Amount: 0.1 },
    { BillID: 12, Amount: 1.2345 },
    { BillID: 7, Amount: '0.2' },
  ]);
  expect(groups.map(({ id, index, dataDan }) => [id, index, dataDan.SubTotalAddTax])).toEqual([
    [12, 1, 1.2345],
    [7, 0, 0.3],
  ]);
});

test('cards by document id and supplier come as their lines came', () => {
  const rows = [
    { BillID: 5, Supplier: '华强', Amount: '' },
    { BillID: 3, Supplier: '', Amount: 1 },
    { BillID: 5, Supplier: null, Amount: 2 },
    { BillID: 5, Supplier: '华强', Amount: 3 },
  ];
  const groups = filterMxBillIdDate(rows, 'Supplier');
  expect(
    groups.map(({ billId, index, groupFieldValue, dataDan }) => [
      billId,
      index,
      groupFieldValue,
      dataDan.SubTotalAddTax,
    ]),
  ).toEqual([
    [5, 0, '华强', 3],
    [3, 1, 'EMPTY', 1],
    [5, 2, 'EMPTY', 2],
  ]);
  expect(rows[0].Amount).toBe('');
});

test('a column layout of the server becomes one of the table', () => {
  const layout = {
    rows: [
      { key: 'PartNo', name: '型号', show: '1', fixed: '0', width: '80' },
      { key: 'imageid', name: '图片', show: '1', fixed: '0', width: '80' },
      { key: 'Qty', name: '数量', show: '0', fixed: '1', width: '60', align: 'right' },
      { key: 'Brand', name: '品牌', show: '1', fixed: '0', width: 'auto' },
    ],
  };
  formatCell(layout);
  expect(layout.rows).toEqual([
    { key: 'PartNo', name: '型号', show: true, fixed: true, width: 150 },
    { key: 'Qty', name: '数量', show: false, fixed: true, width: 100, align: 'right' },
    { key: 'Brand', name: '品牌', show: true, fixed: false, width: 100 },
  ]);
});

test.each([
  [0, 1],
  [1, 1],
  [1.05, 2],
  [2, 2],
  [NaN, 1],
])('%p pages of rows are %i pages', (pages, whole) => {
  expect(FloorTotalPaging(pages)).toBe(whole);
});
