import compression from 'compression';
import express, { type Request, type Response } from 'express';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import { Company } from './company/company';
import { handlers } from './handlers';
import { openHandlers } from './handlers/login';
import type { Server } from './handlers/types';
import { cookiesOf, readBody } from './request';
import { Sessions } from './sessions';

export interface SandboxOptions {
  /** 0 takes any free port. */
  port?: number;
  /** Folder of the browser build. */
  dist?: string;
}

function serviceOf(request: Request) {
  const query = Object.fromEntries(new URL(request.url, 'http://sandbox').searchParams);
  const handler = request.path.replace(/^\/+/, '');
  return { handler, query, name: query.action ? `${handler}?action=${query.action}` : handler };
}

const exceptionPage = (text: string) => `<b>异常详细信息: </b>${text}<br><br>`;

async function answerService(server: Server, request: Request, response: Response) {
  const { name, query } = serviceOf(request);
  const session = server.sessions.of(cookiesOf(request));
  const call = { server, query, ...(await readBody(request)) };
  const open = openHandlers[name];
  if (open) return response.json(await open({ ...call, session }));
  if (!session) return response.json({ isLogin: 'false' });
  const handler = handlers[name];
  if (!handler) return response.status(404).type('text').send(`No handler for ${name}`);
  response.json(await handler({ ...call, session, user: session.user }));
}

export async function startSandbox({ port = 8080, dist = './dist' }: SandboxOptions = {}) {
  const server: Server = { company: new Company(), sessions: new Sessions() };
  const app = express();
  app.disable('x-powered-by');
  app.use((_, response, next) => {
    // SQLite's WebAssembly shares memory between threads, which a browser grants only to isolated pages.
    response.set({
      'Cross-Origin-Opener-Policy': 'same-origin',
      'Cross-Origin-Embedder-Policy': 'require-corp',
    });
    next();
  });
  app.use(compression());
  app.use('/services_app', (request, response) => answerService(server, request, response));

  const folder = path.resolve(dist);
  app.use(
    express.static(folder, {
      index: false,
      setHeaders: (response, file) =>
        response.set(
          'Cache-Control',
          /[-.][0-9a-f]{32}\./.test(path.basename(file)) ? 'public, max-age=31536000, immutable' : 'no-cache',
        ),
    }),
  );
  // Every page of the app has an address of its own.
  app.use((request, response, next) => {
    if (request.method !== 'GET' || path.extname(request.path)) return next();
    response.set('Cache-Control', 'no-cache').sendFile(path.join(folder, 'index.html'));
  });
  app.use((failure: Error, _: Request, response: Response, next: () => void) => {
    if (response.headersSent) return next();
    response.status(500).type('html').send(exceptionPage(failure.message));
  });

  const listening = await new Promise<ReturnType<typeof app.listen>>((resolve, reject) => {
    const http = app.listen(port, (failure) => (failure ? reject(failure) : resolve(http)));
  });
  return {
    address: `http://localhost:${(listening.address() as AddressInfo).port}`,
    close: () =>
      new Promise<void>((resolve) => {
        listening.close(() => resolve());
        listening.closeAllConnections();
      }),
  };
}
