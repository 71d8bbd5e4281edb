// Builds what is missing and serves the app with a small ERP server of its own. PORT changes the port.
import { spawn } from 'node:child_process';
import net from 'node:net';
import { buildForBrowser, installPackages, root } from './tools.mjs';

const PORT = process.env.PORT || '8080';

/** Installing and building take a while: whoever has to choose another port learns it before. */
function checkPort() {
  return new Promise((resolve, reject) => {
    const refuse = ({ code }) => {
      const reason = code === 'EADDRINUSE' ? 'is in use' : "can't be opened";
      reject(new Error(`Port ${PORT} ${reason}. Choose another one: PORT=9000 npm start`));
    };
    try {
      const probe = net.createServer().once('error', refuse);
      probe.listen(Number(PORT), () => probe.close(resolve));
    } catch (error) {
      refuse(error);
    }
  });
}

try {
  await checkPort();
  await installPackages();
  const dist = await buildForBrowser();
  const server = spawn(process.execPath, ['--import', 'tsx', 'sandbox/index.ts'], {
    cwd: root,
    env: { ...process.env, PORT, DIST: dist },
    stdio: 'inherit',
  });
  // The terminal tells the server too; it ends first, and this with it.
  process.on('SIGINT', () => undefined);
  process.on('SIGTERM', () => server.kill());
  server.on('exit', (code) => process.exit(code ?? 0));
} catch (error) {
  console.error(error.message);
  process.exit(1);
}
