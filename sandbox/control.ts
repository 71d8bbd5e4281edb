/*
 * Serves the control page of the sandbox and the requests behind it. The page is rendered afresh
 * from the server's state on each visit, and its forms post to actions that change that state in
 * place. Every entry in the table of actions becomes a POST route of the same name, while a few
 * GET routes hand out state as JSON. The field names in a form have to match what its action
 * reads.
 */
import express, { Router } from 'express';
import { pathOf } from './archive';
import { posts, staff } from './company/staff';
import { faultKinds } from './faults';
import type { Feedback } from './handlers/feedback';
import type { Server } from './engine/server';
import { escapeHtml, htmlPage } from './html';
import { notices } from './notices';
import { channelOf, staffByNumber } from './sessions';

/**
 * Value and label are both escaped, so that characters such as < or quotes don't break the markup.
 */
const options = (entries: [value: string, label: string][]) =>
  entries
    .map(([value, label]) => `<option value="${escapeHtml(value)}">${escapeHtml(label)}</option>`)
    .join('');

/**
 * Built once on loading, as the staff doesn't change while the sandbox runs.
 */
const people = options(
  staff.map(({ userNo, name, role }) => [userNo, `${userNo} · ${name} · ${role ? posts[role] : '无岗位'}`]),
);

const style = `
  body { font: 15px/1.6 system-ui, sans-serif; max-width: 860px; margin: 24px auto; padding: 0 16px; color: #222 }
  form, section { border: 1px solid #ddd; border-radius: 8px; padding: 12px 16px; margin: 12px 0 }
  form { display: flex; flex-wrap: wrap; gap: 10px; align-items: center }
  h1 { font-size: 22px } h2 { font-size: 16px; margin: 0; width: 100% }
  input, select, button { font: inherit; padding: 4px 8px } input[type=number] { width: 90px }
  button { background: #06f; color: #fff; border: 0; border-radius: 6px; padding: 6px 14px }
  article { border-top: 1px solid #eee; padding: 8px 0; white-space: pre-wrap } article img { height: 90px; margin: 6px 6px 0 0; border-radius: 4px }
  table { font-size: 13px; border-spacing: 0 } td { padding: 2px 10px 2px 0; vertical-align: top; word-break: break-all }
`;

/**
 * A handler that isn't listed here gives no label, and feedbackEntry then drops the empty place.
 */
const feedbackKinds: Record<string, string> = {
  'sys/feedback.ashx': '意见',
  'sys/bug.ashx': '问题',
  'cus/cus.ashx': '客户投诉',
  'sup/sup.ashx': '供应商投诉',
};

function feedbackEntry({ BillID, handler, UserId, CreateTime, fields, pictures }: Feedback) {
  // The content gets a block of its own; whatever other fields the form had are joined into the
  // small line above it.
  const { Content, ...others } = fields;
  const about = [feedbackKinds[handler], `#${BillID}`, UserId, CreateTime, ...Object.values(others)];
  const images = pictures.map((picture) => {
    // Each segment is encoded by itself, since encoding the whole path would turn its slashes into
    // %2F.
    const address = `/${pathOf(picture).split('/').map(encodeURIComponent).join('/')}`;
    return `<a href="${address}"><img src="${address}" alt="${escapeHtml(picture.name)}"></a>`;
  });
  return `<article><small>${escapeHtml(about.filter(Boolean).join(' · '))}</small>
${escapeHtml(Content)}
${images.join('')}</article>`;
}

function page({ faults, sessions, journal, versions, feedback, wifi }: Server) {
  // A delay shows its milliseconds, an empty path stands for all requests, and the remaining count
  // appears only if the fault has one.
  const active = faults.active.map(
    ({ kind, path, times, ms }) =>
      `<li>${faultKinds[kind]}${kind === 'delay' ? ` ${ms} ms` : ''}：${escapeHtml(path) || '所有请求'}${times ? `，还剩 ${times} 次` : ''}</li>`,
  );
  const codes = [...sessions.codes].map(([userNo, code]) => `<li>${escapeHtml(userNo)}：<b>${code}</b></li>`);
  // The last 40 requests, newest first. The slice makes a copy, so reversing it leaves the journal
  // in order.
  const requests = journal.entries
    .slice(-40)
    .reverse()
    .map(
      ({ time, path, user }) =>
        `<tr><td>${time.slice(11, 19)}</td><td>${escapeHtml(user)}</td><td>${escapeHtml(path)}</td></tr>`,
    );
  return htmlPage(
    'Tessary 沙盒',
    style,
    `<h1>Tessary 沙盒</h1>
<form method="post" action="/sandbox/fault"><h2>故障演练</h2>
  <select name="kind">${options(Object.entries(faultKinds))}</select>
  <input name="path" placeholder="路径片段，空为全部">
  <input name="times" type="number" min="1" placeholder="次数">
  <input name="ms" type="number" min="0" placeholder="延迟 ms">
  <button>开始</button></form>
<form method="post" action="/sandbox/clear"><h2>当前故障</h2>
  <ul>${active.join('') || '<li>无</li>'}</ul><button>全部解除</button></form>
<form method="post" action="/sandbox/notice"><h2>发送消息</h2>
  <select name="user">${people}</select>
  <select name="kind">${options(Object.entries(notices).map(([kind, { title }]) => [kind, title]))}</select>
  <button>发送</button></form>
<form method="post" action="/sandbox/expire"><h2>使登录失效</h2>
  <select name="user"><option value="">所有用户</option>${people}</select><button>失效</button></form>
<form method="post" action="/sandbox/version"><h2>服务器上的版本</h2>
  <input name="version" value="${escapeHtml(versions.version)}">
  <input name="description" value="${escapeHtml(versions.description)}">
  <input name="blocked" value="${escapeHtml(versions.blocked)}" placeholder="屏蔽的版本，逗号分隔">
  <button>保存</button></form>
<form method="post" action="/sandbox/wifi"><h2>手机所在的 Wi-Fi</h2>
  <input name="SSID" value="${escapeHtml(wifi.SSID)}" placeholder="昵称">
  <input name="BSSID" value="${escapeHtml(wifi.BSSID)}" placeholder="BSSID">
  <button>连接</button></form>
<form method="post" action="/sandbox/reset"><h2>重置</h2>
  单据、附件、列设置、故障、消息和记录回到初始状态，登录保留。<button>重置</button></form>
<section><h2>短信验证码</h2><ul>${codes.join('') || '<li>无</li>'}</ul></section>
<section><h2>收到的反馈</h2>${feedback.map(feedbackEntry).reverse().join('') || '<ul><li>无</li></ul>'}</section>
<section><h2>最近的请求</h2><table>${requests.join('')}</table></section>`,
  );
}

/** The page and the requests with which people and tests steer the sandbox. */
export function controlRoutes(server: Server, reset: () => void) {
  // The keys are the route names, so 'log/clear' answers POST /log/clear. Values arrive from forms
  // as strings, numbers included.
  const actions: Record<string, (fields: Record<string, string>) => void> = {
    fault: (fault) => server.faults.add(fault),
    clear: () => server.faults.clear(),
    // The form sends an empty user for its entry "所有用户".
    expire: ({ user }) => server.sessions.expire(user),
    // Merged into the existing object: fields that weren't sent keep their values, and whoever
    // holds the object sees the change.
    version: (versions) => Object.assign(server.versions, versions),
    notice({ user, kind }) {
      const [addressee, notice] = [staffByNumber(user), notices[kind]];
      // Thrown before anything is published, so a mistyped user or kind makes the request fail
      // instead of passing unnoticed.
      if (!addressee || !notice) throw new Error(`No notice "${kind}" for "${user}"`);
      server.channels.publish(channelOf(addressee), notice.write(server.company));
    },
    wifi: (wifi) => Object.assign(server.wifi, wifi),
    'log/clear': () => server.journal.clear(),
    reset,
  };
  // Reads JSON as well as form posts, so scripts and the page can use the same routes.
  const router = Router()
    .use(express.json(), express.urlencoded({ extended: false }))
    .get('/', (_, response) => void response.send(page(server)))
    .get('/feedback', (_, response) => void response.json(server.feedback))
    .get('/wifi', (_, response) => void response.json(server.wifi))
    .get('/log', (_, response) => void response.json(server.journal.entries))
    .get('/codes', (_, response) => void response.json(Object.fromEntries(server.sessions.codes)));
  Object.entries(actions).forEach(([name, act]) =>
    router.post(`/${name}`, (request, response) => {
      // A request without a body, such as one to clear, may leave body undefined; the actions then
      // get an empty object to take apart.
      act((request.body as Record<string, string> | undefined) ?? {});
      // JSON is named first, so a client that accepts anything gets JSON, while a browser that
      // prefers HTML is sent back to the page. Status 303 makes it fetch the page with GET, so
      // reloading doesn't repeat the action. The fixed address expects the router to be mounted at
      // /sandbox.
      if (request.accepts(['json', 'html']) === 'html') response.redirect(303, '/sandbox');
      else response.json({ done: true });
    }),
  );
  return router;
}
