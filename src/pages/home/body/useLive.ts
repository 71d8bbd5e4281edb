import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useNewest } from '@/components/useNewest';
import { useSteady } from '@/components/useSteady';
import { painted } from '@/platform/painted';
import { useSlice } from '@/services/state';

/** Runs when the home page comes to the front, and when it is refreshed there. Nothing runs while `wanted` is false. */
export function useInFront(run: (isFirst: boolean) => void, wanted = true): void {
  const refresh = useSlice('HomeRefresh');
  const times = useRef(0);
  const act = useSteady(run);
  // In place of asking whether the page is in front: that would draw all its blocks anew whenever another comes.
  useFocusEffect(
    useCallback(() => {
      if (!wanted) return;
      let inFront = true;
      void painted().then(() => inFront && act(times.current++ === 0));
      return () => {
        inFront = false;
      };
      // Each refresh runs it again.
      // eslint-disable-next-line react-hooks/exhaustive-deps
    }, [wanted, refresh, act]),
  );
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
