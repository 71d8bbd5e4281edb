import { act, render, screen } from '@testing-library/react-native';
import type { WebViewProps } from 'react-native-webview';
import { ErpWebSite } from '@/services/constants';
import WebLoad from './WebLoad';

const mockNavigation = { getState: () => undefined, setOptions: jest.fn(), setParams: jest.fn() };
let mockParams: object = {};
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
  useRoute: () => ({ params: mockParams }),
}));
jest.mock('@/components/ui/Icon', () => ({ Icon: () => null }));
let mockShown: Required<WebViewProps> | undefined;
jest.mock('react-native-webview', () => ({
  WebView: (props: Required<WebViewProps>) => {
    mockShown = props;
    return null;
  },
}));

test.each(['javascript:alert(1)', 'file:///data/data/app/databases/test.db', 'tessary://About', ''])(
  'opens no "%s"',
  (url) => {
    mockParams = { url };
    render(<WebLoad />);
    expect(mockShown).toBeUndefined();
    expect(screen.getByText('无法打开该网址')).toBeTruthy();
  },
);

test('takes its title from the page, keeps it on the web, and shows help where iOS refuses an address', () => {
  mockParams = { url: 'http://erp/files/1.html' };
  render(<WebLoad />);
  const { onNavigationStateChange, onShouldStartLoadWithRequest, onError } = mockShown!;
  act(() => onNavigationStateChange({ loading: false, title: '隐私政策', url: 'http://erp/' } as never));
  expect(mockNavigation.setOptions).toHaveBeenCalledWith({ title: '隐私政策' });

  const mayOpen = (url: string) => onShouldStartLoadWithRequest({ url, isTopFrame: true } as never);
  expect(['https://erp/next', 'tessary://About', 'file:///etc/hosts'].map(mayOpen)).toEqual([
    true,
    false,
    false,
  ]);

  act(() => onError({ nativeEvent: { code: -1022 } } as never));
  expect(mockNavigation.setParams).toHaveBeenCalledWith({
    url: `${ErpWebSite}skins/Pravelle/agreement/help.aspx`,
  });
});
