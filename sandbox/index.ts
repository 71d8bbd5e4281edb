import { posts } from './company/staff';
import type { Server } from './engine/server';
import { startSandbox } from './server';
import { PASSWORD } from './sessions';

/** `npm run dev` starts the server anew after each change, and hands the sessions on. */
function developed(address: string, { sessions }: Server) {
  sessions.resume(JSON.parse(process.env.SESSIONS ?? '[]'));
  process.send!({ address });
  process.on('message', () =>
    process.send!({ sessions: JSON.stringify(sessions.all()) }, () => process.exit()),
  );
}

async function main() {
  const { address, server } = await startSandbox({
    port: Number(process.env.PORT ?? 8080),
    dist: process.env.DIST,
  });
  if (process.send) return developed(address, server);
  const users = Object.entries(posts).map(([userNo, post]) => `  ${userNo.padEnd(9)} ${post}`);
  console.log(
    `Tessary: ${address}\n\nLog in with any mobile number, password "${PASSWORD}", as\n${users.join('\n')}`,
  );
}

main().catch((failure: Error) => {
  console.error(failure.message);
  process.exitCode = 1;
});
