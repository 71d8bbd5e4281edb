import { render, screen } from '@testing-library/react-native';
import { Html } from './Html';

jest.mock('react-native-webview', () => ({}));

test.each(['font-size:0', 'font-size: 0.0pt', 'fontSize:0', 'font:0px/1 serif', 'font-size:auto'])(
  'a text keeps a size that a phone can measure, in spite of %s',
  (style) => {
    render(<Html html={`<b style="${style}">字</b>`} baseUrl="http://erp/" width={300} onLink={jest.fn()} />);
    expect(screen.getByText('字')).toHaveStyle({ fontSize: 14 });
  },
);
