import { useCallback, useEffect, useState } from 'react';
import { useLoader, type Freshness, type Loader } from '../useLoader';
import { useSteady } from '@/platform/useSteady';

export interface ShownRecord<Id, Content> extends Pick<
  Loader<Id, Content>,
  'content' | 'failed' | 'reason' | 'reload' | 'retry' | 'patch'
> {
  id: Id;
  /** Goes on to another record, whose content is there already. */
  show: (id: Id, content: Content) => void;
}

interface Options extends Freshness {
  /** Whoever opens the page for the same record anew gives another one: it is read again. */
  opening?: unknown;
}

/** A record on screen: the one with this id, until `show` has moved on to another. Without an id there is none. */
export function useRecord<Id extends string | number | undefined, Content>(
  id: Id,
  load: (id: NonNullable<Id>, again: boolean) => Promise<Content>,
  { opening, ...freshness }: Options,
): ShownRecord<Id, Content> {
  const { of, content, failed, reason, read, reload, retry, patch, show } = useLoader<Id, Content>(freshness);
  const request = useSteady(load);
  const loadOf = useCallback((wanted: Id) => (again: unknown) => request(wanted!, !!again), [request]);

  const [shown, setShown] = useState({ id, given: id, opening });
  if (shown.given !== id || shown.opening !== opening) setShown({ id, given: id, opening });
  useEffect(() => {
    if (id !== undefined) void read(id, loadOf(id));
  }, [read, loadOf, id, opening]);

  const isIts = of === shown.id;
  return {
    id: shown.id,
    content: isIts ? content : undefined,
    failed: isIts && failed,
    reason: isIts ? reason : undefined,
    reload,
    retry: isIts ? retry : undefined,
    patch,
    show: useCallback(
      (next, there) => {
        show(next, there, loadOf(next));
        setShown((now) => ({ ...now, id: next }));
      },
      [show, loadOf],
    ),
  };
}
