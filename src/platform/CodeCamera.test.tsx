import { act, render } from '@testing-library/react-native';
import type { CameraViewProps } from 'expo-camera';
import { CodeCamera } from './CodeCamera';

jest.mock('./codeReader', () => ({ prepareReader: () => undefined }));
let mockProps: CameraViewProps;
jest.mock('expo-camera', () => ({
  CameraView: (props: CameraViewProps) => {
    mockProps = props;
    return null;
  },
}));

test.each([
  ['an EAN-13 code as an iPhone gives it, without its first 0', 'ean13', '123456789012', ['0123456789012']],
  ['the same on Android', 'ean13', '0123456789012', ['0123456789012']],
  ['twelve digits of another kind', 'code128', '123456789012', ['123456789012']],
  ['a code that Android has found but can not read', 'qr', 'null', []],
])('%s', (_, type, data, codes) => {
  const heard: string[] = [];
  render(
    <CodeCamera torch={false} zoom={0} onCode={(code) => heard.push(code)} onFailure={() => undefined} />,
  );
  mockProps.onBarcodeScanned!({ type, data } as never);
  expect(heard).toEqual(codes);
});

test('a zoom is set once the camera has started', () => {
  const nothing = () => undefined;
  render(<CodeCamera torch={false} zoom={0.15} onCode={nothing} onFailure={nothing} />);
  expect(mockProps.zoom).toBe(0);
  act(() => mockProps.onCameraReady!());
  expect(mockProps.zoom).toBe(0.15);
});
