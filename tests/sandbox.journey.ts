import { documentTypes, steps } from '../sandbox/engine/catalogue';
import { staffByNumber } from '../sandbox/sessions';
import { expect, test } from './harness';

interface List {
  total: number;
  rows: Record<string, string | number>[];
}

test('every document type fills its lists, and its toggles tell documents apart', async ({ sandbox }) => {
  sandbox.reset();
  const { token, user } = sandbox.server.sessions.begin(staffByNumber('admin')!);
  async function ask<Answer = List>(path: string, ...toggles: string[]): Promise<Answer> {
    const reply = await fetch(`${sandbox.address}/services_app/${path}`, {
      method: 'POST',
      headers: { cookie: `app_token=${token}; app_userid=${user.id}` },
      body: new URLSearchParams(toggles.map((toggle) => [`searchData[${toggle}]`, 'on'])),
    });
    return (await reply.json()) as Answer;
  }

  for (const [page, { handler, toggles = {}, totals = {}, columns = '' }] of Object.entries(documentTypes)) {
    if (!handler) continue;
    const { total, rows } = await ask(`${handler}?action=List&pageindex=2`);
    expect.soft(rows.length, `rows on page 2 of ${page}`).toBeGreaterThan(0);
    for (const toggle of Object.keys(toggles)) {
      const { total: chosen } = await ask(`${handler}?action=List`, toggle);
      expect.soft(chosen, `${page} with ${toggle}`).toBeGreaterThan(0);
      expect.soft(chosen, `${page} with ${toggle}`).toBeLessThan(total);
    }
    const sums = Object.values(await ask<object>(`${handler}?action=Total`));
    expect
      .soft(sums.map(Number).filter(Boolean), `totals of ${page}`)
      .toHaveLength(Object.keys(totals).length);
    const line = (await ask(`${handler}?action=List_Detail`)).rows[0];
    const missing = columns.split(' ').filter((column) => !(column.split(':')[0] in line));
    expect.soft(missing.join(), `columns that lines of ${page} lack`).toBe('');
  }
});

test('everything that a story waits for happens', async ({ sandbox }) => {
  const { bills } = sandbox.server.company;
  const happened = new Set(
    bills.flatMap(({ page, states }) => ['written', ...states].map((state) => `${page} ${state}`)),
  );
  expect([...steps.keys()].filter((event) => !happened.has(event))).toEqual([]);
});
