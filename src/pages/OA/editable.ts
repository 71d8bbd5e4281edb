import { parseDocument } from 'htmlparser2';
import { processColor } from 'react-native';
import { rulesIn, readable } from '@/platform/markup';
import { keepApart, powerOf, takeGaps } from '@/platform/wordGaps';
import { isBottomless, isEndless, wordsIn } from '@/platform/words';
import { asHtml } from './storedText';

// The editor (react-native-enriched-html 1.2.0) is another one in browsers, on Android and on iPhones, and each loses
// something else. Only what all three keep is named here; whatever else a text holds, its user is asked before he edits
// it.

type Node = ReturnType<typeof parseDocument>['children'][number];
type Element = Extract<Node, { attribs: object }>;

/** How letters look. */
interface Look {
  b?: boolean;
  i?: boolean;
  u?: boolean;
  s?: boolean;
  code?: boolean;
  href?: string;
  color?: string;
  'background-color'?: string;
  'font-size'?: string;
}

/** What holds for all that stands in an element. */
interface Place {
  /** The paragraph or heading. */
  tag: string;
  align?: string;
  /** The list or quote around it, and the list's point. */
  group?: { tag: string };
  point?: object;
  look: Look;
  /** Blanks and line ends count. */
  isPre?: boolean;
  /** What stands in it is laid out side by side. */
  isRow?: boolean;
  isPower?: boolean;
}

interface Line extends Omit<Place, 'look'> {
  runs: { markup: string; look: Look }[];
}

const paragraphs =
  /^(html|body|p|h[1-6]|div|section|article|aside|header|footer|main|nav|address|figure|figcaption|dl|dt|dd|center)$/;
const groups = /^(ul|ol|blockquote|codeblock)$/;
const marks: Record<string, Look | undefined> = {
  b: { b: true },
  strong: { b: true },
  i: { i: true },
  em: { i: true },
  u: { u: true },
  ins: { u: true },
  s: { s: true },
  strike: { s: true },
  del: { s: true },
  code: { code: true },
  a: {},
  span: {},
  font: {},
  label: {},
  time: {},
  abbr: {},
  wbr: {},
};
/** Nobody reads what stands in these. */
const unread = /^(head|title|meta|link|base|style|script)$/;
/** Lost with all they hold. */
const embedded = /^(video|audio|iframe|embed|object|svg|math|canvas|select|textarea)$/;
/** Lost, but each begins a line of its own. */
const otherLines =
  /^(table|thead|tbody|tfoot|tr|caption|pre|hr|form|fieldset|legend|details|summary|menu|dir|xmp)$/;

/** Rules that nobody misses. */
const unmissed =
  /^(-|mso-|margin|padding|line-height|letter-spacing|word-|font-(family|variant|stretch|kerning|feature|optical)|text-(indent|justify|autospace|underline|decoration-|rendering|size-adjust|wrap)|overflow|line-break|hyphens|orphans|widows|tab-|layout-grid|page|break-|box-sizing|(min-|max-)?(width|height)$|caret|outline|cursor|list-style-position|unicode-bidi|clear|transition|user-select|border-(color|radius|collapse|spacing|image)|background-(clip|origin|size|position|repeat|attachment))/;
const neutral =
  /^(0\w*|none|normal|auto|initial|inherit|unset|static|relative|ltr|visible|baseline|transparent|currentcolor|windowtext)\b/i;

/** As all three editors read it, on white: nothing for one that can't be seen, null for what is none. */
function colourOf(value: string): string | undefined | null {
  const colour = processColor(value);
  if (typeof colour !== 'number') return null;
  const strength = (colour >>> 24) / 255;
  const parts = [16, 8, 0].map((shift) => 255 - Math.round((255 - ((colour >>> shift) & 255)) * strength));
  return strength
    ? `#${parts
        .map((part) => part.toString(16).padStart(2, '0'))
        .join('')
        .toUpperCase()}`
    : undefined;
}

const kept = /^\/?(meta|html|body|codeblock|p|h[1-6]|[uo]l|li|blockquote|[bius]|code|a|span|img)$/i;

/** Whether a text has been copied in the editor itself. Others of its kind leave the same mark, and hold more than it keeps. */
export const isEditors = (html: string): boolean =>
  html.includes('data-pm-slice') &&
  !html.includes(' class=') &&
  [...html.matchAll(/<(\/?\w[^\s/>]*)/g)].every(([, tag]) => kept.test(tag)) &&
  [...html.matchAll(/ style="([^"]*)"/g)]
    .flatMap(([, style]) => rulesIn(style))
    .every(([rule]) => /^(color|background-color|font-size|text-align)$/.test(rule));

const signs: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  // Android's editor writes what it reads, and a quote would end the address.
  '"': '%22',
  '\u00a0': '&#160;',
};
const escaped = (text: string) => text.replace(/[&<>\u00a0]/g, (sign) => signs[sign]);
const attribute = (text: string) => text.replace(/[&<>"\u00a0]/g, (sign) => signs[sign]);

/** Deeper than this, a text would exhaust the stack. */
const deepest = 100;

interface Editable {
  html: string;
  /** Nothing that the text holds is missing. */
  isWhole: boolean;
}

/** A stored text in the form that the editor keeps, with the gaps of the plain one that may have come with it. */
export function editable(stored: string, plain?: string): Editable {
  const html = readable(asHtml(stored));
  try {
    const text = isBottomless(html) ? undefined : read(html, plain);
    // What is whole, or pasted, keeps its formats, however long it is.
    if (text && (text.isWhole || plain !== undefined || !isEndless(html))) return text;
  } catch {
    // It is nested too deeply.
  }
  const lines = wordsIn(html).split('\n');
  return { html: `<html>${lines.map((line) => `<p>${escaped(line)}</p>`).join('')}</html>`, isWhole: false };
}

function read(html: string, plain = ''): Editable {
  const lines: Line[] = [];
  let line: Line | undefined;
  let isWhole = true;
  const lose = () => {
    isWhole = false;
  };

  const end = () => {
    const last = line?.runs.at(-1);
    if (last) last.markup = last.markup.replace(/ $/, '');
    line = undefined;
  };
  const begin = ({ look: _, ...place }: Place) => {
    // A point of a list is one line.
    if (place.point && lines.at(-1)?.point === place.point) lose();
    if (place.group && (place.align || place.tag !== 'p')) lose();
    line = { ...place, runs: [] };
    lines.push(line);
    return line;
  };
  const add = (markup: string, place: Place) => {
    (line ?? begin(place)).runs.push({ markup, look: place.look });
  };
  /** Ends a line, or leaves one empty. */
  const breakLine = (place: Place) => {
    if (!line) begin(place);
    end();
  };

  const addText = (written: string, place: Place) => {
    const text = place.isPower ? powerOf(written) : written;
    if (place.look.href && place.look.code) lose();
    if (place.isPre) {
      text.split(/\r?\n/).forEach((part, index) => {
        if (index) breakLine(place);
        if (part) add(escaped(part.replace(/\t/g, '    ').replace(/^ | (?= )/g, '\u00a0')), place);
      });
      return;
    }
    const words = text.replace(/[ \t\r\n\f]+/g, ' ');
    const isAfterBlank = !line || / $/.test(line.runs.at(-1)?.markup ?? ' ');
    const rest = isAfterBlank ? words.replace(/^ /, '') : words;
    if (rest) add(escaped(rest), place);
  };

  const addPicture = ({ attribs }: Element, place: Place) => {
    if (!attribs.src) return;
    if (place.look.href || place.look.code) lose();
    const sizes = ['width', 'height'].map((name) => {
      const styled = new RegExp(`(?:^|[;\\s])${name}:\\s*(\\d+)(?:\\.\\d+)?px`, 'i').exec(
        attribs.style ?? '',
      );
      const size = Number(styled?.[1] ?? (/^\d+$/.test(attribs[name] ?? '') ? attribs[name] : 0));
      return size ? ` ${name}="${size}"` : '';
    });
    add(`<img src="${attribute(attribs.src)}"${sizes.join('')}/>`, { ...place, look: {} });
  };

  /** The place that an element makes of the one around it, and whether it stands on lines of its own. */
  const placeOf = ({ name, attribs }: Element, around: Place) => {
    const look: Look = { ...around.look, ...marks[name] };
    const place: Place = { ...around, look, isRow: false };
    let display: string | undefined;
    const colour = (key: 'color' | 'background-color', value: string) => {
      const read = colourOf(value);
      if (read) look[key] = read;
      else if (read === null && !neutral.test(value)) lose();
    };
    const rules: Record<string, (value: string) => void> = {
      color: (value) => colour('color', value),
      'background-color': (value) => colour('background-color', value),
      background: (value) => {
        if (/url|gradient/i.test(value)) lose();
        else colour('background-color', /^[#\w]+(\([^)]*\))?/.exec(value)?.[0] ?? value);
      },
      'font-size': (value) => {
        const [, size, unit] = /^([\d.]+)(px|pt)$/i.exec(value) ?? [];
        if (size) look['font-size'] = `${Math.round(Number(size) * (/pt/i.test(unit) ? 4 / 3 : 1))}px`;
        else if (!/^(medium|inherit|initial|unset|1r?em|100%|0\w*)$/i.test(value)) lose();
      },
      'font-weight': (value) => {
        look.b = value === 'bold' || value === 'bolder' || Number(value) >= 600;
      },
      'font-style': (value) => {
        look.i = /italic|oblique/i.test(value);
      },
      font: (value) => {
        rules['font-weight'](/\b(bold|[6-9]00)\b/i.test(value) ? 'bold' : 'normal');
        rules['font-style'](value);
        const size = /[\d.]+(px|pt)/i.exec(value);
        if (size) rules['font-size'](size[0]);
      },
      'text-decoration': (value) => {
        if (/underline/i.test(value)) look.u = true;
        if (/line-through/i.test(value)) look.s = true;
        if (/overline|wavy/i.test(value)) lose();
      },
      'list-style': (value) => {
        if (/^([uo]l|li)$/.test(name) && !/\b(disc|decimal|inherit|initial)\b/i.test(value)) lose();
      },
      'text-align': (value) => {
        const [side] = /center|right|end/i.exec(value) ?? [];
        place.align = side?.toLowerCase().replace('end', 'right');
      },
      'white-space': (value) => {
        place.isPre = /^(pre|break)/i.test(value);
        if (place.isPre) lose();
      },
      display: (value) => {
        display = value.toLowerCase();
        place.isRow = /^(flex|grid)$/.test(display);
        // Columns made of words; others of that kind stand within a sentence.
        if (/^inline-/.test(display) && /(^|[;\s])width:\s*\d/.test(attribs.style)) display = 'block';
      },
    };
    rules['text-decoration-line'] = rules['text-decoration'];
    rules['list-style-type'] = rules['list-style'];

    if (name === 'sup') place.isPower = true;
    if (name === 'center') place.align = 'center';
    if (attribs.align && name !== 'img') rules['text-align'](attribs.align);
    if (name === 'font' && attribs.color) rules.color(attribs.color);
    if (name === 'font' && attribs.size && attribs.size !== '3') lose();
    if (name === 'pre' || name === 'xmp') place.isPre = true;
    if (name === 'a' && attribs.href) {
      // A relative address, or one that leads somewhere.
      if (/^((https?|mailto|tel):|[^:]*([/?#]|$))/i.test(attribs.href)) look.href = attribs.href;
      else lose();
    }
    for (const [key, value] of rulesIn(attribs.style)) {
      const apply = rules[key];
      if (apply) apply(value);
      else if (name !== 'img' && !unmissed.test(key) && !neutral.test(value)) lose();
    }
    return { place, display };
  };

  const walk = (nodes: Node[], around: Place, depth: number) => {
    if (depth > deepest) throw new Error('The text is nested too deeply');
    for (const node of nodes) {
      if (node.type === 'text') addText(node.data, around);
      if ('attribs' in node) enter(node, around, depth);
    }
  };

  function enter(element: Element, around: Place, depth: number) {
    const { name, attribs, children } = element;
    if (unread.test(name)) return;
    if (embedded.test(name)) return lose();
    if (name === 'br') return breakLine(around);
    const { place, display } = placeOf(element, around);
    if (display === 'none') return lose();
    if (name === 'img') return addPicture(element, place);

    const isGroup = groups.test(name);
    const isLine = paragraphs.test(name) || isGroup || name === 'li' || otherLines.test(name);
    // Other names of one part belong to a word processor, and mean nothing here.
    if (!isLine && !marks[name] && !name.includes(':')) lose();
    if (otherLines.test(name)) lose();
    if (/^h\d$/.test(name)) place.tag = name;
    if (name === 'p' || name === 'li') place.tag = 'p';
    if (isGroup) {
      const isSecond = name === 'ol' && lines.at(-1)?.group?.tag === 'ol';
      if (around.group || isSecond || attribs.start || attribs.type || 'reversed' in attribs) lose();
      place.group = { tag: name };
    }
    if (name === 'li') {
      if (attribs.value || !/^[uo]l$/.test(place.group?.tag ?? '')) lose();
      place.point = {};
    }
    const standsAlone =
      isLine || around.isRow || /^(block|flex|grid|table|list-item|table-row)$/.test(display ?? '');
    if (standsAlone) end();
    const before = lines.length;
    walk(children, place, depth + 1);
    if (name === 'li' && lines.length === before) begin(place);
    if (standsAlone) end();
    if (/^t[dh]$/.test(name) || display === 'table-cell') addText(' ', around);
  }

  const page = parseDocument(html);
  keepApart(page);
  takeGaps(page, plain);
  walk(page.children, { tag: 'p', look: {} }, 0);
  end();
  const markup = written(lines);
  // An iPhone takes two links without a letter between them for one, and the same link twice in a word.
  if (/<\/a><a |(<a (?:(?!<\/a>).)*<\/a>)(?:(?!<\/(p|li|h\d)>)\S)*\1/.test(markup)) lose();
  return { html: `<html>${markup}</html>`, isWhole };
}

/** Neighbours of one kind, together. */
function alike<Item>(items: readonly Item[], kindOf: (item: Item) => unknown): Item[][] {
  const sets: Item[][] = [];
  for (const item of items) {
    const last = sets.at(-1);
    if (last && kindOf(last[0]) === kindOf(item)) last.push(item);
    else sets.push([item]);
  }
  return sets;
}

const written = (lines: readonly Line[]) =>
  alike(lines, ({ group }) => group)
    .map((set) => within(set[0].group?.tag, set.map(writtenLine).join('')))
    .join('');

const within = (tag: string | undefined, markup: string) => (tag ? `<${tag}>${markup}</${tag}>` : markup);

function writtenLine({ tag, align, group, runs }: Line): string {
  const markup = alike(runs, ({ look }) => look.href)
    .map((linked) => {
      const { href } = linked[0].look;
      const letters = alike(linked, ({ look }) => tagsOf(look).join('')).map((set) => {
        const [opening, closing] = tagsOf(set[0].look);
        return opening + set.map((run) => run.markup).join('') + closing;
      });
      return href === undefined ? letters.join('') : `<a href="${attribute(href)}">${letters.join('')}</a>`;
    })
    .join('');
  if (group) return within(/^[uo]l$/.test(group.tag) ? 'li' : 'p', markup || '&#160;');
  return markup ? `<${tag}${align ? ` style="text-align: ${align}"` : ''}>${markup}</${tag}>` : '<br>';
}

/** What opens a look and what closes it. */
function tagsOf({ href: _, b, i, u, s, code, ...styles }: Look): [string, string] {
  const style = Object.entries(styles)
    .map((rule) => rule.join(': '))
    .join('; ');
  const names = Object.entries({ code, b, i, u, s }).flatMap(([name, isSet]) => (isSet ? name : []));
  const opening = (style && `<span style="${style}">`) + names.map((name) => `<${name}>`).join('');
  const closing = names
    .reverse()
    .map((name) => `</${name}>`)
    .join('');
  return [opening, closing + (style && '</span>')];
}
