import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useNewest } from '@/components/useNewest';
import { useSlice } from '@/services/state';

/** Runs when the home page comes to the front, and when it is refreshed there. Nothing runs while `wanted` is false. */
export function useInFront(run: (isFirst: boolean) => void, wanted = true): void {
  const isInFront = useIsFocused() && wanted;
  const refresh = useSlice('HomeRefresh');
  const times = useRef(0);
  const act = useEffectEvent(run);
  useEffect(() => {
    if (isInFront) act(times.current++ === 0);
  }, [isInFront, refresh]);
}

interface Live<Content> {
  content?: Content;
  /** Nothing has arrived, and the latest reading has failed. */
  failed: boolean;
  reload: () => void;
}

/**
 * What a block of the home shows: read when the page comes to the front. Until then, and when reading it fails, what it
 * has shown last stays. Another `request` is sent at once.
 */
export function useLive<Content>(request: () => Promise<Content>, wanted = true): Live<Content> {
  const newest = useNewest();
  const [shown, setShown] = useState<{ of: typeof request; content?: Content }>();
  const load = () =>
    void newest(
      request,
      (content) => setShown({ of: request, content }),
      () => setShown((now) => (now?.of === request ? now : { of: request })),
    );
  useInFront(load, wanted);

  const asked = useRef(request);
  const loadOther = useEffectEvent(load);
  useEffect(() => {
    if (asked.current !== request) loadOther();
    asked.current = request;
  }, [request]);

  const content = shown?.of === request ? shown.content : undefined;
  const reload = () => {
    setShown(undefined);
    load();
  };
  return { content, failed: shown?.of === request && content === undefined, reload };
}
