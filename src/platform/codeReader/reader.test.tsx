import { act, render } from '@testing-library/react-native';
import type { Ref } from 'react';
import type { WebViewProps } from 'react-native-webview';
import { usePictureReader } from '.';

let page: WebViewProps | undefined;
const told: string[] = [];
jest.mock('react-native-webview', () => ({
  WebView: (props: WebViewProps & { ref: Ref<object> }) => {
    page = props;
    jest.requireActual('react').useImperativeHandle(props.ref, () => ({
      postMessage: (text: string) => told.push(text),
    }));
    return null;
  },
}));
jest.mock('./page', () => ({ default: '<html>' }));
jest.mock('react-native-blob-util', () => ({
  __esModule: true,
  default: { fs: { readFile: async (path: string) => `bytes of ${path}` } },
}));

const say = (data: string) => act(() => page?.onMessage?.({ nativeEvent: { data } } as never));

/** Has a picture read; the code is still on its way. */
async function startReading() {
  let read = async (_: string): Promise<string | undefined> => undefined;
  const Scanner = () => {
    const reader = usePictureReader();
    read = reader.readPicture;
    return reader.page;
  };
  render(<Scanner />);
  let code: Promise<string | undefined> | undefined;
  await act(async () => void (code = read('file:///photos/a%20b.jpg')));
  return { code };
}

test('a picture goes to the page once that is ready, and its code comes back', async () => {
  const { code } = await startReading();
  say('{"isReady":true}');
  expect(told).toEqual(['data:image/jpeg;base64,bytes of /photos/a b.jpg']);
  say('{"code":"SF1"}');
  expect(await code).toBe('SF1');
});

test.each([
  ['fails', () => page?.onError?.({ nativeEvent: { code: -1 } } as never)],
  ['never answers', () => jest.advanceTimersByTime(20_000)],
])('a page that %s has read no code', async (_, end) => {
  jest.useFakeTimers();
  const { code } = await startReading();
  act(() => void end());
  jest.useRealTimers();
  expect(await code).toBeUndefined();
});
