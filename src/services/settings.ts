import Constants from 'expo-constants';
import { Platform } from 'react-native';
import defaults from '../../settings.defaults.json';

export type Settings = Omit<typeof defaults, 'tenantServers'> & {
  /** Customer code typed at login → base address of that tenant's own server. */
  tenantServers: Record<string, string>;
};

/** Where an ERP server serves what no other server is set for. Its address ends in "/". */
const servedBy = (erpServer: string) => ({
  erpServer,
  erpWebSite: erpServer,
  productWebSite: erpServer,
  helpServer: erpServer,
  crmServer: `${erpServer}crm`,
  crmFileWebSite: `${erpServer}crm-files/`,
  geocoder: erpServer,
});

const configured: Settings = { ...defaults, ...Constants.expoConfig?.extra?.settings };

/** What isn't set follows the ERP server. */
function complete(set: Settings): Settings {
  const own = servedBy(set.erpServer);
  const given = Object.entries(set).filter(([name, value]) => name !== 'erpServer' && value !== '');
  return { ...set, ...own, ...Object.fromEntries(given) };
}

/** A page can send its session only to the server that it came from. */
function completeInBrowser(set: Settings): Settings {
  const { origin } = window.location;
  const { geocoder, crmFileWebSite, helpServer, ...own } = servedBy(`${origin}/`);
  const attendancePath = set.attendanceServer && new URL(set.attendanceServer, origin).pathname;
  return {
    ...set,
    ...own,
    // Whoever serves the page forwards it there.
    attendanceServer: attendancePath && origin + attendancePath.replace(/\/$/, ''),
    // These get no session.
    helpServer: set.helpServer || helpServer,
    geocoder: set.geocoder || geocoder,
    crmFileWebSite: set.crmFileWebSite || crmFileWebSite,
    tenantServers: {},
    tenantDomainSuffix: '',
  };
}

export const settings: Settings =
  Platform.OS === 'web' && typeof window !== 'undefined' && window.location
    ? completeInBrowser(configured)
    : complete(configured);

/** Default ERP server; a tenant's own address may take its place at login. */
export const url_Address = settings.erpServer;
/** Empty where the attendance is among the ERP server's own handlers. */
export const url_Address_Development = settings.attendanceServer;
export const url_crm_Address = settings.crmServer;
