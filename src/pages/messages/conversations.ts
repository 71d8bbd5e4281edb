import type { Envelope } from '@/platform/pubsub';
import { userOf } from '@/services/channel';
import { textOf } from '@/services/format';
import { readItem, setItem_Ls } from '@/services/storage';

export interface Message {
  /** The sender's name. */
  username: string;
  content: string;
  /** In milliseconds. */
  time: number;
  mine?: true;
}

export interface Heard {
  /** The colleague's id; empty for a notice. */
  from: string;
  message: Message;
}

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
    return {
      // Some clients name the sender by his channel.
      from: isChat ? userOf(textOf(id)) || textOf(id) : '',
      message: { username: textOf(username), content: textOf(text), time },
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

/** By the colleagues' channels. */
export type Conversations = Record<string, Message[]>;

/** The service remembers little, and nothing of what the user has sent. */
export const readConversations = async (): Promise<Conversations> =>
  (await readItem<Conversations>('IMMessages')) ?? {};

/** When the newest message was written that the user has seen, by the colleagues' channels. */
const readSeen = async () => (await readItem<Record<string, number>>('IMSeen')) ?? {};

let writing = Promise.resolve();

/** One change after the other. */
const inTurn = (change: () => Promise<void>) => (writing = writing.then(change).catch(() => undefined));

/** Adds messages to what is kept. */
export const keepMessages = (more: Conversations) =>
  inTurn(async () => {
    const kept = await readConversations();
    for (const [channel, messages] of Object.entries(more)) {
      kept[channel] = merged(kept[channel] ?? [], messages);
    }
    await setItem_Ls('IMMessages', kept);
  });

/** The user has read a conversation up to there. */
export const keepSeen = (channel: string, time: number) =>
  inTurn(async () => setItem_Ls('IMSeen', { ...(await readSeen()), [channel]: time }));

export interface LastMessage extends Message {
  isRead: boolean;
}

/** How each conversation ends. */
export async function readLastMessages(): Promise<Record<string, LastMessage | undefined>> {
  await writing;
  const [kept, seen] = await Promise.all([readConversations(), readSeen()]);
  return Object.fromEntries(
    Object.entries(kept).map(([channel, messages]) => {
      const last = messages.at(-1);
      return [channel, last && { ...last, isRead: !!last.mine || last.time <= (seen[channel] ?? 0) }];
    }),
  );
}
