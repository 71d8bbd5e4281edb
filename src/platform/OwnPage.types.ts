import type { Ref } from 'react';

export interface OwnPageHandle {
  /** Gives the page a text. It hears a message event. */
  tell: (text: string) => void;
}

export interface OwnPageProps {
  ref: Ref<OwnPageHandle>;
  /** The whole page, with its styles and scripts in it. */
  html: string;
  /** Hears each text that the page posts. */
  onMessage: (text: string) => void;
  /** It could not be shown. A browser always shows it. */
  onFailure: () => void;
}
