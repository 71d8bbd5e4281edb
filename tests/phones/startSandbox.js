const { spawn } = require('node:child_process');
const { once } = require('node:events');
const path = require('node:path');

module.exports = async () => {
  const sandbox = spawn(process.execPath, ['--import', 'tsx', 'sandbox/index.ts'], {
    cwd: path.join(__dirname, '../..'),
    env: { ...process.env, PORT: '0' },
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  globalThis.sandbox = sandbox;
  const [{ address }] = await once(sandbox, 'message');
  process.env.SANDBOX = address;
};
