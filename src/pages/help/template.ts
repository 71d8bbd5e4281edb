import { addressFromOutside } from '@/platform/outside';
import { FetchPost } from '@/services/http';
import { settings } from '@/services/settings';

/** An article, and the address of its video where it has one. */
export interface HelpTemplate {
  html: string;
  VideoUri: string;
}

/** Pictures, links and videos of the articles complete this one. */
export const helpServer = settings.helpServer;

export async function helpTemplate(key: string): Promise<HelpTemplate> {
  const address = `${helpServer}help/template/${encodeURIComponent(key)}`;
  // Articles are for everyone: whoever serves them learns nothing about the session.
  const reply = await FetchPost<{ data?: Partial<HelpTemplate> }>(address, undefined, {
    credentials: 'omit',
  });
  const { html, VideoUri } = reply.data ?? {};
  if (typeof html !== 'string') throw new Error(`No help template "${key}"`);
  return { html, VideoUri: (VideoUri && addressFromOutside(VideoUri, helpServer)) || '' };
}
