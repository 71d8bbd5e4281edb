import { Children, useEffect, useRef, useState, type ReactNode } from 'react';
import { Keyboard, Platform, StyleSheet, View, type ViewInstance } from 'react-native';
import { BtnPlace } from './Btn';
import { usePageInsets } from './pageInsets';
import { AppColor, edge } from './theme';

/** Holds a page's buttons at its foot, above the phone's own bar and, on Android, above the keyboard. The last child of a page. */
export function Foot({ children }: { children: ReactNode }) {
  const { bottom } = usePageInsets();
  const box = useRef<ViewInstance>(null);
  const [end, setEnd] = useState(0);
  const keyboardTop = useKeyboardTop();
  const room = keyboardTop === undefined ? bottom : Math.max(bottom, end - keyboardTop);
  return (
    <View
      ref={box}
      onLayout={() => box.current?.measureInWindow((_x, y, _width, height) => setEnd(Math.round(y + height)))}
      style={[styles.foot, { paddingBottom: room + edge.card }]}
    >
      <BtnPlace value={places[Children.toArray(children).length - 1]}>{children}</BtnPlace>
    </View>
  );
}

/** Of one button, of two and of three. */
const places = [{ width: '83.3%' }, { width: '43.5%' }, { width: '30%' }] as const;

/** Where on the screen the keyboard begins, while it is open. */
function useKeyboardTop() {
  const [top, setTop] = useState<number>();
  useEffect(() => {
    // iOS scrolls the field that is typed into to the keyboard's edge: buttons above that would cover it.
    if (Platform.OS === 'ios') return undefined;
    const watches = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => setTop(endCoordinates.screenY)),
      Keyboard.addListener('keyboardDidHide', () => setTop(undefined)),
    ];
    return () => watches.forEach((watch) => watch.remove());
  }, []);
  return top;
}

const styles = StyleSheet.create({
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    paddingTop: edge.card,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColor.borderColor,
    backgroundColor: AppColor.ColorW,
  },
});
