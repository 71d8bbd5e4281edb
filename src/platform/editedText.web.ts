import DOMPurify from 'dompurify';
import { isForeign } from './ForeignPicture';
import { plainStyle } from './markup';
import { addressFromOutside } from './outside';

// The editor has each text cleaned that it is given or that is pasted. Then it builds the HTML anew, with the values of styles
// and all attributes of a mention as they are. So it gets no mention, and of a style only what it shows.
DOMPurify.setConfig({ USE_PROFILES: { html: true }, ADD_TAGS: ['codeblock'] });
DOMPurify.addHook('uponSanitizeAttribute', ({ nodeName }, attribute) => {
  const { attrName, attrValue } = attribute;
  if (attrName === 'style') attribute.attrValue = shownOf(attrValue);
  if (attrName === 'src' && nodeName === 'IMG' && isHeld(attrValue)) attribute.attrValue = held + attrValue;
});

const isForEditor = ({ target }: Event) =>
  (target instanceof Element ? target : (target as Node).parentElement)?.closest('[contenteditable=true]');

// While a word of Chinese is being composed, the editor would leave a paste to the browser, which cleans nothing.
addEventListener('paste', (event) => {
  if (isForEditor(event)) event.preventDefault();
});

// By this key, which it knows by its old code, the editor (react-native-enriched-html 1.2.0) would read a plain text as
// HTML. The browser pastes it as it is.
addEventListener(
  'keydown',
  (event) => {
    const isPlainPaste = event.shiftKey && (event.ctrlKey || event.metaKey) && event.keyCode === 86;
    if (isPlainPaste && isForEditor(event)) event.stopPropagation();
  },
  true,
);

interface EditorState {
  plugins: readonly unknown[];
  reconfigure: (change: { plugins: readonly unknown[] }) => EditorState;
}

/** What the editor's package leaves on its element. */
interface Editor {
  state: EditorState;
  view: { updateState: (state: EditorState) => void };
}

const entered = new WeakSet<Editor>();

// The editor takes the text that it begins with for a change, so that an undo too many would empty it. Plugins that are put in
// anew have forgotten what was before, and with them its history begins when somebody enters it.
addEventListener('focusin', (event) => {
  const { editor } = (isForEditor(event) ?? {}) as { editor?: Editor };
  if (!editor || entered.has(editor)) return;
  entered.add(editor);
  const { plugins } = editor.state;
  editor.view.updateState(editor.state.reconfigure({ plugins: [] }).reconfigure({ plugins }));
});

/** Has what is pasted, or dragged here, brought into the form that the editor keeps. Its plain text comes with it. */
export function preparePastes(prepare: (html: string, plain: string) => string): void {
  const change = (event: Event, name: 'clipboardData' | 'dataTransfer', given: DataTransfer | null) => {
    const html = given?.getData('text/html');
    if (!given || !html || !isForEditor(event)) return;
    const plain = given.getData('text/plain');
    const prepared = new DataTransfer();
    prepared.setData('text/plain', plain);
    prepared.setData('text/html', prepare(html, plain));
    Object.defineProperty(event, name, { value: prepared });
  };
  addEventListener('paste', (event) => change(event, 'clipboardData', event.clipboardData), true);
  addEventListener('drop', (event) => change(event, 'dataTransfer', event.dataTransfer), true);
}

const shown = [
  'color',
  'background-color',
  'font-family',
  'font-size',
  'font-style',
  'font-weight',
  'text-align',
  'text-decoration',
  'text-decoration-line',
];

/** Reads styles as the browser does, in a page that loads nothing. */
const reader = document.implementation.createHTMLDocument().body.style;

function shownOf(style: string): string {
  reader.cssText = style;
  return plainStyle(shown.map((name) => [name, reader.getPropertyValue(name)]));
}

/** A picture enclosed with a mail, which no browser looks for. */
const held = 'cid:held/';

/**
 * The editor draws pictures as pages do, with the session, and drops embedded ones. So it gets the server's own files only; the
 * others stay in the text unseen.
 */
function isHeld(source: string): boolean {
  if (/^cid:/i.test(source)) return false;
  const address = addressFromOutside(source, window.location.href, false);
  return !address || isForeign(address);
}

/** An edited text with the pictures that it came with. */
export const withPictures = (html: string) => html.replaceAll(`src="${held}`, 'src="');
