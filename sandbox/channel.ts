import { json, Router, type Response } from 'express';

interface Message {
  content: string;
  time: number;
}

const kept = 30;
const history = new Map<string, Message[]>();
const subscribers = new Map<string, Set<Response>>();

/** Delivers a text to everybody who has subscribed the channel, as the publish/subscribe service does. */
export function publish(channel: string, content: string): void {
  const message: Message = { content, time: Date.now() };
  history.set(channel, [...(history.get(channel) ?? []), message].slice(-kept));
  subscribers.get(channel)?.forEach((reply) => reply.write(`data: ${JSON.stringify(message)}\n\n`));
}

/**
 * GET  /channel/events?channel=      server-sent events, each {content, time}
 * POST /channel/publish              {channel, message}
 * GET  /channel/history?channel=&limit=   {messages: [{content, time}]}
 */
export const channelRouter = Router()
  .get('/channel/events', (request, reply) => {
    const channel = String(request.query.channel);
    const others = subscribers.get(channel) ?? new Set();
    subscribers.set(channel, others.add(reply));
    request.on('close', () => others.delete(reply));
    // Compression would hold the messages back.
    reply.set({ 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-cache, no-transform' });
    reply.flushHeaders();
  })
  .post('/channel/publish', json(), (request, reply) => {
    const { channel, message } = request.body as { channel: string; message: string };
    publish(channel, message);
    reply.json({ code: 200 });
  })
  .get('/channel/history', (request, reply) => {
    const messages = history.get(String(request.query.channel)) ?? [];
    reply.json({ messages: messages.slice(-Number(request.query.limit ?? kept)) });
  });
