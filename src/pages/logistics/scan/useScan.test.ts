import { act, renderHook } from '@testing-library/react-native';
import { post } from '@/services/http';
import { flows } from './flows';
import { useScan } from './useScan';

jest.mock('@/services/http', () => ({ ...jest.requireActual('@/services/http'), post: jest.fn() }));
// The test's forms are a browser's.
jest.mock('@/platform/UploadForm', () => jest.requireActual('@/platform/UploadForm.web'));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ isFocused: () => true }),
  useRoute: () => ({}),
}));

test('the same code is sent once for each step, however slow the answer', async () => {
  jest.mocked(post).mockReturnValue(new Promise(() => undefined));
  for (const page of ['ScanCodeDelivery', 'ScanCodeDelivery', 'ExpressDelivery'] as const) {
    const { result, unmount } = renderHook(() => useScan(flows[page]));
    await act(async () => result.current.scan('ChuHuoDan;45'));
    unmount();
  }
  expect(post).toHaveBeenCalledTimes(2);
});
