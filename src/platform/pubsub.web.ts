/*
 * Gives a browser page its publish/subscribe client. With both a host and a key, each call waits
 * for one shared load of GoEasy and is then passed on with its own callbacks; without them, the
 * channels go through the page's own server. The import sits inside the loader, so creating the
 * client loads nothing yet.
 */
import { erpChannels } from './erpChannels';
import type { PubsubClient, PubsubOptions } from './pubsub';
import { hearEvents } from './sharedEvents';

/** Without a service for it, the server that the page comes from delivers the channels. */
const ownServer = () =>
  erpChannels({
    listen: (path, on) => hearEvents(`/channel/${path}`, on),
    send: (path, request) => fetch(`/channel/${path}`, request),
  });

/** The service's client is loaded once somebody wants to connect. What is asked of it keeps its order. */
function onDemand(load: () => Promise<PubsubClient>): PubsubClient {
  let client: Promise<PubsubClient> | undefined;
  // Handlers added to one promise run in the order they were added, so a subscribe made during the
  // load still follows its connect.
  const pass =
    <Options extends { onFailed: (failure: { code: number; content: unknown }) => void }>(
      act: (client: PubsubClient, options: Options) => void,
    ) =>
    (options: Options) =>
      void (client ??= load()).then(
        (loaded) => act(loaded, options),
        (content: unknown) => {
          // Forgets the failed load so that the next call tries again; a rejected promise kept
          // here would fail every later call.
          client = undefined;
          options.onFailed({ code: 408, content });
        },
      );
  return {
    connect: pass((service, options) => service.connect(options)),
    disconnect: pass((service, options) => service.disconnect(options)),
    pubsub: {
      subscribe: pass(({ pubsub }, options) => pubsub.subscribe(options)),
      unsubscribe: pass(({ pubsub }, options) => pubsub.unsubscribe(options)),
      publish: pass(({ pubsub }, options) => pubsub.publish(options)),
      history: pass(({ pubsub }, options) => pubsub.history(options)),
    },
  };
}

export function createPubsub({ host, appkey }: Pick<PubsubOptions, 'host' | 'appkey'>): PubsubClient {
  if (!host || !appkey) return ownServer();
  return onDemand(async () => {
    const { default: GoEasy } = await import('goeasy');
    return GoEasy.getInstance({ host, appkey, modules: ['pubsub'] });
  });
}
