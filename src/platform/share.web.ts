import type { SharedLink } from './share';

/** Opens the system's share sheet; false where there is none. */
export async function shareLink({ title, message, url }: SharedLink): Promise<boolean> {
  if (!navigator.share) return false;
  await navigator.share({ title, text: message, url });
  return true;
}
