// Takes the journeys through the app as it stands. Arguments go to the runner: `npm run journeys -- lists --headed`.
import { spawnSync } from 'node:child_process';
import { findChromium } from './chromium.mjs';
import { buildForBrowser, installPackages, node, root, scriptOf } from './tools.mjs';

await installPackages();
const env = { ...process.env, DIST: await buildForBrowser(), CHROMIUM: await findChromium() };
const runner = [scriptOf('playwright'), 'test', '--config=tests', ...process.argv.slice(2)];
process.exitCode = spawnSync(node(), runner, { cwd: root, env, stdio: 'inherit' }).status ?? 1;
