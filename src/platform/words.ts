import { Tokenizer } from 'htmlparser2';
import { bondOf, goAlong, powerOf, unread, wouldMeet, type Bond } from './apart';

/** With more elements than this, a text would hold up the app. */
const most = 5000;

/** Whether only the words of a text are drawn, or stored after an edit. */
export const isEndless = (html: string): boolean => (html.match(/<[a-z]/gi)?.length ?? 0) > most;

const alone = /^(br|hr|img|wbr|input|col|area|embed|source|track|base|link|meta)$/;
const lines =
  /^(br|hr|p|div|li|[udo]l|d[td]|h\d|table|thead|tbody|caption|section|article|header|footer|address|blockquote|pre|center|figure|form)$/;
const cell = /^t[dh]$/;

/**
 * The words of a page, line by line: one for each row of a table, with blanks between its cells. It is read tag by tag, since a
 * tree of endless nests takes squared time.
 */
export function wordsIn(html: string): string {
  let words = '';
  /** What has to stand before the next word. */
  let pause: '' | ' ' | '\n' = '';
  /** The first line of a cell goes on with its row. */
  let isCellEmpty = false;
  const way = goAlong();
  const open: { name: string; bond: Bond; isInWords: boolean }[] = [];
  const counts = new Map<string, number>();
  const count = (name: string, change: 1 | -1) => counts.set(name, (counts.get(name) ?? 0) + change);
  let unreadParts = 0;

  const add = (text: string) => {
    if (unreadParts) return;
    const isJoined = way.isJoined();
    for (const [, blank, written] of text.matchAll(/(\s*)(\S*)/g)) {
      const word = counts.get('sup') ? powerOf(written) : written;
      if (blank) pause ||= ' ';
      if (!word) continue;
      if (!isJoined && !pause && wouldMeet(words.slice(-1), word)) pause = ' ';
      words += (words && pause) + word;
      pause = '';
      isCellEmpty = false;
    }
  };
  const part = (name: string) => {
    if (name === 'tr' || (lines.test(name) && !isCellEmpty)) pause = '\n';
    else if (cell.test(name)) pause ||= ' ';
  };

  let tag = '';
  let attribute = '';
  let style = '';
  const enter = () => {
    part(tag);
    if (cell.test(tag)) isCellEmpty = true;
    const bond = bondOf({ type: 'tag', name: tag, attribs: { style } });
    const isInWords = open.at(-1)?.bond.within ?? true;
    way.enter(bond, isInWords);
    if (alone.test(tag)) return way.leave(bond, isInWords);
    open.push({ name: tag, bond, isInWords });
    count(tag, 1);
    if (unread.test(tag)) unreadParts++;
  };
  const leave = (name: string) => {
    // What has no end of its own ends with what is around it.
    while (counts.get(name)) {
      const last = open.pop()!;
      count(last.name, -1);
      if (unread.test(last.name)) unreadParts--;
      way.leave(last.bond, last.isInWords);
      if (last.name === name) break;
    }
    part(name);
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
      onopentagend: enter,
      onselfclosingtag: enter,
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
  return words;
}
