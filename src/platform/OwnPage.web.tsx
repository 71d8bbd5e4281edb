import { useImperativeHandle, type CSSProperties } from 'react';
import type { OwnPageProps } from './OwnPage';
import { useFrameMessages } from './useFrameMessages';

export type { OwnPageHandle } from './OwnPage';

/** A page that ships with the app and fills its place. */
export function OwnPage({ ref, html, onMessage }: OwnPageProps) {
  const frame = useFrameMessages((text) => typeof text === 'string' && onMessage(text));
  useImperativeHandle(ref, () => ({
    tell(text) {
      // In Safari, a call that is returned can seem to come from the page itself, which hears the app only.
      frame.current?.contentWindow?.postMessage(text, window.origin);
    },
  }));
  return <iframe ref={frame} srcDoc={html} tabIndex={-1} aria-hidden style={style} />;
}

const style: CSSProperties = { flex: 1, border: 0 };
