import { openDatabase, type Database } from '@/platform/database';
import { savedFilters } from '@/services/savedFilters';
import { savedTogglesOf, saveToggles } from './savedToggles';

jest.mock('@/platform/database');
jest.spyOn(console, 'log').mockImplementation();

let table: { id: number; name: string; value: string }[];

beforeEach(async () => {
  await savedFilters.close();
  table = [];
  const database: Database = {
    run: async (statement, values = []) => {
      const [name, value, , id] = values as [string, string, number, number];
      if (statement.startsWith('INSERT')) table.push({ id: table.length + 1, name, value });
      if (statement.startsWith('UPDATE'))
        table = table.map((row) => (row.id === id ? { id, name, value } : row));
    },
    rows: async <Row>(_: string, [name]: unknown[] = []) => table.filter((row) => row.name === name) as Row[],
    close: async () => undefined,
  };
  jest.mocked(openDatabase).mockResolvedValue(database);
});

const save = saveToggles.bind(null, 'RuKuState');

test('quick taps all count, in one row that holds toggles only', async () => {
  save({ PENO: 'PO1', ruku: true, fksq: false });
  save({ PENO: 'PO1', ruku: true, fksq: true });
  expect(await savedTogglesOf('RuKuState')).toEqual({ ruku: true, fksq: true });
  expect(table).toEqual([{ id: 1, name: 'RuKuState_', value: '{"ruku":true,"fksq":true}' }]);
});

test('a reset rewrites a row but makes none', async () => {
  save({ ruku: false }, { insert: false });
  expect(await savedTogglesOf('RuKuState')).toEqual({});
  expect(table).toEqual([]);
  save({ ruku: true });
  save({ ruku: false }, { insert: false });
  expect(await savedTogglesOf('RuKuState')).toEqual({ ruku: false });
});

test.each([
  ['a whole record', '{"DetailFieldValue":"","leftlike":"on","ruku":true}', { ruku: true }],
  ['a broken text', '{"ruku":tr', {}],
  ['no record', 'null', {}],
])('a row with %s gives its toggles', async (_, value, toggles) => {
  table.push({ id: 1, name: 'RuKuState_', value });
  expect(await savedTogglesOf('RuKuState')).toEqual(toggles);
});

test('without a database there are no saved toggles', async () => {
  jest.mocked(openDatabase).mockRejectedValue(new Error('locked'));
  save({ ruku: true });
  expect(await savedTogglesOf('RuKuState')).toEqual({});
});
