import { Router, json, type Request, type Response } from 'express';
import { staff } from './company/staff';
import { cookiesOf } from './request';
import { channelOf, type Session, type Sessions } from './sessions';

interface Message {
  content: string;
  /** Milliseconds since 1970. */
  time: number;
}

const KEPT = 30;

/** Phones give up a stream that is silent for a minute. */
const BEAT = 30_000;

/** Publish/subscribe in the place of the messaging service: one channel for each user. */
export class Channels {
  private history = new Map<string, Message[]>();
  private listeners = new Map<string, Set<Response>>();

  publish(channel: string, content: string) {
    const message: Message = { content, time: Date.now() };
    this.history.set(channel, [...this.latest(channel), message].slice(-KEPT));
    this.listeners.get(channel)?.forEach((page) => page.write(`data: ${JSON.stringify(message)}\n\n`));
  }

  latest = (channel: string) => this.history.get(channel) ?? [];

  listen(channel: string, page: Response) {
    // Compressed events would wait until a block is full, and so would those that a proxy gathers.
    page.set({
      'Content-Type': 'text/event-stream',
      'Cache-Control': 'no-cache, no-transform',
      'X-Accel-Buffering': 'no',
    });
    // Firefox takes a stream for open at its first byte.
    page.write(':\n\n');
    const pages = this.listeners.get(channel) ?? new Set();
    this.listeners.set(channel, pages.add(page));
    const beat = setInterval(() => page.write(':\n\n'), BEAT);
    page.on('close', () => {
      clearInterval(beat);
      pages.delete(page);
    });
  }

  forget() {
    this.history.clear();
  }
}

/**
 * What one user may write to another: chats under his own name, and answers to an enquiry, which name whoever has asked.
 * Notices and approvals come from the server alone.
 */
function mayWrite({ user }: Session, channel: string, text: string): boolean {
  try {
    const { Type, TypeIM, id, username } = JSON.parse(text) as Record<string, unknown>;
    if (Type !== undefined) return false;
    if (TypeIM === undefined) return channel.endsWith(`_${String(id)}`);
    return TypeIM === '0' && id === String(user.id) && username === user.name;
  } catch {
    return false;
  }
}

/**
 * A session reads its own channel, and that of the account it was switched from; it may write to any colleague's.
 */
export function channelRoutes({ channels, sessions }: { channels: Channels; sessions: Sessions }) {
  const sessionOf = (request: Request) => sessions.of(cookiesOf(request));
  const reads = (request: Request<{ name: string }>) => {
    const session = sessionOf(request);
    return [session?.user, session?.main].some((user) => user && channelOf(user) === request.params.name);
  };
  return Router()
    .get('/:name', (request, response) => {
      if (!reads(request)) return void response.status(401).json({ code: 401, content: 'Not your channel' });
      const { token } = sessionOf(request)!;
      const end = () => void response.end();
      sessions.ended.once(token, end);
      response.on('close', () => sessions.ended.off(token, end));
      channels.listen(request.params.name, response);
    })
    .get('/:name/history', (request, response) => {
      if (!reads(request)) return void response.status(401).json({ code: 401, content: 'Not your channel' });
      response.json({ messages: channels.latest(request.params.name) });
    })
    .post('/:name', json(), (request, response) => {
      const { name } = request.params;
      const { message } = (request.body ?? {}) as { message?: unknown };
      const session = sessionOf(request);
      const known = staff.some((person) => channelOf(person) === name);
      if (!session) return void response.status(401).json({ code: 401, content: 'No session' });
      if (!known || typeof message !== 'string' || !mayWrite(session, name, message)) {
        return void response.status(400).json({ code: 400, content: 'Not published' });
      }
      channels.publish(name, message);
      response.json({ code: 200, content: 'ok' });
    });
}
