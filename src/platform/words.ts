import { Tokenizer } from 'htmlparser2';
import { bondOf, goAlong, powerOf, unread, wouldMeet, type Bond } from './apart';
import { rulesIn } from './markup';

/** With more elements than this, a text would hold up the app. */
const most = 5000;

/** Whether only the words of a text are drawn. */
export const isEndless = (html: string): boolean => (html.match(/<[a-z]/gi)?.length ?? 0) > most;

const alone = /^(br|hr|img|wbr|input|col|area|embed|source|track|base|link|meta)$/;
/** Their ends may be left out. */
const open = /^(p|li|t[dhr]|d[td]|option|html|body)$/;
const lines =
  /^(br|hr|p|div|li|[udo]l|d[td]|h\d|table|thead|tbody|caption|section|article|header|footer|main|aside|nav|address|blockquote|pre|center|figure|figcaption|form|fieldset)$/;
const cell = /^t[dh]$/;

/** Whether a tree of these nests would take squared time. */
export function isBottomless(html: string): boolean {
  let depth = 0;
  for (const [, end, name] of html.toLowerCase().matchAll(/<(\/?)([a-z][^\s/>]*)/g)) {
    if (!alone.test(name) && !open.test(name)) depth += end ? -1 : 1;
    if (depth > most) return true;
  }
  return false;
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
    isLine: lines.test(name) || has('display', /^(block|flex|grid|table|list-item)$/i),
    isHidden: unread.test(name) || has('display', /^none$/i),
    isPre: /^(pre|xmp)$/.test(name) || has('white-space', /^(pre|break)/i),
  };
}

/** The words of a page, line by line: one for each row of a table, with blanks between its cells. It is read tag by tag. */
export function wordsIn(html: string): string {
  const words: string[] = [];
  /** What has to stand before the next word. */
  let pause: '' | ' ' | '\n' = '';
  /** The first line of a cell goes on with its row. */
  let isCellEmpty = false;
  const way = goAlong();
  const around: Element[] = [];
  const counts = { hidden: 0, pre: 0, names: new Map<string, number>() };
  const count = ({ name, isHidden, isPre }: Element, change: 1 | -1) => {
    counts.names.set(name, (counts.names.get(name) ?? 0) + change);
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
      const word = counts.names.get('sup') ? powerOf(written) : written;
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
    const element = elementOf(tag, style, around.at(-1)?.bond.within ?? true);
    part(element);
    if (cell.test(tag)) isCellEmpty = true;
    way.enter(element.bond, element.isInWords);
    if (alone.test(tag) || (isClosed && element.isHidden)) {
      way.leave(element.bond, element.isInWords);
      return;
    }
    around.push(element);
    count(element, 1);
  };
  const leave = (name: string) => {
    // What has no end of its own ends with what is around it.
    while (counts.names.get(name)) {
      const last = around.pop()!;
      count(last, -1);
      way.leave(last.bond, last.isInWords);
      part(last);
      if (last.name === name) break;
    }
    if (!cell.test(name)) return;
    pause = ' ';
    isCellEmpty = false;
  };

  const nothing = () => undefined;
  const reader = new Tokenizer(
    {},
    {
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
      onattribentity: nothing,
      onattribend: nothing,
      onopentagend: () => enter(false),
      onselfclosingtag: () => enter(true),
      onclosetag: (start, end) => leave(html.slice(start, end).toLowerCase()),
      oncdata: nothing,
      oncomment: nothing,
      ondeclaration: nothing,
      onprocessinginstruction: nothing,
      onend: nothing,
    },
  );
  reader.write(html);
  reader.end();
  return words.join('');
}
