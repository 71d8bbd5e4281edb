import type { ReactNode } from 'react';

export interface PicturePagerProps {
  /** Addresses. */
  pictures: readonly string[];
  /** Position at which it opens. */
  first: number;
  onClose: () => void;
  /** Drawn above the picture at this position. */
  header: (position: number) => ReactNode;
}
