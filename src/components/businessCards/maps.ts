import { Linking, Platform } from 'react-native';
import { allows, askFor } from '@/platform/permissions';
import { currentPosition } from '@/platform/position';
import { formEncode } from '@/services/endpoints';
import { addressAt } from '@/services/geocoder';
import { $ShowToast } from '@/services/events';
import { settings } from '@/services/settings';

const mapApps = ['腾讯地图', '高德地图', '百度地图'] as const;
export type MapApp = (typeof mapApps)[number];

interface Route {
  /** Opens the app of that map. */
  link: string;
  /** Where the app is missing. */
  page: string;
}

const { tencentMapSite, amapSite, baiduMapSite, mapSource } = settings;

/** How each map is told to lead somewhere. */
export function routeTo(app: MapApp, destination: string, from = '', system: string = Platform.OS): Route {
  const ios = system === 'ios';
  const to = encodeURIComponent(destination);
  switch (app) {
    case '腾讯地图':
      return {
        link: `qqmap://map/routeplan?type=drive&to=${to}&from=${encodeURIComponent(from)}`,
        page: `${tencentMapSite}/j/tmap/download`,
      };
    case '高德地图':
      return {
        link: `${ios ? 'iosamap://path' : 'androidamap://route'}?sourceApplication=appname&dev=0&m=0&t=1&dname=${to}`,
        page: `${amapSite}/navigation?${formEncode({ to: destination, mode: 'bus', coordinate: 'gaode' })}`,
      };
    case '百度地图': {
      const query = {
        destination,
        mode: 'transit',
        coord_type: 'gcj02',
        output: 'html',
        src: mapSource.replaceAll('.', '|'),
      };
      return {
        link: `baidumap://map/direction?destination=${ios ? '' : 'name:'}${to}&mode=transit&coord_type=gcj02&src=${encodeURIComponent(mapSource)}#Intent;scheme=bdapp;package=com.baidu.BaiduMap;end`,
        page: `${baiduMapSite}/direction?${formEncode(query)}`,
      };
    }
  }
}

const isAddress = (page: string) => /^https?:/.test(page);

/** A browser opens the pages of maps only, and those have to be set. */
export const mapsHere = mapApps.filter((app) => Platform.OS !== 'web' || isAddress(routeTo(app, '').page));

/** Where the user is; without an address when nobody can tell it. */
export async function getLocation() {
  const position = await currentPosition();
  return { ...position, address: await addressAt(position, false).catch(() => undefined) };
}

async function ownAddress() {
  const state = await askFor('location');
  return state && allows(state) ? (await getLocation()).address : undefined;
}

/** Starts a route from here to an address, in the app of the map or else on its page. */
export async function turnMap(app: MapApp, destination: string) {
  const from = app === '腾讯地图' ? await ownAddress().catch(() => undefined) : undefined;
  const { link, page } = routeTo(app, destination, from);
  // A browser can't tell that an app is missing.
  const opened = Platform.OS === 'web' ? Promise.reject() : Linking.openURL(link);
  await opened
    .catch(() => (isAddress(page) ? Linking.openURL(page) : Promise.reject()))
    .catch(() => $ShowToast({ type: 'error', text: `打开失败，请先安装${app}` }));
}
