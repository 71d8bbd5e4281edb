import fs from 'node:fs';
import path from 'node:path';
import { run } from './tools.mjs';

/** It has no windows to draw around the pages, so that journeys take half the time. */
const windowless = 'chromium-headless-shell';
const withWindows = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
/** Where installers put them without naming them on PATH. */
const usual = {
  win32: ['ProgramFiles', 'ProgramFiles(x86)', 'LOCALAPPDATA'].flatMap((name) =>
    ['Google/Chrome/Application/chrome.exe', 'Microsoft/Edge/Application/msedge.exe'].map((file) =>
      path.join(process.env[name] ?? '', file),
    ),
  ),
  darwin: ['Google Chrome', 'Microsoft Edge', 'Chromium'].map(
    (name) => `/Applications/${name}.app/Contents/MacOS/${name}`,
  ),
};

function installed() {
  const names = process.argv.includes('--headed') ? withWindows : [windowless, ...withWindows];
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const onPath = names.flatMap((name) => folders.map((folder) => path.join(folder, name)));
  return [...onPath, ...(usual[process.platform] ?? [])].find(fs.existsSync);
}

async function hasChineseFont() {
  if (process.platform !== 'linux') return true;
  const { ok, output } = await run('fc-list', [':lang=zh-cn']);
  return ok && output.trim() !== '';
}

/**
 * Path of a Chromium that can draw Chinese: the one that CHROMIUM names, or one that is installed. On a Debian machine, root gets
 * what is missing installed.
 */
export async function findChromium() {
  const found = process.env.CHROMIUM || installed();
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
  const chromium = found || installed();
  if (!chromium) throw new Error('No Chromium found: install one, or name it in CHROMIUM.');
  return chromium;
}
