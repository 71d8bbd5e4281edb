import type { ReactNode } from 'react';

/** Groups the fields that are sent together. */
export function Form({ children }: { children: ReactNode }) {
  return children;
}
