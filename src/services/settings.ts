import Constants from 'expo-constants';
import { Platform } from 'react-native';
import defaults from '../../settings.defaults.json';

export type Settings = Omit<typeof defaults, 'tenantServers'> & {
  /** Customer code typed at login → base address of that tenant's own server. */
  tenantServers: Record<string, string>;
};

export const settings: Settings = { ...defaults, ...Constants.expoConfig?.extra?.settings };

if (Platform.OS === 'web' && typeof window !== 'undefined' && window.location) {
  // A page can send its session only to the server that it came from.
  const origin = `${window.location.origin}/`;
  const servers: Partial<Settings> = {
    erpServer: origin,
    erpWebSite: origin,
    productWebSite: origin,
    helpServer: origin,
    attendanceServer: `${origin}services_app`,
    crmServer: `${origin}crm`,
    geocoder: settings.geocoder || origin,
  };
  Object.assign(settings, servers, { tenantServers: {}, tenantDomainSuffix: '' });
}

/** Default ERP server; a tenant's own address may take its place at login. */
export const url_Address = settings.erpServer;
export const url_Address_Development = settings.attendanceServer;
export const url_crm_Address = settings.crmServer;
