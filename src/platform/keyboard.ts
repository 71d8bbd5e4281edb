import { Keyboard } from 'react-native';

/** Closes the keyboard of the editor that has it, of which the system's own function doesn't know. */
let closeEditor: (() => void) | undefined;

/** An editor tells when it gets the keyboard, and when it has lost it. */
export function holdsKeyboard(close: () => void, holds: boolean): void {
  if (holds) closeEditor = close;
  else if (closeEditor === close) closeEditor = undefined;
}

export const isEditorOpen = () => !!closeEditor;

export function closeKeyboard(): void {
  closeEditor?.();
  Keyboard.dismiss();
}
