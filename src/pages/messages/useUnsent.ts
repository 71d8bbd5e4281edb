import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { draftKey, draftOf, keepDraft } from '@/services/drafts';
import type { Message } from '@/services/conversations';

type Unsent = Pick<Message, 'content' | 'time'>;

/** Messages of a conversation that couldn't be sent. They are kept for their writer, also when the page has closed by then. */
export function useUnsent() {
  const route = useRoute();
  const [key] = useState(() => draftKey(route, 'unsent'));
  const read = () => (draftOf(key) as Unsent[] | undefined) ?? [];
  const [unsent, setUnsent] = useState(read);
  const store = (messages: Unsent[]) => {
    keepDraft(key, messages.length ? messages : undefined);
    setUnsent(messages);
  };
  return {
    unsent,
    keep: (message: Unsent) => store([...read(), message]),
    drop: (message: Unsent) => store(read().filter((kept) => kept !== message)),
  };
}
