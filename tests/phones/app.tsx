import { act, cleanup, render, screen } from '@testing-library/react-native';
import { stringify } from 'node:querystring';
import { App } from '@/app/App';
import { createPubsub } from '@/platform/pubsub';
import { leaveChannels } from '@/services/channel';
import { ErpHttpClient, plain } from '@/services/http';
import { setLoginStatus } from '@/services/session';
import type { Role, UserInfo } from '@/services/state/login';
import { DOMAIN, setItem_Ls } from '@/services/storage';
import { fetch, underWay } from './network';

const server = `${process.env.SANDBOX}/`;
const encoded = { 'Content-Type': 'application/x-www-form-urlencoded' };

/** The presets have the form of a browser. */
const encode = (body?: string | FormData) =>
  body instanceof FormData ? stringify(Object.fromEntries(body as unknown as [string, string][])) : body;

ErpHttpClient.defaults.adapter = async (config) => {
  const { Cookie } = config.headers.toJSON() as Record<string, string>;
  const headers = { ...encoded, ...(Cookie && { Cookie }) };
  const method = config.method?.toUpperCase();
  const reply = await fetch(`${config.baseURL}${config.url}`, { method, headers, body: encode(config.data) });
  return { data: await reply.text(), status: reply.status, statusText: '', headers: {}, config, request: {} };
};
plain.send = fetch as unknown as typeof plain.send;

/** Lets the app go on until the answers are there that it has asked for. */
export async function settled(most = 3000) {
  const end = Date.now() + most;
  let quiet = 0;
  while (quiet < 3 && Date.now() < end) {
    await act(() => new Promise<void>((resolve) => setTimeout(resolve, 10)));
    quiet = underWay.count ? 0 : quiet + 1;
  }
}

/** The session of a member of staff, as the server gives it. */
async function sessionOf(UserNo: Role) {
  const reply = await fetch(`${server}services_app/_login.ashx?action=Login`, {
    method: 'POST',
    headers: encoded,
    body: stringify({ Mobile: '13800000000', UserNo, Password: 'tessary', YZM: '' }),
  });
  return (await reply.json()) as UserInfo;
}

export async function openApp(role: Role) {
  await setItem_Ls(DOMAIN, server);
  const session = await sessionOf(role);
  await act(async () => setLoginStatus(session));
  render(<App />);
  await settled();
}

/** Somebody else on another phone. */
export async function colleague(role: Role) {
  const user = await sessionOf(role);
  const { app_userid, app_companyid, app_groupid, app_token } = user;
  const Cookie = Object.entries({ app_userid, app_companyid, app_groupid, app_token, app_code: 'sys' })
    .map(([name, value]) => `${name}=${value}`)
    .join(';');
  const channels = createPubsub({
    host: '',
    appkey: '',
    erp: async () => ({ address: server, headers: { Cookie } }),
  });
  return { ...user, ...channels.pubsub };
}

export async function closeApp() {
  cleanup();
  leaveChannels();
  await settled();
}

type Drawn = ReturnType<typeof screen.toJSON> | string;

const textIn = (node: Drawn | Drawn[]): string => {
  if (!node || typeof node === 'string') return node ? `${node} ` : '';
  return Array.isArray(node) ? node.map(textIn).join('') : textIn(node.children as Drawn[]);
};

/** All that is written on the screen. */
export const shownText = () => textIn(screen.toJSON());
