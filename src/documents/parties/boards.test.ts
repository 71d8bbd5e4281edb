import { ask } from '@/services/ask';
import { customerBoards, optionsOf, requestRows, supplierBoards } from './boards';

jest.mock('@/services/ask', () => ({ ...jest.requireActual('@/services/ask'), ask: jest.fn() }));
const asked = jest.mocked(ask);
beforeEach(() => asked.mockReset().mockResolvedValue({}));

const cardOf = (name: string) =>
  [customerBoards, supplierBoards]
    .flatMap((boards) => Object.values(boards).flat())
    .find((card) => card.name === name)!;

test.each([
  ['客户级别', 'cus/JiBie_JiBie', { BillPage: 'JiBie_JiBie', JiBie: '7' }],
  ['客户评级', 'cus/JiBie_PingJi', { BillPage: 'JiBie_PingJi', LevelCode: 'A+' }],
  ['供应商省份', 'sup/Sup_LeiBie_Province', { BillPage: 'Sup_LeiBie_Province', Province: 'A+' }],
  ['采购预警', 'sup/CGYuJing_RuKu', { BillPage: 'CGYuJing_RuKu', ChuHuo: '7' }],
])('%s asks by its own field', async (name, path, query) => {
  await requestRows(path.slice(0, 3), cardOf(name), { Name: 'A+', index: '7' }, 3);
  expect(asked).toHaveBeenCalledWith(`${path}.ashx?action=List`, {
    query: { ...query, pagesize: 20, pageindex: 3 },
    body: undefined,
  });
});

test('a ranking needs no options from the server, and covers the month so far', async () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 1, 0, 5) });
  const card = cardOf('销售降榜');
  const options = await optionsOf('cus', card);
  expect(asked).not.toHaveBeenCalled();
  await requestRows('cus', card, options[2], 1);
  const [path, call] = asked.mock.calls[0];
  expect([path, call?.query]).toEqual([
    'cus/BangDan_JiangBang.ashx?action=List',
    { BillPage: 'BangDan_JiangBang', pagesize: 20, sort: 'Orders', order: 'desc', pageindex: 1 },
  ]);
  const dates = ['StartBillDate', 'EndBillDate'].map((key) =>
    (call!.body as unknown as { get: (name: string) => unknown }).get(`searchData[${key}]`),
  );
  expect(dates).toEqual(['2026-03-01', '2026-03-01']);
  jest.useRealTimers();
});
