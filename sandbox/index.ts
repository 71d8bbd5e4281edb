import { posts } from './company/staff';
import { startSandbox } from './server';
import { PASSWORD } from './sessions';

async function main() {
  const { address } = await startSandbox({ port: Number(process.env.PORT ?? 8080), dist: process.env.DIST });
  const users = Object.entries(posts).map(([userNo, post]) => `  ${userNo.padEnd(9)} ${post}`);
  console.log(
    `Tessary: ${address}\n\nLog in with any mobile number, password "${PASSWORD}", as\n${users.join('\n')}`,
  );
}

main().catch((failure: Error) => {
  console.error(failure.message);
  process.exitCode = 1;
});
