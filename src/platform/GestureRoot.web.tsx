import type { ReactNode } from 'react';

/** A browser needs no root for gestures, and the first screen nothing of their code. */
export function GestureRoot({ children }: { children: ReactNode }) {
  return children;
}
