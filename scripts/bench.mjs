// Measures the browser version: how long a user waits, and what the app takes.
import { spawnSync } from 'node:child_process';
import { findChromium } from './chromium.mjs';
import { buildForBrowser, installPackages, node, root } from './tools.mjs';

await installPackages();
const env = { ...process.env, DIST: await buildForBrowser(), CHROMIUM: await findChromium() };
const bench = ['--import', 'tsx', 'tests/bench.ts'];
process.exitCode = spawnSync(node(), bench, { cwd: root, env, stdio: 'inherit' }).status ?? 1;
