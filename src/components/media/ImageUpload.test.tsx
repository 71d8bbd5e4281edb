import { act, render } from '@testing-library/react-native';
import { useState } from 'react';
import { ImageUpload } from './ImageUpload';
import type { PickedAsset } from './picked';

let mockLeave: (() => void) | undefined;
const mockNavigation = {
  addListener: (_: 'blur', listener: () => void) => {
    mockLeave = listener;
    return () => (mockLeave = undefined);
  },
};
jest.mock('@react-navigation/native', () => ({ useNavigation: () => mockNavigation }));
jest.mock('@/platform/PicturePager', () => ({}));

const picture: PickedAsset = { uri: 'file:///1.jpg', fileName: '1.jpg', type: 'image/jpeg' };

test('the list empties whenever the screen is left, and with the grid', () => {
  const setImage = jest.fn();
  function Form() {
    const [image, keep] = useState([picture]);
    setImage.mockImplementation(keep);
    return <ImageUpload image={image} setImage={setImage} />;
  }
  const screen = render(<Form />);
  expect(screen.getByText('1/9')).toBeTruthy();
  act(() => mockLeave?.());
  expect(screen.getByText('0/9')).toBeTruthy();

  setImage.mockClear();
  screen.unmount();
  expect(setImage).toHaveBeenCalledWith([]);
  expect(mockLeave).toBeUndefined();
});
