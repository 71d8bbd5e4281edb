/*
 * Measures how the app performs on a slowed processor and prints a table of figures. `main` starts
 * a sandbox and one browser, repeats login, list and document in fresh contexts, and counts last
 * what repeated visits leave in memory. `stopwatch` is put into each page before its scripts and
 * supplies `painted`, on which the timings rest. The steps pass their values to `note`, which
 * gathers them by name in `figures` until `main` prints the median of each.
 */
import { chromium, devices, type Browser, type CDPSession, type Locator, type Page } from '@playwright/test';
import { columnsOf } from '../sandbox/engine/columns';
import { startSandbox } from '../sandbox/server';
import { staffByNumber } from '../sandbox/sessions';
import { sessionOf } from './session';

const runs = 5;
/**
 * Passed to the browser as a throttling rate: 4 makes the page's processor four times slower.
 */
const slowdown = 4;
const visits = 50;

declare global {
  interface Window {
    /** When the finger left the glass last; at first, when the page was asked for. */
    tapped: number;
    /** Waits until the condition holds and the frame that shows it has been painted; gives the time since the tap. */
    painted: (holds: () => unknown) => Promise<number>;
    cards: () => Element[];
  }
}

/**
 * Runs inside the page, where nothing of this module exists, so it may use only what the browser
 * offers and leaves its results on `window`.
 */
function stopwatch() {
  window.tapped = 0;
  // Listens in the capture phase, so that the app can't stop the event before it is seen.
  // `timeStamp` and `performance.now()` count from the same origin, which is why they can be
  // subtracted.
  addEventListener('pointerup', (event) => (window.tapped = event.timeStamp), { capture: true });
  window.painted = (holds) =>
    new Promise((resolve) => {
      // Asks when the page has changed only: looking at each frame would slow down what is measured.
      const look = () => {
        if (!holds()) return;
        changes.disconnect();
        // A frame callback runs just before the painting, so the timeout set in it fires after
        // that frame.
        requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - window.tapped)));
      };
      const changes = new MutationObserver(look);
      changes.observe(document, { attributes: true, childList: true, characterData: true, subtree: true });
      // The condition may hold already, and then no further change might come to set off the
      // observer. `changes` has to exist by now, because `look` disconnects it.
      look();
    });
  window.cards = () =>
    [...document.querySelectorAll('[role=button]')].filter((button) =>
      button.textContent?.includes('单号: '),
    );
}

type Sandbox = Awaited<ReturnType<typeof startSandbox>>;

const figures: Record<string, number[]> = {};
const note = (name: string, value: number) => (figures[name] ??= []).push(value);

async function open(browser: Browser, storageState?: Awaited<ReturnType<typeof sessionOf>>) {
  // A new context has no cookies and no cache, so each run begins cold.
  const context = await browser.newContext({ ...devices['Pixel 7'], storageState });
  // The TypeScript runner wraps functions in this helper, which the page lacks.
  await context.addInitScript('window.__name = (wrapped) => wrapped');
  await context.addInitScript(stopwatch);
  const page = await context.newPage();
  const protocol = await context.newCDPSession(page);
  await protocol.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  return { page, protocol, close: () => context.close() };
}

/** Taps, and notes the time from the finger's lift to the frame that shows what it was for. */
async function tap<Known>(name: string, target: Locator, holds: (known: Known) => unknown, known?: Known) {
  const page = target.page();
  // The user looks at what has come before.
  await page.waitForTimeout(2000);
  // The wait starts before the tap and isn't awaited until after it. `holds` travels as source
  // text, so it can't use variables from around it; what it needs goes in as JSON through `known`.
  // It must not hold before the tap, or the time since an earlier one would be noted.
  const shown = page.evaluate<number>(`painted(() => (${holds})(${JSON.stringify(known)}))`);
  await target.tap();
  note(name, await shown);
}

async function startAndLogIn(page: Page, address: string) {
  // Returns as soon as the response arrives, so that the wait for the password field starts while
  // the page is still loading.
  await page.goto(address, { waitUntil: 'commit' });
  note(
    'Cold start to the login page, ms',
    await page.evaluate(() => window.painted(() => document.querySelector('input[type=password]'))),
  );
  note(
    'First script, kB',
    await page.evaluate(() =>
      [...document.querySelectorAll<HTMLScriptElement>('body > script')]
        .flatMap(({ src }) => performance.getEntriesByName(src) as PerformanceResourceTiming[])
        .reduce((sum, script) => sum + script.decodedBodySize / 1000, 0),
    ),
  );

  await page.getByPlaceholder('请输入用户名').fill('admin');
  await page.getByPlaceholder('请输入密码').fill('tessary');
  await page.getByRole('radio').tap();
  await tap('Login to home, ms', page.getByRole('button', { name: '登录', exact: true }), () =>
    document.body.textContent.includes('实时大盘'),
  );
  // Nothing is tapped in between, so this too is counted from the login tap. The digit in the
  // pattern keeps the bare label from passing before its number is there.
  note(
    'Login to the figures of home, ms',
    await page.evaluate(() => window.painted(() => /\d今日出货/.test(document.body.textContent))),
  );
}

async function useList(page: Page, { server }: Sandbox) {
  const button = (name: string | RegExp) => page.getByRole('button', { name }).first();
  await tap(
    'Tap on a tab to its first rows, ms',
    page.getByRole('tab', { name: '出货单' }),
    () => window.cards()[0],
  );
  // The first card's text is read before the tap. While the list is empty the text is undefined,
  // so both that and the old text count as not there yet.
  await tap(
    'Next page of a list, ms',
    button('下一页'),
    (before) => ![undefined, before].includes(window.cards()[0]?.textContent),
    await page.evaluate(() => window.cards()[0].textContent),
  );
  // It is there before, but hidden.
  await tap('Filter drawer, ms', button('筛选'), () =>
    document.querySelector('[aria-label=关闭筛选]:not([aria-hidden=true] *)'),
  );
  // Clears the drawer away, so that the card beneath can be tapped.
  await button('关闭筛选').tap();

  const card = button(/单号: /);
  // The number on the card leads to the bill in the sandbox's data, and so to a part that its
  // document must show.
  const number = /单号: (\w+)/.exec((await card.textContent())!)![1];
  const { lines } = server.company.bills.find(({ head }) => head.PENO === number)!;
  const part = String(lines[0].PartNo);
  // The list behind it may name the part, too.
  const mentions = await page.evaluate((name) => document.body.textContent.split(name).length, part);
  await tap(
    'Card to its document, ms',
    card,
    ([name, before]) => document.body.textContent.split(name).length > before,
    [part, mentions] as const,
  );
}

/** Frames that the page misses while a finger flings it, in the second and a half that this takes. */
async function missedFrames(page: Page, protocol: CDPSession, by: { x?: number; y?: number }) {
  // Left running while the finger moves, and awaited only at the end.
  const missed = page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const start = performance.now();
        let frames = 0;
        const count = () => {
          frames++;
          const passed = performance.now() - start;
          // At 60 frames a second 1500 ms should bring 90, so 84 counted frames mean 6 missed. A
          // faster screen would give less than nothing, hence the floor at zero.
          if (passed < 1500) requestAnimationFrame(count);
          else resolve(Math.max(0, Math.round((passed * 60) / 1000) - frames));
        };
        requestAnimationFrame(count);
      }),
  );
  const touch = (type: 'touchStart' | 'touchMove', part: number) =>
    protocol.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: [{ x: 350 + (by.x ?? 0) * part, y: 700 + (by.y ?? 0) * part }],
    });
  // The finger starts at 350, 700. With `y: -500` the third of six moves is at 450 and the last at
  // 200. Lifting it without a pause leaves the page scrolling by its own momentum.
  await touch('touchStart', 0);
  for (let step = 1; step <= 6; step++) {
    await touch('touchMove', step / 6);
    await page.waitForTimeout(16);
  }
  await protocol.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  return missed;
}

/** Two hundred lines under forty columns. */
async function flingDocument(browser: Browser, { server, address }: Sandbox) {
  const order = server.company.bills.find(({ lines }) => lines.length === 200)!;
  const fields = Object.keys(order.lines[0]).filter((field) => !['id', 'imageid'].includes(field));
  const layout = columnsOf(fields.slice(0, 40).join(' '));
  // The layout belongs to one user and one kind of page, and is stored before the document is
  // opened so that it is there when asked for.
  server.layouts.set(`${staffByNumber('admin')!.id}/${order.page}`, layout);

  const { page, protocol, close } = await open(browser, await sessionOf(address, 'admin'));
  await page.goto(`${address}/CaiGouDDBillCh?BillID=${order.id}`);
  await page.getByText(String(order.lines[0].PartNo)).first().waitFor();
  // Requests still under way could cost frames that have nothing to do with the fling.
  await page.waitForLoadState('networkidle');
  note('Frames missed in a fling down its lines, of 90', await missedFrames(page, protocol, { y: -500 }));
  note('Frames missed in a fling across them, of 90', await missedFrames(page, protocol, { x: -300 }));
  await close();
}

/** Opens and leaves a list over and over, and compares what the page holds before and after. */
async function comeAndGo(browser: Browser, address: string) {
  const { page, protocol, close } = await open(browser, await sessionOf(address, 'admin'));
  // Back to full speed, since memory is counted here and not time.
  await protocol.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  const held = async () => {
    // Without this, objects that are merely waiting to be collected would count as held.
    await protocol.send('HeapProfiler.collectGarbage');
    const { metrics } = await protocol.send('Performance.getMetrics');
    const value = (name: string) => metrics.find((metric) => metric.name === name)!.value;
    return { nodes: value('Nodes'), megabytes: value('JSHeapUsedSize') / 1e6 };
  };
  const visit = async (times: number) => {
    for (let time = 0; time < times; time++) {
      await page.evaluate(() => {
        history.pushState(null, '', '/CaiGouDD');
        // `pushState` fires no event by itself, so the app is told of the new address by hand.
        dispatchEvent(new PopStateEvent('popstate'));
        return window.painted(() => window.cards().length === 20);
      });
      // A quicker one would be the second half of a double tap.
      await page.waitForTimeout(400);
      await page.getByRole('button', { name: '返回' }).tap();
      await page.evaluate(() => window.painted(() => window.cards().length === 0));
    }
  };
  await protocol.send('Performance.enable');
  await page.goto(address);
  await page.evaluate(() => window.painted(() => document.querySelector('[role=tablist]')));
  // The first five visits fill what is loaded once and kept, so that only growth from then on is
  // counted.
  await visit(5);
  const before = await held();
  await visit(visits);
  const after = await held();
  note(`Page nodes gained by ${visits} visits to a list`, after.nodes - before.nodes);
  note(`Memory gained by them, MB`, after.megabytes - before.megabytes);
  await close();
}

/**
 * `toSorted` leaves the noted order alone. Of five values it takes the third, of an even number
 * the upper of the two in the middle.
 */
const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

async function main() {
  // Port 0 lets the system pick a free one; the address then comes from the sandbox.
  const sandbox = await startSandbox({ port: 0, dist: process.env.DIST });
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM, args: ['--no-sandbox'] });
  try {
    for (let run = 0; run < runs; run++) {
      const { page, close } = await open(browser);
      await startAndLogIn(page, sandbox.address);
      await useList(page, sandbox);
      await close();
      await flingDocument(browser, sandbox);
    }
    await comeAndGo(browser, sandbox.address);
  } finally {
    // Printed even after a failure, so the figures gathered until then aren't lost.
    console.log(`Processor slowed ${slowdown} times, median of ${runs} runs\n`);
    for (const [name, values] of Object.entries(figures)) {
      console.log(
        `${name.padEnd(52)}${median(values)
          .toFixed(name.endsWith('MB') ? 1 : 0)
          .padStart(8)}`,
      );
    }
    await browser.close();
    await sandbox.close();
  }
}

main().catch((error: Error) => {
  console.error(error.stack);
  // Setting the code instead of exiting lets pending output be written first.
  process.exitCode = 1;
});
