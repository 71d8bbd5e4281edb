import { channelOf } from '../sandbox/sessions';
import { expect, test } from './harness';

test.use({ role: 'pur' });

test('a buyer answers an enquiry, which the table and the colleague who asked learn at once', async ({
  page,
  sandbox,
}) => {
  const { company, channels, faults, journal } = sandbox.server;
  await page.goto('/CaiGouBJ');
  const states = page.getByText(/^[未已]回复$/);
  await expect(states.first()).toBeVisible();
  const line = (await states.allTextContents()).indexOf('未回复');
  await page.getByText('回复', { exact: true }).nth(line).tap();
  await page.getByPlaceholder('请输入利润率').fill('20');
  await page.getByPlaceholder('请输入供方未税价').fill('0.1');
  await expect(page.getByRole('textbox', { name: '供方含税价' })).toHaveValue('0.113');
  await expect(page.getByRole('textbox', { name: '参考报价' })).toHaveValue('0.12');

  faults.add({ kind: 'error', path: 'action=Save', times: '1' });
  await page.getByRole('button', { name: '保存并发送' }).tap();
  await expect(page.getByRole('textbox', { name: '供方未税价' })).toHaveValue('0.1');
  await page.getByRole('button', { name: '保存并发送' }).tap();
  await expect(page.getByText('保存成功')).toBeVisible();

  const { fields } = journal.entries.findLast(({ path }) => path.includes('action=Save'))!;
  expect(fields).toMatchObject({ 'TopData[InPriceTax]': '0.113', 'TopData[VenTel]': '' });
  const asked = company.bills.find(({ lines }) => lines.some(({ id }) => String(id) === fields.id))!;
  await expect(states.nth(line)).toHaveText('已回复');
  const [notice] = channels.latest(channelOf(asked.owner));
  expect(JSON.parse(notice.content)).toMatchObject({ id: String(asked.owner.id) });
});
