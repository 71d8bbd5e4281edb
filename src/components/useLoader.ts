import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { reasonIn } from '@/services/ask';
import { AppEvents } from '@/services/events';
import { quietly } from '@/services/http';
import { retryOf, useReadings, type Retry } from './readings';
import { shared } from './shared';
import { useNewest } from './useNewest';
import { useStale, type Cause } from './useStale';

export interface Freshness {
  /** Beginnings of the paths whose changes make it out of date, whichever page sends them. */
  changes: readonly string[];
  /**
   * Nothing else does: the user edits what has arrived, or it is read again with what it belongs to. Else it is also read when
   * its page comes back to the front.
   */
  lasting?: boolean;
  /** For how many milliseconds it stands when the user comes back and nothing has happened: a minute, unless said otherwise. */
  stands?: number;
  /** Whether a pull reads it, wherever on the page that begins: all that doesn't last, unless said otherwise. */
  pulled?: boolean;
}

/** Read once: the user edits what arrives, or nothing in a day's work changes it. */
export const once: Freshness = { changes: [], lasting: true };

/** `again` says why, where the user hasn't asked for it: nothing on the screen shall tell. */
export type Load<Content> = (again: Cause | false) => Promise<Content>;

interface Outcome<Of, Content> {
  /** What has been read: a record's id, a request. */
  of?: Of;
  /** Absent until it has arrived. What has arrived stays when reading it anew fails. */
  content?: Content;
  /** The latest reading has failed. */
  failed: boolean;
  /** What it was rejected with: a text is the server's own word. */
  reason?: unknown;
}

export interface Loader<Of, Content> extends Outcome<Of, Content> {
  /** Reads something. What is on its way is dropped. */
  read: (of: Of, load: Load<Content>) => Promise<void>;
  /** Reads the same anew, also after a failure. */
  reload: () => Promise<void>;
  /** There after a failure only. */
  retry?: Retry;
  /** Changes what is shown, once the server has taken the change. */
  patch: (change: (content: Content) => Content) => void;
  /** Shows what is there already. */
  show: (of: Of, content: Content, load: Load<Content>) => void;
}

interface Sent<Of, Content> {
  of: Of;
  load: Load<Content>;
  at: number;
  /** As much had happened by then. */
  news: number;
  /** Why it has been read anew the last time. */
  again?: Cause | false;
  state: 'under way' | 'there' | 'failed';
  /** Until whatever runs now is done: several causes of the same moment are one. */
  done?: Promise<void>;
}

/** A change that the user has made must show: a reading after it that fails is tried again so often, and after that time. */
const repeats = { most: 2, pause: 3000 };

/** The user's own doing, the weightiest first. */
const own: readonly unknown[] = ['creation', 'change'] satisfies Cause[];

/**
 * Counts what the user has changed, on whichever page, and been told of, and how often he has left the app: who knows what he does
 * elsewhere.
 */
let news = 0;
const noteNews = () => {
  news++;
};
for (const event of ['Sent', 'Created', 'Written', 'Noticed'] as const)
  AppEvents.addListener(event, noteNews);
AppState.addEventListener('change', (state) => state === 'background' && noteNews());

/**
 * What pages read with; `useRecord`, `useRequest` and `usePages` are its words. The newest answer only is applied. What may be
 * out of date is read again unseen, so that no page has to think of it.
 */
export function useLoader<Of, Content>({
  changes,
  lasting = false,
  stands = 60_000,
  pulled = !lasting,
}: Freshness): Loader<Of, Content> {
  const newest = useNewest();
  const [outcome, setOutcome] = useState<Outcome<Of, Content>>({ failed: false });
  const latest = useRef<Sent<Of, Content>>(undefined);
  const standing = useRef<Sent<Of, Content>>(undefined);

  const repeating = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(repeating.current), []);

  const send = useCallback(
    function send(of: Of, load: Load<Content>, again: Cause | false, left = repeats.most): Promise<void> {
      clearTimeout(repeating.current);
      const sent: Sent<Of, Content> = { of, load, at: Date.now(), news, again, state: 'under way' };
      latest.current = sent;
      const run = () =>
        newest(
          () => load(again),
          (content) => {
            sent.state = 'there';
            standing.current = sent;
            setOutcome((now) => {
              const same = shared(now.content, content);
              const isNew = now.failed || !Object.is(now.of, of) || now.content !== same;
              return isNew ? { of, content: same, failed: false } : now;
            });
          },
          (reason) => {
            const shown = standing.current;
            const isShown = shown !== undefined && Object.is(shown.of, of);
            // What is shown is what will be read again.
            latest.current = isShown ? shown : sent;
            latest.current.state = 'failed';
            latest.current.again = again;
            if (own.includes(again) && left)
              repeating.current = setTimeout(() => void send(of, load, again, left - 1), repeats.pause);
            if (isShown) setOutcome((now) => (again || now.failed ? now : { ...now, failed: true, reason }));
            else {
              standing.current = undefined;
              setOutcome({ of, failed: true, reason });
            }
          },
        );
      sent.done = again ? quietly(run) : run();
      queueMicrotask(() => delete sent.done);
      return sent.done;
    },
    [newest],
  );

  const actions = useMemo(() => {
    const read = (of: Of, load: Load<Content>) => {
      setOutcome((now) => (now.failed ? { ...now, failed: false, reason: undefined } : now));
      return send(of, load, false);
    };
    return {
      read,
      reload: async () => {
        const { current } = latest;
        if (current) await (current.done ?? read(current.of, current.load));
      },
      patch: (change: (content: Content) => Content) =>
        setOutcome((now) => (now.content === undefined ? now : { ...now, content: change(now.content) })),
      show: (of: Of, content: Content, load: Load<Content>) => {
        // What is still on its way belongs to what was shown before.
        void newest(
          async () => content,
          () => undefined,
        );
        clearTimeout(repeating.current);
        latest.current = standing.current = { of, load, at: Date.now(), news, state: 'there' };
        setOutcome({ of, content, failed: false });
      },
    };
  }, [newest, send]);

  useStale(changes, (cause) => {
    const { current } = latest;
    if (!current || current.done) return;
    const { of, load, at, state } = current;
    const pending = state !== 'there' && current.again;
    // A clock may have been set back.
    const isOld = current.news !== news || Math.abs(Date.now() - at) >= stands;
    const isWanted = {
      creation: true,
      change: true,
      return: state === 'failed' || (!lasting && state === 'there' && isOld),
      network: state === 'failed',
    }[cause];
    // What a change has made out of date is so until it has been read.
    const again = own.find((one) => one === cause || one === pending) as Cause | undefined;
    if (isWanted) void send(of, load, again ?? cause);
  });

  const { reload } = actions;
  const { failed, reason } = outcome;
  const readings = useReadings();
  useEffect(() => {
    // What the user sees to have failed may be on its way again, unseen.
    const reading = { hasFailed: () => failed || latest.current?.state === 'failed', reload, pulled };
    readings.add(reading);
    return () => void readings.delete(reading);
  }, [readings, reload, pulled, failed]);
  const retry = useMemo(
    () => (failed ? retryOf(readings, reasonIn(reason)) : undefined),
    [readings, failed, reason],
  );
  return { ...outcome, ...actions, retry };
}
