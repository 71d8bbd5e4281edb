import { createContext, use, useCallback, useEffect, useState } from 'react';
import { ask, type Call } from '@/services/ask';
import { rowsOf } from '@/services/rows';
import { useNewest } from '../useNewest';

export interface Figures<Content> {
  /** Absent until it has arrived. What has arrived stays when reading it anew fails. */
  content?: Content;
  /** The latest reading has failed. */
  failed: boolean;
  /** Nothing that this request has brought is there yet: `content` is absent, or of the request before. */
  waiting: boolean;
  reload: () => Promise<void>;
  /** There when nothing else is to be shown. It reads whatever has failed on the page: the cause is mostly the same. */
  retry?: () => void;
}

export type Reading = Pick<Figures<unknown>, 'failed' | 'reload'>;

/** Everything that a page reads. */
export const Readings = createContext<Set<Reading> | null>(null);

/** What a block of figures shows. Another `request` is sent at once: keep it the same as long as it asks for the same. */
export function useFigures<Content>(request: () => Promise<Content>): Figures<Content> {
  const newest = useNewest();
  const [state, setState] = useState<{ of?: typeof request; content?: Content; failed: boolean }>({
    failed: false,
  });
  const read = useCallback(
    () =>
      newest(
        request,
        (content) => setState({ of: request, content, failed: false }),
        // What another request has brought would stand for this one's.
        () =>
          setState((now) => ({
            of: request,
            failed: true,
            content: now.of === request ? now.content : undefined,
          })),
      ),
    [newest, request],
  );
  useEffect(() => void read(), [read]);

  const reload = useCallback(() => {
    setState((now) => ({ ...now, failed: false }));
    return read();
  }, [read]);
  const answered = state.of === request;
  const failed = answered && state.failed;
  const readings = use(Readings);
  useEffect(() => {
    const reading = { failed, reload };
    readings?.add(reading);
    return () => void readings?.delete(reading);
  }, [readings, failed, reload]);
  const retry = () => {
    if (!readings) void reload();
    readings?.forEach((reading) => reading.failed && void reading.reload());
  };
  return {
    content: state.content,
    failed,
    waiting: !answered || (state.content === undefined && !state.failed),
    reload,
    retry: failed && state.content === undefined ? retry : undefined,
  };
}

export type FigureRow = Readonly<Record<string, unknown>>;

export const askForRows = async (path: string, call?: Call): Promise<FigureRow[]> =>
  rowsOf(await ask(path, call));
