import fs from 'node:fs';
import path from 'node:path';
import { run } from './tools.mjs';

/** It has no windows to draw around the pages, so that journeys take half the time. */
const windowless = 'chromium-headless-shell';
const withWindows = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

function onPath() {
  const names = process.argv.includes('--headed') ? withWindows : [windowless, ...withWindows];
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  return names.flatMap((name) => folders.map((folder) => path.join(folder, name))).find(fs.existsSync);
}

async function hasChineseFont() {
  const { ok, output } = await run('fc-list', [':lang=zh-cn']);
  return ok && output.trim() !== '';
}

/**
 * Path of a Chromium that can draw Chinese: the one that CHROMIUM names, or one on PATH. On a Debian machine, root gets
 * what is missing installed.
 */
export async function findChromium() {
  const found = process.env.CHROMIUM || onPath();
  if (found && (await hasChineseFont())) return found;
  if (process.getuid?.() === 0 && fs.existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium and a Chinese font …');
    const wait = ['-o', 'DPkg::Lock::Timeout=120'];
    const packages = [...(found ? [] : [windowless]), 'fontconfig', 'fonts-noto-cjk'];
    const env = { DEBIAN_FRONTEND: 'noninteractive' };
    await run('apt-get', [...wait, 'update'], { env });
    const { ok, output } = await run(
      'apt-get',
      [...wait, 'install', '-y', '--no-install-recommends', ...packages],
      { env },
    );
    if (!ok) throw new Error(`Installing Chromium failed:\n${output}`);
  }
  const chromium = found || onPath();
  if (!chromium) throw new Error('No Chromium found: install one, or name it in CHROMIUM.');
  return chromium;
}
