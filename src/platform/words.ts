import { Tokenizer } from 'htmlparser2';
import { rulesIn } from './markup';
import { bondOf, goAlong, powerOf, unread, wouldMeet, type Bond } from './wordGaps';

/** With more elements than this, a text would hold up the app. */
const most = 5000;

type Callbacks = ConstructorParameters<typeof Tokenizer>[1];

const nothing = () => undefined;

/** Reads a page tag by tag. */
function scan(html: string, callbacks: Partial<Callbacks>): void {
  const reader = new Tokenizer(
    {},
    {
      ontext: nothing,
      ontextentity: nothing,
      onopentagname: nothing,
      onattribname: nothing,
      onattribdata: nothing,
      onattribentity: nothing,
      onattribend: nothing,
      onopentagend: nothing,
      onselfclosingtag: nothing,
      onclosetag: nothing,
      oncdata: nothing,
      oncomment: nothing,
      ondeclaration: nothing,
      onprocessinginstruction: nothing,
      onend: nothing,
      ...callbacks,
    },
  );
  reader.write(html);
  reader.end();
}

/** Whether only the words of a text are drawn. */
export function isEndless(html: string): boolean {
  // A quick count is enough for most texts. It takes what stands in comments for elements, too.
  if ((html.match(/<[a-z]/gi)?.length ?? 0) <= most) return false;
  let elements = 0;
  scan(html, { onopentagname: () => void elements++ });
  return elements > most;
}

const alone = /^(br|hr|img|wbr|input|col|area|embed|source|track|base|link|meta)$/;
/** Their ends may be left out. */
const open = /^(p|li|t[dhr]|d[td]|option|html|body)$/;
const lines =
  /^(hr|p|div|li|[udo]l|d[td]|h\d|table|thead|tbody|caption|section|article|header|footer|main|aside|nav|address|blockquote|pre|xmp|center|figure|figcaption|form|fieldset|legend|details|summary|dialog|hgroup|menu|dir)$/;
const cell = /^t[dh]$/;

/** What ends where `next` begins, though its own end was left out: not if `next` lies in one of `within` that it holds. */
const ends: [next: RegExp, ended: string[], within: string[]][] = [
  [cell, ['td', 'th'], ['table']],
  [/^tr$/, ['caption', 'colgroup', 'tr', 'td', 'th'], ['table']],
  [/^t(head|body|foot)$/, ['caption', 'colgroup', 'thead', 'tbody', 'tfoot', 'tr', 'td', 'th'], ['table']],
  [/^li$/, ['li'], ['ul', 'ol', 'table']],
  [/^d[td]$/, ['dt', 'dd'], ['dl', 'table']],
  [/^option$/, ['option'], ['select']],
  [lines, ['p'], ['table']],
];

/** Whether a tree of these nests would take squared time. */
export function isBottomless(html: string): boolean {
  const begun = new Map<string, number>();
  let depth = 0;
  let deepest = 0;
  const count = (change: 1 | -1) => (start: number, end: number) => {
    const name = html.slice(start, end).toLowerCase();
    const left = (begun.get(name) ?? 0) + change;
    if (left < 0 || alone.test(name) || open.test(name)) return;
    begun.set(name, left);
    depth += change;
    deepest = Math.max(deepest, depth);
  };
  scan(html, { onopentagname: count(1), onclosetag: count(-1) });
  return deepest > most;
}

interface Element {
  name: string;
  bond: Bond;
  isInWords: boolean;
  isLine: boolean;
  isHidden: boolean;
  /** Its line ends count. */
  isPre: boolean;
}

function elementOf(name: string, style: string, isInWords: boolean): Element {
  const rules = rulesIn(style);
  const has = (rule: string, value: RegExp) => rules.some(([key, said]) => key === rule && value.test(said));
  return {
    name,
    bond: bondOf({ type: 'tag', name }, rules),
    isInWords,
    isLine: name === 'br' || lines.test(name) || has('display', /^(block|flex|grid|table|list-item)$/i),
    isHidden: unread.test(name) || has('display', /^none$/i),
    isPre: /^(pre|xmp)$/.test(name) || has('white-space', /^(pre|break)/i),
  };
}

type Pause = '' | ' ' | '\n';

/** The words of a page, line by line: one for each row of a table, with blanks between its cells. It is read tag by tag. */
export function wordsIn(html: string): string {
  const words: string[] = [];
  /** What has to stand before the next word. */
  let pause: Pause = '';
  /** The first line of a cell goes on with its row. */
  let isCellEmpty = false;
  const way = goAlong();
  const around: (Element & { before: number; read: number; pause: Pause })[] = [];
  const counts = { hidden: 0, pre: 0 };
  /** Where in `around` the last one of each name stands. */
  const places = new Map<string, number>();
  const placeOf = (name: string) => places.get(name) ?? -1;
  const count = ({ isHidden, isPre }: Element, change: 1 | -1) => {
    counts.hidden += isHidden ? change : 0;
    counts.pre += isPre ? change : 0;
  };

  const add = (text: string) => {
    if (counts.hidden) return;
    const isJoined = way.isJoined();
    for (const [, blank, written] of text.matchAll(/(\s*)(\S*)/g)) {
      if (counts.pre && blank.includes('\n')) pause = '\n';
      else if (blank) pause ||= ' ';
      if (!written) continue;
      const word = placeOf('sup') >= 0 ? powerOf(written) : written;
      if (!isJoined && !pause && wouldMeet(words.at(-1) ?? '', word)) pause = ' ';
      if (words.length) words.push(pause);
      words.push(word);
      pause = '';
      isCellEmpty = false;
    }
  };
  const part = ({ name, isLine }: Element) => {
    if (name === 'tr' || (isLine && !isCellEmpty)) pause = '\n';
    else if (cell.test(name)) pause ||= ' ';
  };

  let tag = '';
  let attribute = '';
  let style = '';
  const enter = (isClosed: boolean) => {
    for (const [next, ended, within] of ends) {
      if (!next.test(tag)) continue;
      const holder = Math.max(...within.map(placeOf));
      for (const name of ended) if (placeOf(name) > holder) leave(name);
    }
    const element = elementOf(tag, style, around.at(-1)?.bond.within ?? true);
    part(element);
    if (cell.test(tag)) isCellEmpty = true;
    way.enter(element.bond, element.isInWords);
    if (alone.test(tag) || (isClosed && element.isHidden)) {
      way.leave(element.bond, element.isInWords);
      return;
    }
    around.push({ ...element, before: placeOf(tag), read: words.length, pause });
    places.set(tag, around.length - 1);
    count(element, 1);
  };
  const leave = (name: string) => {
    // What has no end of its own ends with what is around it.
    const place = placeOf(name);
    const left = around[place];
    while (place >= 0 && around.length > place) {
      const last = around.pop()!;
      places.set(last.name, last.before);
      count(last, -1);
      way.leave(last.bond, last.isInWords);
      part(last);
    }
    if (!cell.test(name)) return;
    // An empty one changes nothing: its row may still be to begin.
    pause = left?.read === words.length ? left.pause : ' ';
    isCellEmpty = false;
  };

  scan(html, {
    ontext: (start, end) => add(html.slice(start, end)),
    ontextentity: (sign) => add(String.fromCodePoint(sign)),
    onopentagname(start, end) {
      tag = html.slice(start, end).toLowerCase();
      style = '';
    },
    onattribname(start, end) {
      attribute = html.slice(start, end).toLowerCase();
    },
    onattribdata(start, end) {
      if (attribute === 'style') style += html.slice(start, end);
    },
    onopentagend: () => enter(false),
    onselfclosingtag: () => enter(true),
    onclosetag(start, end) {
      tag = html.slice(start, end).toLowerCase();
      style = '';
      // Without a beginning, each of these stands for a whole one.
      if (/^(br|p|h\d)$/.test(tag) && placeOf(tag) < 0) enter(false);
      leave(tag);
    },
  });
  return words.join('');
}
