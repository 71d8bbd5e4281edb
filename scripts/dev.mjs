// Serves the browser version while it is being written: a changed page is replaced in the open window, and a change in the
// sandbox starts that alone anew. PORT changes the port.
import { spawn } from 'node:child_process';
import { EventEmitter, once } from 'node:events';
import fs from 'node:fs';
import http from 'node:http';
import path from 'node:path';
import { checkPort, freePort, installPackages, inRoot, node, root, scriptOf } from './tools.mjs';

const PORT = process.env.PORT || '8080';

/** The browser always talks to this address; behind it stand the bundler and the sandbox. */
async function serve(bundler, sandbox) {
  // Installed by now, which it isn't when this file is read.
  const { createProxyServer } = await import('httpxy');
  const proxy = createProxyServer({ xfwd: false });
  const server = http.createServer(async (request, response) => {
    // Whoever leaves a page breaks off its requests.
    await proxy.web(request, response, { target: await sandbox.address() }).catch(() => response.destroy());
  });
  server.on('upgrade', (request, socket, head) => {
    proxy.ws(request, socket, { target: bundler }, head).catch(() => socket.destroy());
  });
  await new Promise((resolve) => server.listen(Number(PORT), resolve));
}

function startBundler(port) {
  const expo = spawn(node(), [scriptOf('expo'), 'start', '--port', String(port)], {
    cwd: root,
    env: { ...process.env, CI: '', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' },
    stdio: ['ignore', 'inherit', 'inherit'],
  });
  expo.on('exit', (code) => process.exit(code ?? 0));
  process.on('exit', () => expo.kill());
  return `http://localhost:${port}`;
}

/** Folder by folder: watched as a whole, files that git has put in place of others would go unseen. */
function watchFolders(folder, changed) {
  fs.watch(folder, changed);
  for (const entry of fs.readdirSync(folder, { withFileTypes: true })) {
    if (entry.isDirectory()) watchFolders(path.join(folder, entry.name), changed);
  }
}

/** Its sessions outlive a restart, so nobody has to log in again. */
function startSandbox(bundler) {
  let child;
  let sessions = '[]';
  let address;
  /** One that has just begun would still tell its address. */
  let isEnding;
  const started = new EventEmitter();

  const start = () => {
    isEnding = false;
    child = spawn(node(), ['--import', 'tsx', 'sandbox/index.ts'], {
      cwd: root,
      env: { ...process.env, PORT: '0', DIST: bundler, SESSIONS: sessions },
      stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
    });
    child.on('message', (told) => {
      if (told.address && !isEnding) started.emit('address', (address = told.address));
      if (told.sessions) sessions = told.sessions;
    });
  };
  const restart = () => {
    console.log('The sandbox starts anew …');
    address = undefined;
    if (child.exitCode !== null || child.signalCode) return start();
    isEnding = true;
    // It may be ending already; its exit comes all the same.
    child
      .removeAllListeners('exit')
      .once('exit', start)
      .send('end', () => undefined);
  };

  start();
  process.on('exit', () => child.kill('SIGKILL'));
  let soon;
  watchFolders(inRoot('sandbox'), () => {
    clearTimeout(soon);
    soon = setTimeout(restart, 100);
  });
  /** What is asked for during a restart waits. */
  return { address: async () => address ?? (await once(started, 'address'))[0] };
}

try {
  await checkPort(PORT, 'npm run dev');
  await installPackages();
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit());
  const bundler = startBundler(await freePort());
  await serve(bundler, startSandbox(bundler));
  console.log(`Tessary: http://localhost:${PORT}`);
} catch (error) {
  console.error(error.message);
  process.exit(1);
}
