import { Linking } from 'react-native';
import { addressFromOutside } from '@/platform/outside';
import { openPage } from './navigation';

/** A text leads to web pages, telephone numbers and mail addresses; anything else in a link is let be. */
export function openLink(address: string): void {
  const url = addressFromOutside(address);
  if (url) openPage('WebLoad', { url });
  else if (/^(tel|mailto):/i.test(address)) Linking.openURL(address).catch(() => undefined);
}
