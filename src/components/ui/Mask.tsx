import { useIsFocused } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { onBack } from '@/platform/backButton';

/** Dims what lies behind a choice that is open within the page. A tap on it closes the choice, and so does the system's back. */
export function Mask({ onPress, children }: { onPress: () => void; children?: ReactNode }) {
  const close = useEffectEvent(onPress);
  // A page above this one has a "back" of its own.
  const inFront = useIsFocused();
  useLayoutEffect(() => {
    if (inFront) return onBack(() => close());
  }, [inFront]);
  return (
    <View style={StyleSheet.absoluteFill}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="关闭"
        onPress={onPress}
        style={[StyleSheet.absoluteFill, styles.mask]}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ mask: { backgroundColor: '#0000004c' } });
