import { useState } from 'react';
import type { ForeignPictureProps } from './ForeignPicture';
import { asAttribute, contentPolicy } from './markup';
import { useFrameMessages } from './useFrameMessages';

export const isForeign = (address: string) => new URL(address).origin !== window.location.origin;

const page = (uri: string, alt: string) =>
  `${contentPolicy(`img-src ${new URL(uri).origin}`)}
  <script>document.addEventListener('load', ({ target }) => parent.postMessage([target.naturalWidth, target.naturalHeight], '*'), true)</script>
  <body style="margin:0"><img src="${asAttribute(uri)}" alt="${asAttribute(alt)}" style="display:block;width:100%">`;

/**
 * A picture of another server, which may send the browser on to ours: from a page of the app that request would carry the
 * session. A frame without an origin has none; Safari sends it all the same, so the picture has to come from where it is said to.
 */
export function ForeignPicture({ uri, alt = '', width, room }: ForeignPictureProps) {
  const [[ownWidth, ownHeight], setSize] = useState<number[]>([0, 0]);
  const frame = useFrameMessages((size) => Array.isArray(size) && setSize(size.map(Number)));
  const wanted = parseFloat(String(width)) * (String(width).includes('%') ? room / 100 : 1);
  const shown = Math.min(wanted || ownWidth || room, room);
  return (
    <iframe
      ref={frame}
      title={alt}
      srcDoc={page(uri, alt)}
      sandbox="allow-scripts"
      style={{
        width: shown,
        height: ownWidth ? (shown * ownHeight) / ownWidth : 24,
        border: 0,
        pointerEvents: 'none',
      }}
    />
  );
}
