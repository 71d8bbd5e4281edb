import { useEffect } from 'react';
import type { Retry } from './readings';
import { useLoader, type Freshness, type Load, type Loader } from './useLoader';

export interface Requested<Content> extends Pick<
  Loader<unknown, Content>,
  'content' | 'failed' | 'reload' | 'patch'
> {
  /** Nothing that this request has brought is there yet: `content` is absent, or of the request before. */
  waiting: boolean;
  /** There when nothing else is to be shown. */
  retry?: Retry;
}

/** Most are figures, made of what the whole company does: no path tells of all its changes. */
const ofAll: Freshness = { changes: [] };
const resting: Freshness = { changes: [], lasting: true };

/**
 * What a request brings. Another `request` is sent at once: keep it the same as long as it asks for the same. Without one, what
 * has been shown last stays.
 */
export function useRequest<Content>(
  request: Load<Content> | undefined,
  freshness = ofAll,
): Requested<Content> {
  const { of, content, failed, read, reload, retry, patch } = useLoader<Load<Content>, Content>(
    request ? freshness : resting,
  );
  useEffect(() => {
    if (request) void read(request, request);
  }, [read, request]);
  const hasFailed = of === request && failed;
  return {
    content,
    failed: hasFailed,
    waiting: of !== request || (content === undefined && !failed),
    reload,
    patch,
    retry: hasFailed && content === undefined ? retry : undefined,
  };
}
