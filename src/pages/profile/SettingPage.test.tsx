import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { AppState, Linking, Platform } from 'react-native';
import { showAlert } from '@/platform/alert';
import SettingPage from './SettingPage';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/components/ui/Icon', () => ({ Icon: () => null }));
jest.mock('expo-image-picker', () => ({
  getCameraPermissionsAsync: jest.fn(),
  requestCameraPermissionsAsync: jest.fn(),
}));

const mockCheck = async () => ({ granted: true, canAskAgain: true, android: { accuracy: 'fine' } });
jest.mock('expo-media-library', () => ({ getPermissionsAsync: () => mockCheck() }));
jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: () => mockCheck(),
  getBackgroundPermissionsAsync: () => mockCheck(),
}));

const answers = {
  granted: { granted: true, canAskAgain: true },
  denied: { granted: false, canAskAgain: true },
  blocked: { granted: false, canAskAgain: false },
};
type State = keyof typeof answers;
const systemSays = (state: State) =>
  jest.mocked(getCameraPermissionsAsync).mockResolvedValue(answers[state] as never);

const row = () => screen.getByRole('button', { name: /相机权限/ });
const settle = () => act(async () => undefined);

async function open(state: State) {
  jest.clearAllMocks();
  systemSays(state);
  render(<SettingPage />);
  await settle();
}

async function tap(answer: State) {
  jest.mocked(requestCameraPermissionsAsync).mockResolvedValue(answers[answer] as never);
  fireEvent.press(row());
  await settle();
}

/** Presses a button of the alert that is open, which must say this. */
async function choose(button: string, message: string) {
  const [title, text, buttons] = jest.mocked(showAlert).mock.lastCall!;
  expect([title, text]).toEqual(['相机权限申请', message]);
  jest.mocked(showAlert).mockClear();
  buttons!.find((one) => one.text === button)!.onPress?.();
  await settle();
}

/** Android users are told first what the permission is for. */
const agree = async () => {
  if (Platform.OS === 'android') await choose('确认', '需要申请相机权限，用于扫码服务');
};

test('asks for what is missing, and leads to the settings once the system no longer asks', async () => {
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  await open('denied');
  await tap('blocked');
  await agree();
  expect(showAlert).not.toHaveBeenCalled();
  expect(row()).toHaveTextContent(/去开启/);

  await tap('blocked');
  await agree();
  await choose('确认', '相机权限申请被拒绝了，请去设置打开');
  expect(openSettings).toHaveBeenCalled();
});

test('follows the system when the user comes back from its settings, and lets be what is granted', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  await open('blocked');
  expect(row()).toHaveTextContent(/去开启/);
  systemSays('granted');
  listen.mock.calls.forEach(([, hear]) => hear('active'));
  await settle();
  expect(row()).toHaveTextContent(/已开启/);

  await tap('denied');
  expect(showAlert).not.toHaveBeenCalled();
  expect(requestCameraPermissionsAsync).not.toHaveBeenCalled();
});

if (Platform.OS === 'android')
  test('asks nothing of a user who turns the explanation down', async () => {
    await open('denied');
    await tap('granted');
    await choose('取消', '需要申请相机权限，用于扫码服务');
    expect(requestCameraPermissionsAsync).not.toHaveBeenCalled();
  });
