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

/** No rule that somebody means is longer. Some patterns take squared time for one that is. */
const longest = 300;

/** The rules of a style, each a name and a value. */
export const rulesIn = (style = ''): [name: string, value: string][] =>
  style
    .replace(/\s+/g, ' ')
    .replace(/\/\*[^*]*\*\//g, '')
    .split(';')
    .flatMap((rule) => {
      const [, name, value] =
        (rule.length <= longest && /^ ?([\w-]+) ?: ?(.*?) ?(?:! ?important ?)?$/i.exec(rule)) || [];
      return name ? [[name.toLowerCase(), value]] : [];
    });

/**
 * A text that can be read: its blanks in a row take no squared time, since a hundred are enough, and no part whose end was left
 * out hides all that follows.
 */
export const readable = (html: string) =>
  html.replace(/\s{101,}/g, (blanks) => blanks.slice(0, 100)).replace(/<\/?(head|colgroup)\b[^<>]*>/gi, '');

/** Words, numbers and colours. With any other sign a value could end its rule or its attribute, or name an address. */
const isPlain = (value: string) =>
  value.length <= longest &&
  /^[\w\u4e00-\u9fff #%.,/-]+$/.test(value.replace(/\b(rgb|hsl)a?\([\d %.,/]+\)/g, 'colour'));

/** A style of those rules, each a name and a value, whose values are plain. The names of fonts do without their quotes. */
export const plainStyle = (rules: readonly (readonly string[])[]) =>
  rules
    .map(([name, value = '']) => [name, value.replace(/["']/g, '')])
    .filter(([, value]) => isPlain(value))
    .map((rule) => rule.join(': '))
    .join('; ');

const signs = new Map(Object.entries({ lt: '<', gt: '>', quot: '"', apos: "'", amp: '&', nbsp: ' ' }));

/** A text out of a page, as people read it there. */
export const asRead = (markup: string) =>
  markup.replace(/&(?:#(\d+)|(\w+));/g, (whole, code?: string, name = '') =>
    code ? String.fromCharCode(Number(code)) : (signs.get(name) ?? whole),
  );
