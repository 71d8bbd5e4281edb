import { useCallback, useEffect, useState } from 'react';
import { useNewest } from '../useNewest';
import { useSteady } from '../useSteady';

export interface Loaded<Content> {
  /** Absent until it has arrived. What has arrived stays when reading it anew fails. */
  content?: Content;
  /** The latest reading has failed. */
  failed: boolean;
}

export interface ShownRecord<Id, Content> extends Loaded<Content> {
  id: Id;
  /** Reads it anew, also after a failure. */
  reload: () => Promise<void>;
  /** There after a failure only: the same, for whoever offers it. */
  retry?: () => Promise<void>;
  /** Changes what is shown, once the server has taken the change. */
  patch: (change: (content: Content) => Content) => void;
  /** Goes on to another record, whose content is there already. */
  show: (id: Id, content: Content) => void;
}

/**
 * A record on screen: the one with this id, until `show` has moved on to another. It is read when the page opens, and again
 * for each `opening`, which whoever opens the page gives it anew. Without an id there is none.
 */
export function useRecord<Id extends string | number | undefined, Content>(
  id: Id,
  load: (id: NonNullable<Id>) => Promise<Content>,
  opening?: unknown,
): ShownRecord<Id, Content> {
  const newest = useNewest();
  const request = useSteady(load);

  const [shown, setShown] = useState<{ id: Id } & Loaded<Content>>({ id, failed: false });
  const [given, setGiven] = useState({ id, opening });
  if (given.id !== id || given.opening !== opening) {
    setGiven({ id, opening });
    if (shown.id !== id) setShown({ id, failed: false });
  }

  const read = useCallback(
    async (wanted: Id) => {
      if (wanted === undefined) return;
      const settle = (outcome: Loaded<Content>) =>
        setShown((now) => (now.id === wanted ? { ...now, ...outcome } : now));
      await newest(
        () => request(wanted as NonNullable<Id>),
        (content) => settle({ content, failed: false }),
        () => settle({ failed: true }),
      );
    },
    [newest, request],
  );
  useEffect(() => void read(id), [read, id, opening]);

  const { id: current } = shown;
  const reload = useCallback(() => {
    setShown((now) => (now.failed ? { ...now, failed: false } : now));
    return read(current);
  }, [read, current]);
  return {
    ...shown,
    reload,
    retry: shown.failed ? reload : undefined,
    patch: useCallback(
      (change) =>
        setShown((now) => (now.content === undefined ? now : { ...now, content: change(now.content) })),
      [],
    ),
    show: useCallback(
      (next, content) => {
        // What is still on its way belongs to the record before.
        void newest(
          async () => content,
          () => undefined,
        );
        setShown({ id: next, content, failed: false });
      },
      [newest],
    ),
  };
}
