import { fireEvent, render } from '@testing-library/react-native';
import { Modal, Platform } from 'react-native';
import { ProgressBar } from './ProgressBar';

test('a dial that the user has closed stays away until the next file', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const { rerender, UNSAFE_getByType, UNSAFE_queryByType } = render(<ProgressBar progress={0.1} />);
  fireEvent(UNSAFE_getByType(Modal), 'requestClose');
  rerender(<ProgressBar progress={0.2} />);
  expect(UNSAFE_queryByType(Modal)).toBeNull();
  rerender(<ProgressBar progress={1} />);
  rerender(<ProgressBar progress={0} />);
  expect(UNSAFE_queryByType(Modal)).not.toBeNull();
});
