import type { CSSProperties } from 'react';
import type { VideoProps } from './Video.types';

/** Plays a video with the browser's controls. */
export function Video({ uri, inline = false, onError }: VideoProps) {
  return <video src={uri} autoPlay loop={!inline} playsInline controls onError={onError} style={style} />;
}

const style: CSSProperties = { width: '100%', height: '100%', objectFit: 'contain' };
