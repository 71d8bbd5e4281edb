import { Linking } from 'react-native';
import { addressFromOutside } from '@/platform/outside';
import { canShow, openOutside } from '@/platform/WebPage';
import { openPage } from './navigation';

/** A text leads to web pages, telephone numbers and mail addresses; anything else in a link is let be. */
export function openLink(address: string): void {
  const url = addressFromOutside(address);
  if (url) openWebPage(url);
  else if (/^(tel|mailto):/i.test(address)) Linking.openURL(address).catch(() => undefined);
}

/** A browser opens a tab of its own for what can't be shown in the app: at the tap, or not at all. */
export function openWebPage(url: string): void {
  if (canShow(url)) openPage('WebLoad', { url });
  else openOutside(url);
}
