import type { CSSProperties } from 'react';
import { isForeign } from './ForeignPicture';
import { asAttribute, contentPolicy } from './markup';
import { useFrameMessages } from './useFrameMessages';
import type { VideoProps } from './Video';

/** As a picture of another server: what it may lead on to gets no session. */
const around = (uri: string) =>
  `${contentPolicy(`media-src ${new URL(uri).origin}`)}
  <script>document.addEventListener('error', () => parent.postMessage('failed', '*'), true)</script>
  <body style="margin:0"><video src="${asAttribute(uri)}" autoplay playsinline controls
    style="display:block;width:100vw;height:100vh;object-fit:contain"></video>`;

function ForeignVideo({ uri, onError }: VideoProps) {
  return (
    <iframe
      ref={useFrameMessages(() => onError())}
      title="视频"
      srcDoc={around(uri)}
      sandbox="allow-scripts"
      allow="autoplay; fullscreen"
      style={frame}
    />
  );
}

/** Plays a video with the browser's controls. */
export function Video({ uri, inline = false, onError }: VideoProps) {
  if (isForeign(uri)) return <ForeignVideo uri={uri} onError={onError} />;
  return <video src={uri} autoPlay loop={!inline} playsInline controls onError={onError} style={style} />;
}

const style: CSSProperties = { width: '100%', height: '100%', objectFit: 'contain' };

const frame: CSSProperties = { width: '100%', height: '100%', border: 0 };
