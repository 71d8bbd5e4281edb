import { erpChannels } from './erpChannels';
import type { PubsubClient } from './pubsub';

/** In a browser the server that the page comes from delivers the channels. */
export const createPubsub = (_: object): PubsubClient =>
  erpChannels({
    listen(path, on) {
      const source = new EventSource(`/channel/${path}`);
      source.onopen = on.open;
      source.onmessage = ({ data }) => on.data(data as string);
      source.onerror = () => {
        // After a mere break it connects again by itself.
        if (source.readyState === EventSource.CLOSED) on.refused();
      };
      return () => source.close();
    },
    send: (path, request) => fetch(`/channel/${path}`, request),
  });
