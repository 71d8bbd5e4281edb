import type { AxiosProgressEvent } from 'axios';
import { AppState } from 'react-native';
import { watchUpload } from './watchUpload';

/** Seconds that pass, bytes that have left by then of 100, or where the app goes. */
type Event = number | { sent: number } | 'background' | 'active';

test.each<[string, Event[], boolean]>([
  ['nothing leaves for a minute', [60], true],
  ['it gets on slowly', [50, { sent: 1 }, 50, { sent: 2 }, 50], false],
  ['the line dies on the way', [{ sent: 90 }, 50, { sent: 90 }, 10], true],
  ['the server takes its time', [{ sent: 100 }, 119], false],
  ['the server never answers', [{ sent: 100 }, 120], true],
  ['the app is in the background', ['background', 600, 'active', 59], false],
])('an upload of which %s', (_, events, isEnded) => {
  jest.useFakeTimers();
  const { signal, onUploadProgress, end } = watchUpload();
  for (const event of events) {
    if (typeof event === 'number') jest.advanceTimersByTime(event * 1000);
    else if (typeof event === 'string') AppState.currentState = event;
    else onUploadProgress({ loaded: event.sent, total: 100 } as AxiosProgressEvent);
  }
  expect(signal.aborted).toBe(isEnded);
  end();
  expect(jest.getTimerCount()).toBe(0);
});
