import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text';
import { AppColor, space } from '@/components/ui/theme';
import { useLate } from '@/components/useLate';

/** Lies over the figures that others are about to replace, or over their empty place. */
export function LoadingText({ over }: { over: 'figures' | 'nothing' }) {
  if (!useLate()) return null;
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
