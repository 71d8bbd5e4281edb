import type { ReactNode } from 'react';

export interface PicturePagerProps {
  /** Addresses. */
  pictures: readonly string[];
  /** Position at which it opens. */
  first: number;
  onClose: () => void;
  /** After a tap that doesn't enlarge. */
  onTap?: () => void;
  /** A finger, or the mouse's other button, has been held on the picture at this position. */
  onHold?: (position: number) => void;
  /** Drawn above the picture at this position; `goTo` shows another one. */
  header: (position: number, goTo: (position: number) => void) => ReactNode;
}
