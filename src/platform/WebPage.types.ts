import type { ReactElement, Ref } from 'react';

export interface WebPageHandle {
  reload: () => void;
}

export interface WebPageProps {
  ref: Ref<WebPageHandle>;
  uri: string;
  /** Told of each page that has loaded, also of those that the user has gone on to. */
  onLoad: (page: { title: string; url: string }) => void;
  /** iOS refuses addresses without encryption. */
  onRefused: () => void;
  /** Stands in for a page that can't be loaded. */
  failure: ReactElement;
}
