import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text';
import { AppColor, space } from '@/components/ui/theme';

/** Lies over the figures that others are about to replace, or over their empty place. It comes after a moment only, so that it doesn't flash. */
export function LoadingText({ over }: { over: 'figures' | 'nothing' }) {
  const [late, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setLate, 300, true);
    return () => clearTimeout(timer);
  }, []);
  if (!late) return null;
  return (
    <View style={[styles.cover, over === 'figures' && styles.pale]}>
      <ActivityIndicator color="#3B82F6" />
      <Text tone="quiet">数据加载中，请稍候...</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    gap: space.sm,
    paddingVertical: 40,
    backgroundColor: AppColor.ColorW,
  },
  pale: { backgroundColor: 'rgba(255,255,255,0.85)' },
});
