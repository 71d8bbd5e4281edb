import { isForeign } from './ForeignPicture';
import type { FrameProps } from './Frame';
import { asAttribute, pageAround } from './markup';

const rights = 'allow-scripts allow-popups allow-forms allow-presentation';
const allowed = 'autoplay; fullscreen; encrypted-media; picture-in-picture';

/** A page of another server keeps its own storage, but may not send the browser on to ours, where it would be the app's. */
const around = (uri: string) =>
  pageAround(
    `src="${asAttribute(uri)}" sandbox="${rights} allow-same-origin" allow="${allowed}" allowfullscreen`,
    new URL(uri).origin,
  );

/** A page of another address inside one of the app. It may play its media without a tap. */
export function Frame({ uri, title, width, height }: FrameProps) {
  // A page of the app's own server would reach the app's session and storage.
  const source = isForeign(uri) ? { srcDoc: around(uri) } : { src: uri, sandbox: rights };
  return <iframe {...source} title={title} allow={allowed} style={{ width, height, border: 0 }} />;
}
