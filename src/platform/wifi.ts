import NetInfo from '@react-native-community/netinfo';

export interface WifiInfo {
  BSSID: string;
  SSID: string;
}

// It would also ask a foreign address, again and again, whether there is an internet.
NetInfo.configure({ shouldFetchWiFiSSID: true, reachabilityShouldRun: () => false });

/** What phones answer that may not tell. */
const untold = ['02:00:00:00:00:00', '<unknown ssid>'];

const told = (text: string | null | undefined) => (text && !untold.includes(text) ? text : '');

/** The network that the phone is in. What it can't or may not tell is empty. */
export async function currentWifi(): Promise<WifiInfo> {
  const { type, details } = await NetInfo.fetch('wifi');
  if (type !== 'wifi') return { BSSID: '', SSID: '' };
  return { BSSID: told(details?.bssid), SSID: told(details?.ssid) };
}
