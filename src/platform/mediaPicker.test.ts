import { act, renderHook } from '@testing-library/react-native';
import { launchCameraAsync } from 'expo-image-picker';
import { Platform } from 'react-native';
import { useAppInFront } from './appInFront';
import { capture } from './mediaPicker';

jest.mock('expo-image-picker', () => ({ launchCameraAsync: jest.fn() }));

test('a camera that a second tap has opened twice, and that answers once, no longer covers the app', async () => {
  if (Platform.OS !== 'ios') return;
  jest.useFakeTimers();
  jest.mocked(launchCameraAsync).mockReturnValueOnce(new Promise(() => {}));
  jest.mocked(launchCameraAsync).mockResolvedValueOnce({ canceled: true, assets: null });
  const { result } = renderHook(useAppInFront);
  let taken: Promise<unknown> | undefined;
  act(() => {
    void capture('images');
    taken = capture('images');
  });
  expect(result.current).toBe(false);
  await act(() => taken);
  expect(result.current).toBe(true);
});

test('the camera that is open covers the app, also when the photo of the one before arrives late', async () => {
  if (Platform.OS !== 'ios') return;
  let arrive = (_: { canceled: true; assets: null }) => {};
  jest.mocked(launchCameraAsync).mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  jest.mocked(launchCameraAsync).mockReturnValueOnce(new Promise(() => {}));
  const { result } = renderHook(useAppInFront);
  let late: Promise<unknown> | undefined;
  act(() => {
    late = capture('images');
    void capture('images');
  });
  arrive({ canceled: true, assets: null });
  await act(() => late);
  expect(result.current).toBe(false);
});
