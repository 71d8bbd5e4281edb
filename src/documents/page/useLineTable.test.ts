/*
 * Checks which rows `useLineTable` hands to the table under a search, and when the sum row follows
 * them.
 */
import { renderHook } from '@testing-library/react-native';
import { columns } from '../engine';
import { useLineTable } from './useLineTable';

const line = { id: 1, PartNo: 'Ab12', Amount: '10.5' };
const other = { id: 2, PartNo: 'C3', Amount: '1,002' };

// The sum stays 10.5 + 1002 = 1012.5 when 'aB' leaves only 'Ab12', but goes when 'x' finds
// nothing.
test.each([
  ['all lines', [line, other], '', [line, other, { isSum: true, Amount: 1012.5 }]],
  ['some of them', [line, other], 'aB', [line, { isSum: true, Amount: 1012.5 }]],
  ['none of them', [line, other], 'x', []],
  ['no lines at all', [], '', [{ isSum: true, Amount: 0 }]],
])('the rows, with the sum of all lines, of a document that shows %s', (_, lines, searchText, data) => {
  const table = { columns: columns('PartNo', 'Amount'), lines, summed: true, searchText, upload: jest.fn() };
  expect(renderHook(() => useLineTable(table)).result.current.data).toEqual(data);
});
