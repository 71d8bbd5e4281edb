import { Keyboard } from 'react-native';

/**
 * Closes the keyboard of the editor that has it (react-native-enriched-html 1.2.0), of which the system's own function
 * doesn't know.
 */
let closeEditor: (() => void) | undefined;

/** An editor tells when it gets the keyboard, and when it has lost it. */
export function holdsKeyboard(close: () => void, holds: boolean): void {
  if (holds) closeEditor = close;
  else if (closeEditor === close) closeEditor = undefined;
}

/** The latest touch began in an editor. */
let isOwn = false;

/** An editor tells of a touch in it. It doesn't claim that: the page couldn't be scrolled there, nor a word be selected. */
export function touchesEditor(): boolean {
  isOwn = true;
  return false;
}

/** Whether the touch that begins is beside what has the keyboard. Asked after `touchesEditor`. */
export function isBesideInput(): boolean {
  const isBeside = !isOwn && (!!closeEditor || Keyboard.isVisible());
  isOwn = false;
  return isBeside;
}

export function closeKeyboard(): void {
  closeEditor?.();
  Keyboard.dismiss();
}
