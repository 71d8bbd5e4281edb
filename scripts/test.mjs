// Every check of the project. Prints what failed, and in its last line the sum.
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { findChromium } from './chromium.mjs';
import { exportBundles, inRoot, installPackages, readJson, root, tool } from './tools.mjs';

const temporary = fs.mkdtempSync(path.join(os.tmpdir(), 'tessary-test-'));
process.on('exit', () => fs.rmSync(temporary, { recursive: true, force: true }));
const inTemporary = (name) => path.join(temporary, name);

const sum = { passed: 0, failed: 0 };

/**
 * Runs one check and counts it, or the tests that it reports. A test run that reports no test has failed, whatever it
 * says of itself.
 */
async function check(name, work, counts = ({ ok }) => ({ passed: ok ? 1 : 0, failed: ok ? 0 : 1 })) {
  const result = await work().catch((error) => ({ ok: false, output: error.message, seconds: 0 }));
  let { passed, failed } = counts(result);
  if (failed === 0 && (!result.ok || passed === 0)) failed = 1;
  sum.passed += passed;
  sum.failed += failed;
  const tests = passed + failed > 1 ? `, ${passed} of ${passed + failed}` : '';
  console.log(`${failed ? '✗' : '✓'} ${name} (${Math.round(result.seconds)} s${tests})`);
  if (failed) console.log(`${result.output.trim()}\n`);
  return failed === 0;
}

/** Counts from the JSON report of a test runner; none when it has not written one. */
const reported = (file, read) => () => {
  try {
    return read(JSON.parse(fs.readFileSync(inTemporary(file), 'utf8')));
  } catch {
    return { passed: 0, failed: 0 };
  }
};

/** The native projects are made in a copy, so that the working tree stays as it is. */
function makeNativeProjects(pushKey = '') {
  const copy = inTemporary(`native${pushKey}`);
  fs.mkdirSync(copy);
  for (const name of fs.readdirSync(root)) {
    if (['node_modules', 'android', 'ios', 'dist'].includes(name) || name.startsWith('.')) continue;
    fs.cpSync(path.join(root, name), path.join(copy, name), { recursive: true });
  }
  fs.symlinkSync(path.join(root, 'node_modules'), path.join(copy, 'node_modules'), 'junction');
  return tool('expo', ['prebuild', '--no-install'], { cwd: copy, env: { TESSARY_PUSH_KEY: pushKey } });
}

/** Each native package must be there once, and made for the app's SDK: another one can't be built with it. */
async function checkNativePackages() {
  const { version } = readJson(inRoot('node_modules', 'expo', 'package.json'));
  const verified = await tool('expo-modules-autolinking', ['verify']);
  const resolved = await tool('expo-modules-autolinking', ['resolve', '--platform', 'android', '--json']);
  const strangers = JSON.parse(resolved.output)
    .modules.filter(({ packageVersion }) => packageVersion.split('.')[0] !== version.split('.')[0])
    .map(
      ({ packageName, packageVersion }) => `${packageName} ${packageVersion} isn't made for SDK ${version}`,
    );
  return {
    ok: verified.output.includes('Everything is fine') && strangers.length === 0,
    output: [verified.output, ...strangers].join('\n'),
    seconds: verified.seconds + resolved.seconds,
  };
}

const unitTests = () =>
  tool('jest', ['--silent', '--maxWorkers=4', '--json', `--outputFile=${inTemporary('unit.json')}`]);

/** Every page under the presets of both systems. */
const pagesOnPhones = () =>
  tool('jest', [
    '--config=tests/phones/jest.config.js',
    '--silent',
    '--json',
    `--outputFile=${inTemporary('phones.json')}`,
  ]);

const countJest = (file) =>
  reported(file, (report) => ({
    passed: report.numPassedTests,
    failed: report.numFailedTests + report.numRuntimeErrorTestSuites,
  }));

const journeys = (chromium) =>
  tool('playwright', ['test', '--config=tests', '--reporter=dot,json'], {
    env: {
      CHROMIUM: chromium,
      DIST: inTemporary('web'),
      PLAYWRIGHT_JSON_OUTPUT_FILE: inTemporary('journeys.json'),
    },
  });

async function checkAll() {
  const chromium = findChromium();
  chromium.catch(() => undefined);
  await installPackages();
  const [canBeOpened] = await Promise.all([
    check('Browser bundle', () => exportBundles(['web'], inTemporary('web'))),
    check('Types', () => tool('tsc', ['--noEmit'])),
    check('Lint', () => tool('eslint', ['.', '--max-warnings', '0'])),
    check('Format', () => tool('prettier', ['--check', '.'])),
    check('Native packages', checkNativePackages),
    check('Native projects', () => makeNativeProjects()),
    check('Native projects with the push service', () => makeNativeProjects('key')),
    check('Android and iOS bundles', () => exportBundles(['android', 'ios'], inTemporary('bundles'))),
    check('Unit tests', unitTests, countJest('unit.json')),
    check('Pages on phones', pagesOnPhones, countJest('phones.json')),
  ]);
  // They have the machine to themselves: a page that waits for a processor looks like a page that hangs.
  await check(
    'Journeys',
    async () => {
      if (!canBeOpened) throw new Error('There is no browser version to open.');
      return journeys(await chromium);
    },
    reported('journeys.json', ({ stats }) => ({
      passed: stats.expected,
      failed: stats.unexpected + stats.flaky,
    })),
  );
}

await checkAll().catch((error) => {
  sum.failed += 1;
  console.log(error.message);
});
console.log(`${sum.passed} passed, ${sum.failed} failed`);
process.exitCode = sum.failed || !sum.passed ? 1 : 0;
