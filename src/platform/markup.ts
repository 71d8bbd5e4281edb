/** A text as the value of an attribute in double quotes. */
export const asAttribute = (text: string) => text.replaceAll('&', '&amp;').replaceAll('"', '&quot;');

/** What a page may load, and from where; it holds for all that stands behind it, and wherever a server leads on to. */
export const contentPolicy = (rules: string) =>
  `<meta http-equiv="Content-Security-Policy" content="${asAttribute(rules)}">`;

/** A page that holds a frame alone, which may lead to `allowed` only, whatever its page wants. */
export const pageAround = (frame: string, allowed: string) =>
  `${contentPolicy(`frame-src ${allowed}`)}
  <style>body { margin: 0 } iframe { display: block; border: 0; width: 100vw; height: 100vh }</style>
  <iframe ${frame}></iframe>`;

const signs: Record<string, string> = { lt: '<', gt: '>', quot: '"', apos: "'", amp: '&' };

/** A text out of a page, as people read it there. */
export const asRead = (markup: string) =>
  markup.replace(/&(?:#(\d+)|(\w+));/g, (whole, code?: string, name = '') =>
    code ? String.fromCharCode(Number(code)) : (signs[name] ?? whole),
  );
