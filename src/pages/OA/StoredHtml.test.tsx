import { render, screen } from '@testing-library/react-native';
import { StoredHtml } from './StoredHtml';

jest.mock('react-native-webview', () => ({}));

test('the lines of a title keep apart within a text of usual size', () => {
  render(<StoredHtml text={'<div style="font: 14px/1.6 Arial"><h1>字</h1></div>'} />);
  expect(screen.getByText('字')).toHaveStyle({ fontSize: 28, lineHeight: undefined });
});
