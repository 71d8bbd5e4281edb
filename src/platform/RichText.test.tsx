import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Platform, type ViewProps } from 'react-native';
import { RichText } from './RichText';

const written = (words: string) => `<html>\n<p>${words}</p>\n</html>`;
let mockText = '';
jest.mock('react-native-enriched-html', () => {
  const { Component } = jest.requireActual<typeof import('react')>('react');
  const { View } = jest.requireActual<typeof import('react-native')>('react-native');
  return {
    EnrichedTextInput: class Editor extends Component<ViewProps> {
      getHTML = async () => mockText;
      render = () => <View testID="editor" {...this.props} />;
    },
  };
});

test('words that are still being composed count, and a text that is merely opened and left is no change', async () => {
  const onChange = jest.fn();
  render(<RichText start="<html><p>周一</p></html>" onChange={onChange} />);
  const tell = (event: string) =>
    act(
      async () => void fireEvent(screen.getByTestId('editor'), event, { nativeEvent: { value: mockText } }),
    );
  mockText = written('周一');
  await tell('changeHtml');
  await tell('focus');
  await tell('blur');
  expect(onChange).not.toHaveBeenCalled();

  await tell('focus');
  mockText = written('周一xiawu');
  // An iPhone tells of the cursor only.
  await tell(Platform.OS === 'ios' ? 'changeSelection' : 'changeHtml');
  expect(onChange.mock.calls).toEqual([[written('周一xiawu')]]);
  mockText = written('周一下午');
  await tell(Platform.OS === 'ios' ? 'blur' : 'changeHtml');
  expect(onChange).toHaveBeenLastCalledWith(written('周一下午'));
});
