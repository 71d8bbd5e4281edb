import type { ReactNode } from 'react';

/** A browser's password manager looks for a form. It is never sent: the fields say what their Enter key does. */
export function Form({ children }: { children: ReactNode }) {
  return (
    <form onSubmit={(event) => event.preventDefault()} style={{ display: 'contents' }}>
      {children}
    </form>
  );
}
