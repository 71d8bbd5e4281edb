import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { hold, useRead } from '@/platform/held';
import type { Message } from '@/services/conversations';
import { draftKey, draftOf, keepDraft } from '@/services/drafts';

type Unsent = Pick<Message, 'content' | 'time'>;

/** Messages on their way, by user and conversation. */
const underWay = new Map<string, Message[]>();

/** A new object tells of each change, here and among the drafts. */
const changes = hold({});

const none: never[] = [];

/**
 * What its writer has sent in a conversation and nobody has got yet: messages on their way, and those that couldn't be sent.
 * Whoever leaves and comes back finds them as they are by then.
 */
export function useOutbox() {
  const route = useRoute();
  const [key] = useState(() => draftKey(route, 'unsent'));
  const readUnsent = () => (draftOf(key) as Unsent[] | undefined) ?? none;
  const readSent = () => underWay.get(key) ?? none;
  const store = (messages: Unsent[]) => {
    keepDraft(key, messages.length ? messages : undefined);
    changes.set({});
  };
  return {
    unsent: useRead(changes, readUnsent),
    keep: (message: Unsent) => store([...readUnsent(), message]),
    drop: (message: Unsent) => store(readUnsent().filter((kept) => kept !== message)),
    underWay: useRead(changes, readSent),
    /** Shows a message as being on its way, until the returned function is called. */
    begin(message: Message): () => void {
      const set = (messages: Message[]) => {
        underWay.set(key, messages);
        changes.set({});
      };
      set([...readSent(), message]);
      return () => set(readSent().filter((other) => other !== message));
    },
  };
}
