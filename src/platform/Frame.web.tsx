import type { FrameProps } from './Frame.types';

const rights = 'allow-scripts allow-popups allow-forms allow-presentation';

/** A page of another address inside one of the app. It may play its media without a tap. */
export function Frame({ uri, title, width, height }: FrameProps) {
  // A page of the app's own server would reach the app's session and storage.
  const isOurs = new URL(uri, window.location.href).origin === window.location.origin;
  return (
    <iframe
      src={uri}
      title={title}
      sandbox={isOurs ? rights : `${rights} allow-same-origin`}
      allow="autoplay; fullscreen; encrypted-media; picture-in-picture"
      style={{ width, height, border: 0 }}
    />
  );
}
