import { ask, type Call } from './ask';
import { url_crm_Address } from './settings';

/** The session goes along: by https only, except to the own machine, where the sandbox runs. */
const isSafe = (server: string) => /^https:|^http:\/\/(localhost|127\.0\.0\.1|10\.0\.2\.2)[:/]/.test(server);

/** Sends a call to a server that doesn't follow the tenant. */
export function onServer(address: string): Pick<Call, 'baseURL'> {
  if (!isSafe(address)) throw new Error(`${address} needs https.`);
  return { baseURL: `${address}/` };
}

/** Reads from the CRM server. */
export const postCrm = async (path: string, form: FormData) => {
  form.append('WebType', 'APP_CRM');
  return ask<{ files: unknown }>(path, { ...onServer(url_crm_Address), body: form, quiet: true });
};
