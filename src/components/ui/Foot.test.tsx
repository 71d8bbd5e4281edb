import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard, Platform, StyleSheet, Text } from 'react-native';
import { Foot } from './Foot';

const { measureInWindow } = jest.requireActual('@react-native/jest-preset/jest/MockNativeMethods').default;

test('rises on Android by what the keyboard covers of it, and comes down again', () => {
  const listeners: Record<string, (event: never) => unknown> = {};
  jest.spyOn(Keyboard, 'addListener').mockImplementation((event, listener) => {
    listeners[event] = listener;
    return { remove: () => undefined };
  });
  // A tab bar stands below the page.
  measureInWindow.mockImplementation((tell: (...box: number[]) => void) => tell(0, 700, 360, 64));
  render(
    <Foot>
      <Text>确定</Text>
    </Foot>,
  );
  const foot = screen.getByText('确定').parent!.parent!;
  const room = () => StyleSheet.flatten(foot.props.style).paddingBottom;
  fireEvent(foot, 'layout', {});
  const atRest = room();

  act(() => listeners.keyboardDidShow?.({ endCoordinates: { screenY: 500 } } as never));
  expect(room()).toBe(Platform.OS === 'android' ? atRest + 264 : atRest);
  act(() => listeners.keyboardDidHide?.({} as never));
  expect(room()).toBe(atRest);
});
