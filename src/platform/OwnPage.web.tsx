import { useImperativeHandle, useLayoutEffect, useRef, type CSSProperties } from 'react';
import type { OwnPageProps } from './OwnPage';

export type { OwnPageHandle } from './OwnPage';

/** A page that ships with the app and fills its place. */
export function OwnPage({ ref, html, onMessage }: OwnPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({
    tell: (text) => frame.current?.contentWindow?.postMessage(text, window.origin),
  }));
  // Before the page can run: it speaks first.
  useLayoutEffect(() => {
    const hear = ({ source, data }: MessageEvent) => {
      if (source === frame.current?.contentWindow && typeof data === 'string') onMessage(data);
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, [onMessage]);
  return <iframe ref={frame} srcDoc={html} tabIndex={-1} aria-hidden style={style} />;
}

const style: CSSProperties = { flex: 1, border: 0 };
