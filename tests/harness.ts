import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { setTimeout } from 'node:timers/promises';
import { startSandbox } from '../sandbox/server';
import { PASSWORD } from '../sandbox/sessions';
import type { Role } from '@/services/state/login';
import { sessionOf } from './session';

export { expect };
export type { Page, Role };

type Sandbox = Awaited<ReturnType<typeof startSandbox>>;

interface Options {
  /** Whose session the browser holds when the journey begins; without one the app starts at the login. */
  role: Role | undefined;
}

interface Shared {
  pace: void;
  /** Each worker has a server of its own: what one journey changes or breaks, no other one sees. */
  sandbox: Sandbox;
}

/** Taps as a person does, who looks first: the app takes a quicker tap for one that was aimed at what stood there before. */
function tapLikeAPerson(locators: Locator) {
  const { tap } = locators;
  locators.tap = async function (this: Locator, options) {
    await this.waitFor(options);
    await setTimeout(550);
    await tap.call(this, options);
  };
}

export const test = base.extend<Options, Shared>({
  pace: [
    async ({ browser }, use) => {
      const page = await browser.newPage();
      tapLikeAPerson(Object.getPrototypeOf(page.locator('*')));
      await page.close();
      await use();
    },
    { scope: 'worker', auto: true },
  ],
  sandbox: [
    async ({}, use) => {
      const sandbox = await startSandbox({ port: 0, dist: process.env.DIST });
      await use(sandbox);
      await sandbox.close();
    },
    { scope: 'worker' },
  ],
  role: [undefined, { option: true }],
  baseURL: ({ sandbox }, use) => use(sandbox.address),
  storageState: async ({ sandbox, role }, use) => {
    // The journey before this one may have left the server out of order.
    sandbox.reset();
    await use(role && (await sessionOf(sandbox.address, role)));
  },

  /** No journey may leave an uncaught error or a broken page behind it. */
  page: async ({ page }, use) => {
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
    await use(page);
    // An answer may still be on its way through a route.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    expect(errors).toEqual([]);
    await expect(page.getByText('对不起，这个页面出问题了')).toHaveCount(0);
  },
});

/** Two taps on one spot, with time for a quick server's answer between them. */
export async function doubleTap(target: Locator) {
  await target.tap({ trial: true });
  await target.evaluate(async (button: HTMLElement) => {
    button.click();
    await new Promise((waited) => window.setTimeout(waited, 200));
    button.click();
  });
}

type Point = readonly [x: number, y: number];

interface Finger {
  from: Point;
  to: Point;
}

/** Slides fingers over the page. `rest` is how long they stay where they begin and end: a long press takes its time. */
export async function slide(page: Page, fingers: readonly Finger[], rest = 0) {
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints });
  const at = (part: number) =>
    fingers.map(({ from: [x, y], to: [toX, toY] }, id) => ({
      id,
      x: x + (toX - x) * part,
      y: y + (toY - y) * part,
    }));
  // Whoever does it looks first.
  await setTimeout(550);
  await touch('touchStart', ...at(0));
  await setTimeout(rest);
  for (let step = 1; step <= 10; step++) await touch('touchMove', ...at(step / 10));
  await setTimeout(rest);
  await touch('touchEnd');
  await browser.detach();
}

/** A finger that was on its way to something else hits this button, just after `shown` has come into sight with it. */
export const tapAtSight = (page: Page, title: string, shown: string) =>
  page.evaluate(
    ([word, beside]) =>
      new Promise<void>((tapped) =>
        new MutationObserver((_, once) => {
          const button = [...document.querySelectorAll('button')].findLast(
            ({ innerText }) => innerText === word,
          );
          if (!button || !document.body.innerText.includes(beside)) return;
          once.disconnect();
          button.click();
          tapped();
        }).observe(document.body, { childList: true, subtree: true }),
      ),
    [title, shown],
  );

/** Logs in through the form. */
export async function logIn(page: Page, userNo: string, password = PASSWORD) {
  await page.getByPlaceholder('请输入手机号').fill('13800000000');
  await page.getByPlaceholder('请输入用户名').fill(userNo);
  await page.getByPlaceholder('请输入密码').fill(password);
  const agreement = page.getByRole('radio');
  if (!(await agreement.isChecked())) await agreement.tap();
  await page.getByRole('button', { name: '登录', exact: true }).tap();
}
