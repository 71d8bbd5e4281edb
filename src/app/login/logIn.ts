import type { ToastMessage } from '@/services/events';
import { erpServer } from '@/services/http';
import { login, setLoginStatus, setLogout, type LoginFields } from '@/services/session';
import { settings, url_Address } from '@/services/settings';
import type { LoginReply } from '@/services/state/login';
import { DOMAIN, readItem, setItem_Ls, USERINFO } from '@/services/storage';

/** Customer code → the server that its users log in to. */
const TenantDomainTable: Record<string, string> = settings.tenantServers;

const isTenant = (code: string) => Object.hasOwn(TenantDomainTable, code);

/** Sends the next login to this customer's server. */
export function setDomainFn(code: string): void {
  setItem_Ls(DOMAIN, isTenant(code) ? TenantDomainTable[code] : url_Address).catch(() => undefined);
}

const failure: ToastMessage = { type: 'error', text: '登录失败，请重试！' };

const succeeded = (reply?: LoginReply) => reply?.Msg?.includes('登录成功') ?? false;
const refusal = (reply?: LoginReply): ToastMessage =>
  reply?.Msg ? { type: 'error', text: reply.Msg } : failure;

/** A tenant may have a server of its own, named in the login reply; the password goes there next. */
function ownServer(name: string): string {
  if (!/^[a-z\d.-]+$/i.test(name)) throw new Error(`Not the name of a host: ${name}`);
  return `https://${name}${settings.tenantDomainSuffix}`;
}

async function logInTwice(fields: LoginFields, customerCode: string): Promise<ToastMessage> {
  const first = await login(fields);
  if (!succeeded(first)) return refusal(first);
  if (!first.app_token) return failure;
  if (!first.app_role) return { type: 'warning', text: '请先设置岗位' };

  const formerServer = erpServer();
  const hasOwnServer = first.ssl_app && settings.tenantDomainSuffix && !isTenant(customerCode);
  const server = hasOwnServer ? ownServer(first.ssl_app!) : formerServer;
  await setItem_Ls(DOMAIN, server);
  setLoginStatus(first);

  const second = await login(fields).catch(() => undefined);
  if (!second || !succeeded(second)) {
    // Else the first session would let him in at the next start.
    setLogout();
    await setItem_Ls(DOMAIN, formerServer);
    return refusal(second);
  }
  setLoginStatus(second);
  return (await readItem(USERINFO)) ? { type: 'success', text: second.Msg } : failure;
}

/** Gives the message for the user; the login has gone through when it tells of a success. */
export const logIn = (fields: LoginFields, customerCode: string): Promise<ToastMessage> =>
  logInTwice(fields, customerCode).catch(() => failure);
