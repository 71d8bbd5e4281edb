import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard, StyleSheet, Text, type KeyboardEventListener } from 'react-native';
import { Foot } from './Foot';

const { measureInWindow } = jest.requireActual('@react-native/jest-preset/jest/MockNativeMethods').default;

test('rises by what the keyboard covers of it, and comes down again', () => {
  const listeners: Record<string, KeyboardEventListener> = {};
  jest.spyOn(Keyboard, 'addListener').mockImplementation((event, listener) => {
    listeners[event.replace(/keyboard(Will|Did)/, '')] = listener;
    return { remove: () => undefined } as never;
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

  act(() => listeners.Show({ endCoordinates: { screenY: 500 } } as never));
  expect(room()).toBe(atRest + 264);
  act(() => listeners.Hide({} as never));
  expect(room()).toBe(atRest);
});
