import { useLayoutEffect, useRef, type RefObject } from 'react';
import { useSteady } from './useSteady';

/** Hears, in a browser, what the page in the frame with this ref posts. */
export function useFrameMessages(hear: (message: unknown) => void): RefObject<HTMLIFrameElement | null> {
  const frame = useRef<HTMLIFrameElement>(null);
  const take = useSteady(hear);
  // Before the page can run: it may speak first.
  useLayoutEffect(() => {
    const listen = ({ source, data }: MessageEvent) => {
      if (source && source === frame.current?.contentWindow) take(data);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [take]);
  return frame;
}
