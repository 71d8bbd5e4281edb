import { useCallback, useEffect, useState } from 'react';

/** A right that the server grants. What is asked for meanwhile is shown once it has: `afterGrant(reply)`. */
export function useRight(ask: () => Promise<boolean>) {
  const [asked, setAsked] = useState(ask);
  const [refused, setRefused] = useState<'by the server' | 'for want of an answer'>();
  useEffect(() => {
    let open = true;
    asked.then(
      (granted) => open && !granted && setRefused('by the server'),
      () => open && setRefused('for want of an answer'),
    );
    return () => {
      open = false;
    };
  }, [asked]);

  return {
    refused: refused !== undefined,
    /** After a refusal that the server has never pronounced. */
    askAgain:
      refused === 'for want of an answer'
        ? () => {
            setRefused(undefined);
            setAsked(ask());
          }
        : undefined,
    afterGrant: useCallback(
      async <Reply>(reply: Promise<Reply>): Promise<Reply> => {
        const [content, granted] = await Promise.all([reply, asked]);
        if (!granted) throw new Error('No right to see this');
        return content;
      },
      [asked],
    ),
  };
}
