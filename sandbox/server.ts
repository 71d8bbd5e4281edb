import compression from 'compression';
import express, { type NextFunction, type Request, type RequestHandler, type Response } from 'express';
import { createProxyServer } from 'httpxy';
import type { Server as HttpServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import { agreementRoutes } from './agreement';
import { Archive } from './archive';
import { channelRoutes, Channels } from './channels';
import { controlRoutes } from './control';
import { Company } from './engine/company';
import type { Server } from './engine/server';
import { answer, exceptionPage } from './erp';
import { Faults } from './faults';
import { helpRoutes } from './help';
import { Journal } from './journal';
import { Sessions } from './sessions';

/** All that a reset brings back. Sessions outlive it: the pages that hold them work on. */
function opening(): Omit<Server, 'sessions' | 'channels'> {
  const company = new Company();
  return {
    company,
    archive: new Archive(company.files),
    layouts: new Map(),
    faults: new Faults(),
    journal: new Journal(),
    versions: { version: '1.0.0', description: '首个版本', blocked: '' },
    feedback: [],
    wifi: { SSID: 'Lanxin-Office', BSSID: 'a4:3b:fa:10:22:7c' },
  };
}

/** What the map service tells of every position. */
const office = {
  result: {
    address: '广东省深圳市福田区华强北路1002号',
    address_reference: { landmark_l2: { title: '赛格广场' } },
  },
};

/** The app as the bundler makes it while it is being written. */
function writtenFiles(bundler: string): RequestHandler {
  const proxy = createProxyServer({ target: bundler, xfwd: false });
  return (request, response) => void proxy.web(request, response).catch(() => response.destroy());
}

/** The browser build. Files with a hash in their name never change; every other address is a page of the app. */
function appFiles(dist: string) {
  const folder = path.resolve(dist);
  const router = express.Router();
  router.use(
    express.static(folder, {
      index: false,
      setHeaders: (response, file) =>
        response.set(
          'Cache-Control',
          /[-.][0-9a-f]{32}\./.test(path.basename(file)) ? 'public, max-age=31536000, immutable' : 'no-cache',
        ),
    }),
  );
  router.get('/{*page}', (request, response, next) => {
    if (path.extname(request.path)) return next();
    response.set('Cache-Control', 'no-cache').sendFile(path.join(folder, 'index.html'));
  });
  return router;
}

export interface SandboxOptions {
  /** 0 takes any free port. */
  port?: number;
  /** Folder of the browser build, or the address of the bundler. */
  dist?: string;
}

export async function startSandbox({ port = 8080, dist = './dist' }: SandboxOptions = {}) {
  const server: Server = { ...opening(), sessions: new Sessions(), channels: new Channels() };
  const reset = () => {
    Object.assign(server, opening());
    server.channels.forget();
  };

  const app = express().disable('x-powered-by');
  app.use(compression());
  app.use('/services_app', (request, response) => answer(server, request, response));
  app.use('/channel', channelRoutes(server));
  app.use('/sandbox', controlRoutes(server, reset));
  app.use('/skins/Pravelle/agreement', agreementRoutes());
  app.use('/help', helpRoutes());
  app.get('/ws/geocoder/v1/', (_, response) => void response.json(office));
  app.use((request, response, next) => server.archive.routes()(request, response, next));
  app.use(dist.startsWith('http') ? writtenFiles(dist) : appFiles(dist));
  app.use(
    (failure: Error & { status?: number }, _request: Request, response: Response, next: NextFunction) => {
      if (response.headersSent) return next(failure);
      response
        .status(failure.status ?? 500)
        .type('html')
        .send(exceptionPage(failure.message));
    },
  );

  const http = await new Promise<HttpServer>((resolve, reject) => {
    const starting = app.listen(port, (failure) => (failure ? reject(failure) : resolve(starting)));
  });
  return {
    /** For tests in the same process: what the app should show, and what is to go wrong. */
    server,
    reset,
    address: `http://localhost:${(http.address() as AddressInfo).port}`,
    close: () =>
      new Promise<void>((resolve) => {
        http.close(() => resolve());
        http.closeAllConnections();
      }),
  };
}
