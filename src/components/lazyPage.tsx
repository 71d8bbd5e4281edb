import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import {
  startTransition,
  useEffect,
  useEffectEvent,
  useState,
  type ComponentType,
  type FunctionComponent,
} from 'react';
import { still } from '@/platform/still';
import { PageLoading } from './PageLoading';

interface Preloadable {
  /** Loads the code ahead of the page, which then shows at once. */
  preload: () => Promise<unknown>;
}

export type LazyPage<Props = object> = FunctionComponent<Props> &
  Preloadable & {
    /** Sends the first request of a page that is about to open, if its code is there. */
    ahead: (props: Props) => void;
    /** Whether it is drawn already, and asks when it needs to. */
    isThere: () => boolean;
  };

/** A page may send its first request `ahead` of being drawn. */
export type PageScreen<Props = object> = ComponentType<Props> & { ahead?: (props: Props) => void };

/**
 * A component whose code is loaded when it is first shown. React's own `lazy` (react 19.3.0) would hold the page back:
 * it suspends even what has been loaded, and leaves a placeholder standing for 300 ms once it has shown one.
 */
export function lazyPage<Props extends object>(
  load: () => Promise<{ default: PageScreen<Props> }>,
): LazyPage<Props> {
  let page: PageScreen<Props> | undefined;
  let shown = 0;
  const preload = async () => {
    page ??= (await load()).default;
  };

  function Lazy(props: Props) {
    const [Page, setPage] = useState(() => page);
    const [failure, setFailure] = useState<{ reason: unknown }>();
    useEffect(() => {
      shown++;
      return () => {
        shown--;
      };
    }, []);
    const arrive = useEffectEvent(() => {
      page?.ahead?.(props);
      // Drawn in pieces, so that the request leaves before it is done.
      startTransition(() => setPage(() => page));
    });
    useEffect(() => {
      if (!Page)
        preload().then(
          () => arrive(),
          (reason) => setFailure({ reason }),
        );
    }, [Page]);
    if (failure) throw failure.reason;
    return Page ? <Page {...props} /> : <PageLoading />;
  }
  return Object.assign(Lazy, {
    preload,
    ahead: (props: Props) => page?.ahead?.(props),
    isThere: () => shown > 0,
  });
}

/** Whether the page has been opened. One that is drawn out of sight before has nothing to show yet, and asks for nothing. */
export function useOpened(): boolean {
  const inFront = useIsFocused();
  const [opened, setOpened] = useState(inFront);
  if (inFront && !opened) setOpened(true);
  return opened;
}

/** Ends once the page has been opened. What waits for it isn't drawn anew by that. */
export function useOpening(): Promise<void> {
  const [[opening, open]] = useState(openPromise);
  useFocusEffect(open);
  return opening;
}

/** A promise, and what fulfils it. */
export function openPromise(): [Promise<void>, () => void] {
  let end = () => {};
  return [new Promise((resolve) => (end = resolve)), () => end()];
}

/** Until there is nothing to draw. Some browsers don't tell, others not before the next frame, however late that comes. */
const idle = () =>
  new Promise<unknown>((resolve) =>
    'requestIdleCallback' in globalThis
      ? requestIdleCallback(resolve, { timeout: 300 })
      : setTimeout(resolve, 200),
  );

/** Makes ready, one after the other, the pages that the user is likely to open next, once the one in front has been drawn. */
export function prepare(pages: readonly Preloadable[]) {
  let wanted = true;
  const timer = setTimeout(async () => {
    for (const page of pages) {
      await still();
      await idle();
      if (wanted) await page.preload().catch(() => undefined);
    }
  }, 1000);
  return () => {
    wanted = false;
    clearTimeout(timer);
  };
}
