import { PASSWORD } from '../sandbox/sessions';
import { appRoleMap, type LoginReply, type Role } from '@/services/state/login';

/** What the browser holds when somebody of this role is logged in. */
export async function sessionOf(address: string, role: Role) {
  const form = new URLSearchParams({ Mobile: '13800000000', UserNo: role, Password: PASSWORD, YZM: '' });
  const login = { method: 'POST', body: form };
  const reply = await fetch(`${address}/services_app/_login.ashx?action=Login`, login);
  const user = (await reply.json()) as LoginReply;
  const value = JSON.stringify({ ...user, role: appRoleMap[user.app_role ?? ''] });
  return { cookies: [], origins: [{ origin: address, localStorage: [{ name: 'userinfo', value }] }] };
}
