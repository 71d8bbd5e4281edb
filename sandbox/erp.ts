import type { Request, Response } from 'express';
import path from 'node:path';
import { exportsOf } from './engine/folder';
import type { Handler, OpenHandler, Server } from './engine/server';
import { escapeHtml } from './html';
import { isMereWord, lean, unusual } from './lean';
import { cookiesOf, readBody } from './request';

/** The handlers of all files, by their names in small letters: a path is found in any case. */
function handlersNamed<Kind>(name: string) {
  const handlers: Record<string, Kind> = {};
  for (const [file, found] of exportsOf<Record<string, Kind>>(path.join(__dirname, 'handlers'), name)) {
    for (const [request, handler] of Object.entries(found)) {
      if (handlers[request.toLowerCase()]) throw new Error(`${file}: ${request} has a handler already`);
      handlers[request.toLowerCase()] = handler;
    }
  }
  return handlers;
}

const handlers = handlersNamed<Handler>('handlers');
const openHandlers = handlersNamed<OpenHandler>('openHandlers');

/** What the server shows when a handler has thrown. */
export const exceptionPage = (text: string) => `<html><body><h1>应用程序中的服务器错误</h1>
<b>异常详细信息: </b>System.Exception: ${escapeHtml(text)}<br><br>
</body></html>`;

/** Answers everything under services_app/. */
export async function answer(server: Server, request: Request, response: Response) {
  const query = Object.fromEntries(new URL(request.url, 'http://sandbox').searchParams);
  const file = request.path.replace(/^\/+/, '');
  const name = (query.action ? `${file}?action=${query.action}` : file).toLowerCase();

  // The real server sets cookies of its own. A client must still send the session that it holds.
  response.cookie('erp_node', '1', { httpOnly: true, sameSite: 'strict' });

  // Whatever a link or a picture can ask for changes nothing.
  if (request.method !== 'POST' && /\.ashx$/i.test(file)) {
    return void response.status(405).set('Allow', 'POST').send(exceptionPage('仅支持 POST 请求'));
  }

  const body = await readBody(request);
  let session = server.sessions.of(cookiesOf(request));
  const address = decodeURIComponent(request.url).replace(/^\/+/, '');
  server.journal.note(request.method, address, body, session?.user.userNo);

  const faults = await server.faults.strike(address);
  if (faults.has('error')) throw new Error('演练：未将对象引用设置到对象的实例。');
  if (faults.has('text')) return void response.send('<html><body>服务器繁忙</body></html>');
  if (faults.has('norows')) return void response.json({});
  if (session && faults.has('expired')) {
    server.sessions.expire(session.user.userNo);
    session = undefined;
  }

  const call = { ...body, server, query };
  if (openHandlers[name]) return void response.json(await openHandlers[name]({ ...call, session }));
  if (!session) return void response.json({ isLogin: 'false' });
  if (!handlers[name]) return void response.status(404).type('text').send(`No handler for ${name}`);
  const said = await handlers[name]({ ...call, session, user: session.user });
  const reply = faults.has('unusual') ? unusual(said) : said;
  if (typeof reply === 'string') response.type('text').send(reply);
  else if (!faults.has('lean')) response.json(reply);
  else if (isMereWord(reply)) response.end();
  else response.json(lean(reply, name));
}
