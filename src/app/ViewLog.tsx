/*
 * Puts a draggable pair of buttons over the screen, one that reloads the app and one that opens
 * the log page. A single animated offset feeds the view's transform; the pan responder writes to
 * it, so dragging causes no React render.
 */
import { reloadAppAsync } from 'expo';
import { useState } from 'react';
import { Animated, PanResponder, Pressable, StyleSheet } from 'react-native';
import { Text } from '@/components/ui/Text';
import { AppColor, radius } from '@/components/ui/theme';
import { openPage } from '@/services/navigation';

/** A float for developers, to be mounted where it is needed: it can be dragged anywhere. */
export function ViewLog() {
  const [offset] = useState(() => new Animated.ValueXY());
  const [drag] = useState(() =>
    PanResponder.create({
      // A press that wobbles by 2 and 3 travels about 3.6 and stays a press; 3 and 3 make 4.2 and
      // start a drag.
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) > 4,
      // Gesture distances start at zero each time, so the place reached so far becomes the base;
      // otherwise a second drag would jump back.
      onPanResponderGrant: () => offset.extractOffset(),
      onPanResponderMove: Animated.event([null, { dx: offset.x, dy: offset.y }], { useNativeDriver: false }),
      onPanResponderRelease: () => offset.flattenOffset(),
    }),
  );
  return (
    <Animated.View
      {...drag.panHandlers}
      style={[styles.float, { transform: offset.getTranslateTransform() }]}
    >
      <Pressable accessibilityRole="button" style={styles.button} onPress={() => reloadAppAsync()}>
        <Text>{'卡死\n重载'}</Text>
      </Pressable>
      <Pressable accessibilityRole="button" style={styles.button} onPress={() => openPage('NetWordLogPage')}>
        <Text>{'网络\n日志'}</Text>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  float: { position: 'absolute', right: 20, bottom: 160 },
  button: { marginVertical: 5, padding: 5, borderRadius: radius.sm, backgroundColor: AppColor.LightRed },
});
