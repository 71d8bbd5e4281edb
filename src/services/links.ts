import { Linking } from 'react-native';
import { openPage } from './navigation';

/** A text leads to web pages, telephone numbers and mail addresses; anything else in a link is let be. */
export function openLink(address: string): void {
  if (/^https?:/i.test(address)) openPage('WebLoad', { url: address });
  else if (/^(tel|mailto):/i.test(address)) Linking.openURL(address).catch(() => undefined);
}
