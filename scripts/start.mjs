// Builds what is missing and serves the app with a small ERP server of its own. PORT changes the port.
import { spawn } from 'node:child_process';
import { buildForBrowser, checkPort, installPackages, node, root } from './tools.mjs';

const PORT = process.env.PORT || '8080';

try {
  await checkPort(PORT, 'npm start');
  await installPackages();
  const dist = await buildForBrowser();
  const server = spawn(node(), ['--import', 'tsx', 'sandbox/index.ts'], {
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
