declare module 'goeasy' {
  import type { PubsubClient } from '@/platform/pubsub';

  const GoEasy: PubsubClient & { getInstance: (options: object) => PubsubClient };
  export default GoEasy;
}
