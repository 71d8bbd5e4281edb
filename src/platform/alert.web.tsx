import { useLayoutEffect, useRef, type CSSProperties } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import type { AlertButton } from 'react-native';
import { answersOf } from './appUser';
import { onBack } from './backButton';
import { noteScreenChange } from './useMoved';

export type { AlertButton };

/** A browser has no alert with buttons of one's own, so this draws one, above all that the app shows. */
export function showAlert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [{ text: '确定' }],
  cancelable = false,
): void {
  const place = document.body.appendChild(document.createElement('div'));
  const root = createRoot(place);
  const answer = answersOf(buttons);
  const choose = (button?: AlertButton) => {
    stopListening();
    root.unmount();
    place.remove();
    noteScreenChange();
    answer(button);
  };
  const cancel = buttons.find(({ style }) => style === 'cancel');
  const onCancel = cancel || cancelable ? () => choose(cancel) : undefined;
  const stopListening = onBack(() => onCancel?.());
  // At once: a second tap would still reach the button beneath.
  flushSync(() => root.render(<AlertDialog {...{ title, message, buttons, choose, cancel, onCancel }} />));
}

interface AlertDialogProps {
  title: string;
  message?: string;
  buttons: AlertButton[];
  choose: (button: AlertButton) => void;
  cancel?: AlertButton;
  /** Absent when only a button closes it. */
  onCancel?: () => void;
}

/** The browser keeps the focus inside and gives it back. */
function AlertDialog({ title, message, buttons, choose, cancel, onCancel }: AlertDialogProps) {
  const dialog = useRef<HTMLDialogElement>(null);
  const main = buttons.findLast((button) => button !== cancel) ?? cancel;
  const open = () => dialog.current?.showModal();
  useLayoutEffect(() => {
    open();
    dialog.current?.animate([{ opacity: 0 }, { opacity: 1 }], 150);
  }, []);
  return (
    <dialog
      ref={dialog}
      role="alertdialog"
      aria-label={title || message}
      style={styles.backdrop}
      // Takes the focus of a tap beside the buttons, and so every key.
      tabIndex={-1}
      // What lies beneath closes when Escape is let go: by then the question would no longer be there to keep it.
      onKeyDown={(event) => event.key === 'Escape' && event.preventDefault()}
      onKeyUp={(event) => {
        if (event.key !== 'Escape') return;
        event.stopPropagation();
        onCancel?.();
      }}
      onCancel={(event) => {
        event.preventDefault();
        onCancel?.();
      }}
      // The browser may insist on closing it, but an answer is due.
      onClose={open}
    >
      <div style={styles.box}>
        <div style={styles.texts}>
          {title !== '' && <div style={styles.title}>{title}</div>}
          {!!message && <div style={styles.message}>{message}</div>}
        </div>
        <div style={{ ...styles.buttons, flexDirection: buttons.length > 2 ? 'column' : 'row' }}>
          {buttons.map((button, index) => (
            <button
              key={index}
              autoFocus={button === main}
              onClick={() => choose(button)}
              style={{
                ...styles.button,
                color: colors[button.style ?? 'default'],
                // Of several ways none is the usual one.
                fontWeight: button === main && buttons.length < 3 ? 600 : 400,
              }}
            >
              {button.text}
            </button>
          ))}
        </div>
      </div>
    </dialog>
  );
}

const colors = { default: 'rgb(0,102,255)', cancel: '#666', destructive: 'rgb(255,0,0)' };

const styles = {
  backdrop: {
    // Older browsers would place it behind the end of the page.
    position: 'fixed',
    top: 0,
    left: 0,
    boxSizing: 'border-box',
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    width: '100vw',
    maxWidth: 'none',
    height: '100vh',
    maxHeight: 'none',
    margin: 0,
    padding: 0,
    border: 0,
    background: 'rgba(0,0,0,.5)',
  },
  box: {
    display: 'flex',
    flexDirection: 'column',
    width: '80%',
    maxWidth: 400,
    maxHeight: '90%',
    // Three buttons may be higher than a phone held sideways.
    overflow: 'auto',
    borderRadius: 10,
    background: '#fff',
  },
  // The buttons stay in sight: the focus on them would scroll a long text to its end.
  texts: { overflow: 'auto', padding: '22px 20px', textAlign: 'center', whiteSpace: 'pre-wrap' },
  title: { fontSize: 16, fontWeight: 600, lineHeight: '24px' },
  message: { marginTop: 6, fontSize: 15, lineHeight: '22px', color: '#333' },
  // The gap between the buttons lets this colour through: a hairline.
  buttons: { display: 'flex', gap: 1, paddingTop: 1, background: '#e8eaec' },
  button: {
    flex: 1,
    padding: '13px 8px',
    border: 0,
    font: 'inherit',
    fontSize: 16,
    lineHeight: '22px',
    background: '#fff',
    cursor: 'pointer',
  },
} satisfies Record<string, CSSProperties>;
