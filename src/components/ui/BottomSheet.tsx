import { createContext, use, useMemo, useState, type ReactNode } from 'react';
import {
  Animated,
  PanResponder,
  Pressable,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { KeyboardRoom } from './KeyboardRoom';
import { Overlay } from './Overlay';
import { AppColor } from './theme';

interface BottomSheetProps {
  /** As high as what it holds, if not given. */
  height?: number;
  /** The user has closed it: by a tap outside, a drag down, the system's back or Escape. */
  onClose: () => void;
  /** Where a drag down closes it. */
  drag?: 'edge' | 'anywhere' | 'nowhere';
  color?: string;
  children: ReactNode;
}

const enoughToClose = 80;

/** A panel over the foot of the screen, or over the keyboard. It is open as long as it is drawn. */
export function BottomSheet({
  height,
  onClose,
  drag = 'edge',
  color = AppColor.ColorW,
  children,
}: BottomSheetProps) {
  const bottom = use(SafeAreaInsetsContext)?.bottom ?? 0;
  const [pulled] = useState(() => new Animated.Value(0));
  const [scroller] = useState({ atTop: true });

  const pull = useMemo(() => {
    const answer = {
      onPanResponderMove: (_: unknown, { dy }: { dy: number }) => pulled.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_: unknown, { dy, vy }: { dy: number; vy: number }) => {
        if (dy > enoughToClose || vy > 0.8) onClose();
        else Animated.spring(pulled, { toValue: 0, useNativeDriver: false }).start();
      },
      onPanResponderTerminate: () => pulled.setValue(0),
    };
    return {
      edge: PanResponder.create({ ...answer, onStartShouldSetPanResponder: () => true }),
      anywhere: PanResponder.create({
        ...answer,
        onMoveShouldSetPanResponderCapture: (_, { dx, dy }) =>
          scroller.atTop && dy > 8 && dy > 2 * Math.abs(dx),
      }),
    };
  }, [pulled, scroller, onClose]);

  return (
    <Overlay transparent onClose={onClose}>
      <KeyboardRoom>
        <View style={styles.room}>
          <Animated.View
            {...(drag === 'anywhere' && pull.anywhere.panHandlers)}
            style={[
              styles.sheet,
              {
                height: height && height + bottom,
                paddingBottom: bottom,
                backgroundColor: color,
                transform: [{ translateY: pulled }],
              },
            ]}
          >
            {drag !== 'nowhere' && (
              <View {...pull.edge.panHandlers} style={styles.edge}>
                <View style={styles.handle} />
              </View>
            )}
            <Scroller value={scroller}>{children}</Scroller>
          </Animated.View>
          {/* Stands after the sheet, so that the keyboard's focus starts in that one. */}
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="关闭"
            onPress={onClose}
            style={styles.outside}
          />
        </View>
      </KeyboardRoom>
    </Overlay>
  );
}

const Scroller = createContext({ atTop: true });

/** For a list in a sheet: a drag down scrolls it back to its top before it closes the sheet. */
export function useSheetScroll() {
  const scroller = use(Scroller);
  return {
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      scroller.atTop = nativeEvent.contentOffset.y <= 0;
    },
  };
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  outside: { flex: 1, zIndex: 0, backgroundColor: AppColor.mask },
  sheet: {
    position: 'absolute',
    zIndex: 1,
    bottom: 0,
    alignSelf: 'center',
    width: '100%',
    maxWidth: 640,
    maxHeight: '100%',
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
  },
  edge: { alignItems: 'center', paddingVertical: 10 },
  handle: { width: 36, height: 4, borderRadius: 2, backgroundColor: AppColor.placeholderGrey },
});
