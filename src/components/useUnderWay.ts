import { useEffect, useEffectEvent, useState } from 'react';
import { begin, begun } from '@/services/underWay';

/**
 * One thing at a time on a subject. The page rests until `follow` is through with its end, and so does one that its user has
 * opened since; after a failure there is no result.
 */
export function useUnderWay<Result>(subject: string, follow: (result?: Result) => unknown) {
  // Asked for again later, it might have ended, and the page would rest for ever.
  const [earlier] = useState(() => begun<Result>(subject));
  const [resting, setResting] = useState(!!earlier);
  const end = async (work: Promise<Result>) => {
    try {
      await follow(await work.catch(() => undefined));
    } finally {
      setResting(false);
    }
  };
  const endEarlier = useEffectEvent(end);
  useEffect(() => {
    if (earlier) void endEarlier(earlier);
  }, [earlier]);

  /** Gives nothing when it can't begin yet. */
  const start = (work: () => Promise<Result>) => {
    const started = begin(subject, work);
    if (!started) return undefined;
    setResting(true);
    void end(started);
    return started;
  };
  return [resting, start] as const;
}
