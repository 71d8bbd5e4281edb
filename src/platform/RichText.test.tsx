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

const tell = (event: string) =>
  act(async () => void fireEvent(screen.getByTestId('editor'), event, { nativeEvent: { value: mockText } }));

test.each(['', '周一'])('“%s” that is merely opened and left is no change', async (words) => {
  const onChange = jest.fn();
  render(<RichText start={words && `<html><p>${words}</p></html>`} onChange={onChange} />);
  mockText = written(words);
  // An empty editor says nothing by itself.
  if (words) await tell('changeHtml');
  await tell('focus');
  await tell('blur');
  expect(onChange).not.toHaveBeenCalled();
});

test('words that are still being composed count', async () => {
  const onChange = jest.fn();
  render(<RichText start="<html><p>周一</p></html>" onChange={onChange} />);
  await tell('focus');
  mockText = written('周一xiawu');
  // An iPhone tells of the cursor only.
  await tell(Platform.OS === 'ios' ? 'changeSelection' : 'changeHtml');
  expect(onChange.mock.calls).toEqual([[written('周一xiawu')]]);
  mockText = written('周一下午');
  await tell(Platform.OS === 'ios' ? 'blur' : 'changeHtml');
  expect(onChange).toHaveBeenLastCalledWith(written('周一下午'));
});

test('an answer that arrives together with a newer text doesn’t undo it', async () => {
  const onChange = jest.fn();
  render(<RichText start="" onChange={onChange} />);
  await tell('focus');
  await act(async () => {
    const editor = screen.getByTestId('editor');
    mockText = written('zhou');
    fireEvent(editor, 'changeSelection');
    mockText = written('周');
    fireEvent(editor, 'changeHtml', { nativeEvent: { value: mockText } });
  });
  expect(onChange).toHaveBeenLastCalledWith(written('周'));
});
