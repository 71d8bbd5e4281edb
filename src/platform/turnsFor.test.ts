import { turnsFor } from './turnsFor';

test('changes that wait go first and in their order, then the newest reading', async () => {
  const inTurn = turnsFor(1);
  const begun: string[] = [];
  const ask = (name: string, isChange?: boolean) =>
    inTurn(async () => {
      begun.push(name);
    }, isChange);
  await Promise.all([ask('在途'), ask('旧列表'), ask('入库', true), ask('新列表'), ask('出库', true)]);
  expect(begun).toEqual(['在途', '入库', '出库', '新列表', '旧列表']);
});

test('a change doesn’t wait for slow readings', async () => {
  const inTurn = turnsFor(1);
  void inTurn(() => new Promise(() => undefined));
  expect(await inTurn(async () => '入库', true)).toBe('入库');
});
