import { useEffect } from 'react';
import { hold, useRead } from '@/platform/held';
import type { Envelope } from '@/platform/pubsub';
import { colleague, onSubscribe, pubsub, userOf } from './channel';
import { textOf } from './format';
import { useUser } from './state';
import { readItem, setItem_Ls } from './storage';
import { whenBack } from './whenBack';

export interface Message {
  /** The sender's name. */
  username: string;
  content: string;
  /** In milliseconds, by the server's clock. */
  time: number;
  mine?: true;
}

export interface Heard {
  /** The colleague's id; empty for a notice. */
  from: string;
  message: Message;
}

/** The buyer's answer names nobody but the salesman who gets it. */
export const answerToEnquiry = '采购报价回复';

/** A notice of the server says in brackets, behind its subject, what it has to say. */
export const wordsOf = (notice: string): string => (/\)\[([^\]]*)\]/.exec(notice)?.[1] ?? notice).trim();

/** What has arrived on the own channel. Approval messages and what isn't JSON bring nothing. */
export function readMessage({ content, time }: Envelope): Heard | undefined {
  try {
    const {
      id,
      Type,
      TypeIM,
      getmsg,
      username,
      content: text,
    } = JSON.parse(content) as Record<string, unknown>;
    if (String(TypeIM) === '1' || (Type === 'Msg' && getmsg !== 'undefined')) return undefined;
    const isChat = String(TypeIM) === '0' || String(Type) === '1';
    const name = isChat || Type === 'Msg' ? textOf(username) : answerToEnquiry;
    return {
      // Some clients name the sender by his channel.
      from: isChat ? userOf(textOf(id)) || textOf(id) : '',
      message: { username: name, content: isChat ? textOf(text) : wordsOf(textOf(text)), time },
    };
  } catch {
    return undefined;
  }
}

const keyOf = ({ username, time, content }: Message) => `${username} ${time} ${content}`;
const most = 200;

/** Each message once, the newest last. */
export const merged = (...lists: readonly Message[][]): Message[] =>
  [...new Map(lists.flat().map((message) => [keyOf(message), message])).values()]
    .sort((one, other) => one.time - other.time)
    .slice(-most);

/** By the colleagues' channels; notices stand under "". */
export type Conversations = Record<string, Message[]>;

interface Book {
  talks: Conversations;
  /** When the newest message was written that the user has seen. */
  seen: Record<string, number>;
}

const empty: Book = { talks: {}, seen: {} };

/** By users, as an account that stands in for another goes on hearing its own channel. */
const books = hold<ReadonlyMap<string, Book>>(new Map());
const bookOf = (user: string) => books.value.get(user) ?? empty;

function together(one: Book, other: Book): Book {
  const talks = { ...one.talks };
  for (const [channel, messages] of Object.entries(other.talks)) {
    talks[channel] = merged(talks[channel] ?? [], messages);
  }
  const seen = { ...one.seen };
  for (const [channel, time] of Object.entries(other.seen))
    seen[channel] = Math.max(time, seen[channel] ?? 0);
  return { talks, seen };
}

/** When the phone is full, older messages make room. */
async function store(user: string, { talks, seen }: Book): Promise<void> {
  for (const count of [most, 50, 10, 1]) {
    const latest = Object.entries(talks).map(([channel, messages]) => [channel, messages.slice(-count)]);
    try {
      await setItem_Ls('IMMessages', Object.fromEntries(latest), user);
      return await setItem_Ls('IMSeen', seen, user);
    } catch {
      // The next attempt is smaller. What doesn't fit at all still shows until the app ends.
    }
  }
}

let writing = Promise.resolve();

/** Adds to what a user has, one change after the other: another tab of the browser may have added something, too. */
function add(user: string, more: Partial<Book>): Promise<void> {
  const show = (book: Book) => books.set(new Map(books.value).set(user, book));
  show(together(bookOf(user), { ...empty, ...more }));
  writing = writing
    .then(async () => {
      const [talks, seen] = await Promise.all([
        readItem<Conversations>('IMMessages', user),
        readItem<Book['seen']>('IMSeen', user),
      ]);
      const book = together({ talks: talks ?? {}, seen: seen ?? {} }, bookOf(user));
      show(book);
      if (Object.keys(more).length) await store(user, book);
    })
    .catch(() => undefined);
  return writing;
}

/** Keeps what the user has written to a colleague. */
export const keepSent = (ownChannel: string, channel: string, message: Message) =>
  add(userOf(ownChannel), { talks: { [channel]: [message] } });

/** The user has read a conversation up to there. */
export const keepSeen = (ownChannel: string, channel: string, time: number) =>
  add(userOf(ownChannel), { seen: { [channel]: time } });

function keep(ownChannel: string, envelopes: Envelope[]): void {
  const talks: Conversations = {};
  for (const { from, message } of envelopes.flatMap((envelope) => readMessage(envelope) ?? [])) {
    (talks[from && colleague(ownChannel, from)] ??= []).push(message);
  }
  if (Object.keys(talks).length) add(userOf(ownChannel), { talks });
}

/** Reads what the service remembers, which is little. Ends with false when it can't be reached. */
export const readHistory = (ownChannel: string) =>
  new Promise<boolean>((resolve) =>
    pubsub.history({
      channel: ownChannel,
      limit: 30,
      onSuccess({ content }) {
        keep(ownChannel, content.messages);
        resolve(true);
      },
      onFailed({ code, content }) {
        console.log(`Failed to obtain history, code:${code},error:${String(content)}`);
        resolve(false);
      },
    }),
  );

/** Ends once the phone's own store has been read: what it holds needn't be put in order before. */
export const readKept = (ownChannel: string) => add(userOf(ownChannel), {});

const kept = new Map<string, () => void>();

/** Keeps all that arrives on a channel, and what came while it was cut off, until the session ends. */
export function keepConversations(ownChannel: string): void {
  if (kept.has(ownChannel)) return;
  const readAgain = () => readHistory(ownChannel);
  const stopHearing = onSubscribe({
    channel: ownChannel,
    MessageCallback: (envelope) => keep(ownChannel, [envelope]),
    SuccessCallback: readAgain,
  });
  const stopWaiting = whenBack(readAgain);
  kept.set(ownChannel, () => {
    stopHearing();
    stopWaiting();
  });
}

export function forgetConversations(): void {
  kept.forEach((stop) => stop());
  kept.clear();
  books.set(new Map());
}

/** The user's conversations, as they are now. */
export function useConversations(): Book {
  const user = userOf(useUser().app_channel);
  useEffect(() => void add(user, {}), [user]);
  return useRead(books, () => bookOf(user));
}

/** Whether the last word is somebody else's, and the user hasn't seen it. */
export function isUnread({ talks, seen }: Book, channel: string): boolean {
  const last = talks[channel]?.at(-1);
  return !!last && !last.mine && last.time > (seen[channel] ?? 0);
}

/** How many conversations hold something new. */
export function useUnread(): number {
  const book = useConversations();
  return Object.keys(book.talks).filter((channel) => isUnread(book, channel)).length;
}
