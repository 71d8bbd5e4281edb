import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type CSSProperties } from 'react';
import { isForeign } from './ForeignPicture';
import { asAttribute, contentPolicy, pageAround } from './markup';
import { addressFromOutside } from './outside';
import type { WebPageProps } from './WebPage';

export type { WebPageHandle } from './WebPage';

/** Pages, texts and pictures; for other files a browser has viewers that no frame can hold. */
const shown = /\/[^./]*$|\.(aspx|html?|txt|svg|png|jpe?g|gif|webp)$/i;

/** What those viewers merely show. Anything else could run as a page of the app, and read its session. */
const viewed = /\.(pdf|mp[34]|m4[av]|mov|webm|wav)$/i;

/** In a frame, a page of another server would neither tell where it leads nor open its links elsewhere. */
export const canShow = (url: string) => !isForeign(url) && shown.test(new URL(url).pathname);

/**
 * Opens a tab that knows nothing of this one. A page without an origin takes it to the address: whatever that server sends
 * the browser on to gets no cookies of the app.
 */
function openTab(url: string): void {
  const tab = window.open('', '_blank');
  if (!tab) return;
  tab.opener = null;
  const way = tab.document.createElement('iframe');
  way.setAttribute('sandbox', 'allow-scripts allow-top-navigation');
  way.srcdoc = `<meta name="referrer" content="no-referrer">
    <a href="${asAttribute(url)}"></a><script>top.location.replace(document.links[0].href)</script>`;
  tab.document.body.append(way);
}

function save(url: string): void {
  const link = document.createElement('a');
  link.href = url;
  link.download = '';
  link.click();
}

/** Web pages get a tab of their own; telephone numbers and mail addresses go to the app that takes them. */
export function openOutside(url: string): void {
  const address = addressFromOutside(url);
  if (!address) {
    if (/^(tel|mailto):/i.test(url)) window.location.assign(url);
  } else if (isForeign(address) || viewed.test(new URL(address).pathname)) openTab(address);
  else save(address);
}

interface Loaded {
  /** Every load has a frame of its own: "back" would lead from page to page in the same one. */
  id: string;
  title: string;
  url: string;
  /** A page or a picture as it is shown; a browser shows plain texts by itself. */
  framed?: string;
}

/** Runs in the page. Safari tells nobody outside of a tap in it. */
const tellOfLinks = `
  const place = (address) => address.split('#')[0];
  const scrollTo = ({ hash }) => hash && document.getElementById(decodeURIComponent(hash.slice(1)))?.scrollIntoView();
  addEventListener('click', (event) => {
    const link = event.target.closest('a, area');
    if (!link) return;
    event.preventDefault();
    if (place(String(link.href)) === place(document.baseURI)) scrollTo(link);
    else parent.parent.postMessage(String(link.href), '*');
  });
  addEventListener('load', () => scrollTo(new URL(document.baseURI)));`;

/**
 * The server's files that a page names, as a content policy takes them; one that ends in "/" would let in whatever lies
 * beneath. The page gets no others: Safari sends the session along even from a page without an origin, and another server
 * may lead on to a handler.
 */
function filesOf(page: Document, url: string): string {
  const files = [...page.querySelectorAll('[src], link[href]')]
    .map((element) => element.getAttribute('src') ?? element.getAttribute('href') ?? '')
    .map((address) => addressFromOutside(address, url))
    .filter((address) => address !== undefined && !isForeign(address))
    .map((address) => new URL(address!))
    .filter(({ pathname }) => !/(\/|%2f)$/i.test(pathname))
    .map(({ origin, pathname }) => origin + pathname.replaceAll(';', '%3B').replaceAll(',', '%2C'));
  return ['data:', ...new Set(files)].join(' ');
}

/** A page without an origin. Of its scripts ours alone runs. */
function framed(html: string, url: string, id: string): { title: string; framed: string } {
  const page = new DOMParser().parseFromString(html, 'text/html');
  const files = filesOf(page, url);
  const rules = [
    `default-src ${files}`,
    `style-src 'unsafe-inline' ${files}`,
    `script-src 'nonce-${id}'`,
    "object-src 'none'",
  ];
  const inside = `<!doctype html><meta charset="utf-8">${contentPolicy(rules.join('; '))}
    <base href="${asAttribute(url)}"><script nonce="${id}">${tellOfLinks}</script>${html}`;
  return {
    title: page.title,
    framed: pageAround(`sandbox="allow-scripts" srcdoc="${asAttribute(inside)}"`, "'none'"),
  };
}

const charset = /charset=["']?([\w-]+)/i;

/** Loads a page as phones do: without the session. */
async function load(address: string): Promise<Loaded> {
  const reply = await fetch(address, { credentials: 'omit' });
  const url = addressFromOutside(reply.url + new URL(address).hash);
  if (!url) throw new Error('Led to a handler');
  const id = crypto.getRandomValues(new Uint32Array(4)).join('');
  const type = reply.headers.get('content-type') ?? '';
  const show = (html: string) => ({ id, url, ...framed(html, url, id) });
  if (type.startsWith('image/')) return show(`<img src="${asAttribute(url)}" style="max-width:100%">`);
  if (!type.includes('html')) return { id, url, title: '' };
  const content = await reply.arrayBuffer();
  const start = new TextDecoder('latin1').decode(content.slice(0, 1024));
  const [, name] = charset.exec(type) ?? charset.exec(start) ?? [];
  return show(new TextDecoder(name).decode(content));
}

/** A page of the app's own server. */
export function WebPage({ ref, uri, onLoad, failure }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [asked, ask] = useState({ url: uri });
  const [page, setPage] = useState<Loaded | 'failed'>();
  useImperativeHandle(ref, () => ({ reload: () => ask(({ url }) => ({ url })) }), []);

  const show = useEffectEvent((loaded: Loaded) => {
    setPage(loaded);
    onLoad(loaded);
  });
  useEffect(() => {
    let isWanted = true;
    load(asked.url).then(
      (loaded) => isWanted && show(loaded),
      () => isWanted && setPage('failed'),
    );
    return () => {
      isWanted = false;
    };
  }, [asked]);

  useEffect(() => {
    const follow = ({ source, data }: MessageEvent) => {
      const { contentWindow } = frame.current ?? {};
      if (typeof data !== 'string' || !contentWindow || (source as Window).parent !== contentWindow) return;
      // The browser's own back leaves this page, as everywhere else in the app.
      const address = addressFromOutside(data);
      if (address && canShow(address)) ask({ url: address });
      else openOutside(data);
    };
    window.addEventListener('message', follow);
    return () => window.removeEventListener('message', follow);
  }, []);

  if (page === 'failed') return failure;
  const [rights, source] = page?.framed
    ? ['allow-scripts', { srcDoc: page.framed }]
    : ['', { src: page?.url }];
  return <iframe key={page?.id} ref={frame} title="网页" sandbox={rights} {...source} style={style} />;
}

const style: CSSProperties = { flex: 1, border: 0, background: '#fff' };
