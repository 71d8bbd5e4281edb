import { useCallback, useEffect, useState } from 'react';
import { unlessRefused } from '@/services/session';
import type { BillQuery, BillRecord } from './requests';

/** The document on screen. */
export interface BillOnScreen extends BillQuery {
  /** Grows whenever what belongs to the document is to be read anew; 0 until the server has let the user in. */
  reading: number;
}

export interface Answer<Content> {
  /** Absent until it has arrived. What has arrived stays when reading it anew fails. */
  content?: Content;
  failed: boolean;
  retry: () => void;
}

/**
 * What the server says about the document on screen. An answer about a document that the user has left, or to a request
 * that a newer one has followed, is dropped. Without a request there is none.
 */
export function useAnswer<Reply, Content>(
  request: ((call: { Query: BillQuery }) => Promise<Reply>) | undefined,
  read: (reply: Reply) => Content,
  { BillID, BillPage, reading }: BillOnScreen,
): Answer<Content> {
  const [answer, setAnswer] = useState<{ BillID: BillQuery['BillID']; content?: Content }>();
  const [tries, setTries] = useState(0);

  useEffect(() => {
    if (!request || !reading) return;
    let wanted = true;
    request({ Query: { BillID, BillPage } })
      .then((reply) => {
        if (wanted) setAnswer({ BillID, content: read(unlessRefused(reply) as Reply) });
      })
      .catch(() => {
        if (wanted) setAnswer((last) => (last?.BillID === BillID ? last : { BillID }));
      });
    return () => {
      wanted = false;
    };
  }, [request, read, BillID, BillPage, reading, tries]);

  const retry = useCallback(() => {
    setAnswer(undefined);
    setTries((count) => count + 1);
  }, []);
  const here = answer?.BillID === BillID ? answer : undefined;
  return { content: here?.content, failed: here !== undefined && here.content === undefined, retry };
}

/** The form in which `LoadingPlaceholder` takes a list. */
export const placeholderFor = ({ content, failed, retry }: Answer<BillRecord[]>) => ({
  data: content ?? [],
  isEmpty: content?.length === 0,
  onRetry: failed ? retry : undefined,
});
