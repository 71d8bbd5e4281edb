import { useImperativeHandle, useRef, type CSSProperties } from 'react';
import { asAttribute } from './markup';
import { addressFromOutside } from './outside';
import type { WebPageProps } from './WebPage.types';

export type { WebPageHandle } from './WebPage.types';

/** Pages, texts and pictures; for other files a browser has viewers that no frame can hold. */
const shown = /\/[^./]*$|\.(aspx|html?|txt|png|jpe?g|gif|webp)$/i;

/** In a frame, a page of another server would neither tell where it leads nor open its links elsewhere. */
export function canShow(url: string): boolean {
  const { origin, pathname } = new URL(url);
  return origin === window.location.origin && shown.test(pathname);
}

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

/** Web pages get a tab of their own; telephone numbers and mail addresses go to the app that takes them. */
export function openOutside(url: string): void {
  const address = addressFromOutside(url);
  if (address) openTab(address);
  else if (/^(tel|mailto):/i.test(url)) window.location.assign(url);
}

/** A page of the app's own server. Its scripts don't run: they would reach the app's session. */
export function WebPage({ ref, uri, onLoad }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const place = () => frame.current?.contentWindow?.location;
  useImperativeHandle(ref, () => ({ reload: () => place()?.reload() }));

  const follow = (event: MouseEvent) => {
    const link = (event.target as Element).closest('a');
    if (!link?.href) return;
    event.preventDefault();
    // The browser's own back leaves this page, as everywhere else in the app.
    const address = addressFromOutside(link.href);
    if (address && canShow(address)) place()?.replace(address);
    else openOutside(link.href);
  };
  const loaded = () => {
    const page = frame.current?.contentDocument;
    if (!page) return;
    page.addEventListener('click', follow);
    onLoad({ title: page.title, url: page.URL });
  };
  return (
    <iframe ref={frame} title="网页" src={uri} sandbox="allow-same-origin" onLoad={loaded} style={style} />
  );
}

const style: CSSProperties = { flex: 1, border: 0, background: '#fff' };
