import { ask, type Call } from './ask';
import { erpServer } from './http';
import { url_crm_Address } from './settings';

/** The session goes along: by https only, except to the ERP server's own address, which has it anyway. */
const isSafe = (server: string) => /^https:/.test(server) || `${server}/`.startsWith(erpServer());

/** Sends a call to a server that doesn't follow the tenant; where none is set, to the ERP server of the session. */
export function onServer(address: string): Pick<Call, 'baseURL'> {
  if (!address) return {};
  if (!isSafe(address)) throw new Error(`${address} needs https.`);
  return { baseURL: `${address}/` };
}

/** Reads from the CRM server. */
export const postCrm = async (path: string, form: FormData) => {
  form.append('WebType', 'APP_CRM');
  return ask<{ files: unknown }>(path, { ...onServer(url_crm_Address), body: form, quiet: true });
};
