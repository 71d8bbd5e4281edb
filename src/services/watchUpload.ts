import type { AxiosRequestConfig } from 'axios';
import { AppState } from 'react-native';

/** Seconds until more of it has left, and until the answer comes to the whole. */
const patience = { more: 60, answer: 120 };

/**
 * Lets an upload take its time as long as it gets on, and ends one that doesn't. What passes in the background isn't counted:
 * phones hold it up there.
 */
export function watchUpload(report?: AxiosRequestConfig['onUploadProgress']) {
  const upload = new AbortController();
  let sent = 0;
  let left = patience.more;
  const clock = setInterval(() => {
    if (AppState.currentState !== 'background' && --left === 0) upload.abort();
  }, 1000);
  return {
    signal: upload.signal,
    // Android counts the whole of it.
    timeout: 60 * 60_000,
    onUploadProgress(progress) {
      const { loaded, total } = progress;
      if (loaded > sent) left = loaded === total ? patience.answer : patience.more;
      sent = loaded;
      report?.(progress);
    },
    end: () => clearInterval(clock),
  } satisfies AxiosRequestConfig & { end: () => void };
}
