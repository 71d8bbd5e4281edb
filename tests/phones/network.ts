import http from 'node:http';

interface Request {
  method?: string;
  headers?: Record<string, string>;
  body?: string;
  signal?: AbortSignal;
}

/** How many requests have no answer yet. */
export const underWay = { count: 0 };

/** The presets have no network of their own. */
export function fetch(address: string, { method = 'GET', headers, body, signal }: Request = {}) {
  underWay.count += 1;
  return new Promise<{
    ok: boolean;
    status: number;
    text: () => Promise<string>;
    json: () => Promise<unknown>;
    body: { getReader: () => { read: () => Promise<IteratorResult<Buffer, undefined>> } };
  }>((resolve, reject) => {
    // A connection that is kept may be closed by the server in the moment in which it is used again.
    const request = http.request(address, { method, headers, signal, agent: false }, (reply) => {
      const { statusCode: status = 0 } = reply;
      const parts = reply[Symbol.asyncIterator]() as AsyncIterator<Buffer, undefined>;
      const text = async () => {
        const all: Buffer[] = [];
        for (let part = await parts.next(); !part.done; part = await parts.next()) all.push(part.value);
        return Buffer.concat(all).toString();
      };
      resolve({
        ok: status >= 200 && status < 300,
        status,
        text,
        json: async () => JSON.parse(await text()) as unknown,
        body: { getReader: () => ({ read: () => parts.next() }) },
      });
    });
    request.on('error', reject);
    request.end(body);
  }).finally(() => (underWay.count -= 1));
}
