import { act, render } from '@testing-library/react-native';
import type { OwnPageProps } from '../OwnPage.types';
import { usePictureReader } from '.';

let page: OwnPageProps | undefined;
const told: string[] = [];
jest.mock('../OwnPage', () => ({
  OwnPage: (props: OwnPageProps) => {
    page = props;
    jest.requireActual('react').useImperativeHandle(props.ref, () => ({
      tell: (text: string) => told.push(text),
    }));
    return null;
  },
}));
jest.mock('./page', () => ({ default: '<html>' }));
jest.mock('react-native-blob-util', () => ({
  __esModule: true,
  default: { fs: { readFile: async (path: string) => `bytes of ${path}` } },
}));

test('a picture goes to the page once that is ready, and its code comes back', async () => {
  let read = async (_: string): Promise<string | undefined> => undefined;
  const Scanner = () => {
    const reader = usePictureReader();
    read = reader.readPicture;
    return reader.page;
  };
  render(<Scanner />);
  let code: Promise<string | undefined> | undefined;
  await act(async () => void (code = read('file:///photos/a%20b.jpg')));
  act(() => page?.onMessage('{"isReady":true}'));
  expect(told).toEqual(['data:image/jpeg;base64,bytes of /photos/a b.jpg']);
  act(() => page?.onMessage('{"code":"SF1"}'));
  expect(await code).toBe('SF1');
});
