import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FileUpload } from './FileUpload';
import { files, type PickedFile } from './picked';

jest.mock('@/platform/PicturePager', () => ({}));
jest.mock('@/platform/Video', () => ({}));

const file = (name: string): PickedFile => ({ name, uri: `file:///${name}`, mimeType: 'text/plain' });

test('what the server holds already takes no room from new files', async () => {
  const held = Array.from({ length: 6 }, (_, place) => ({ ...file(`${place}.txt`), stored: true as const }));
  const setFile = jest.fn();
  const kind = { ...files, pick: async () => Array.from('abcdef', (name) => file(name)) };
  render(<FileUpload file={held} setFile={setFile} kind={kind} />);
  await act(async () => fireEvent.press(screen.getByText(files.button)));
  expect(setFile.mock.calls[0][0]).toHaveLength(held.length + files.limit);
});
