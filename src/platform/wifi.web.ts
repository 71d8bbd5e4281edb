import type { WifiInfo } from './wifi';

export type { WifiInfo };

/** No browser tells its network. The sandbox stands in for the office's. */
export async function currentWifi(): Promise<WifiInfo> {
  const { BSSID = '', SSID = '' } = await fetch('/sandbox/wifi')
    .then((reply) => reply.json() as Promise<Partial<WifiInfo>>)
    .catch((): Partial<WifiInfo> => ({}));
  return { BSSID, SSID };
}
