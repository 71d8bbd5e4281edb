import { StyleSheet, View } from 'react-native';
import { AppColor } from '@/components/ui/theme';
import { Waiting } from '@/components/ui/Waiting';

/** Lies over the figures that others are about to replace, or over their empty place. */
export const LoadingText = ({ over }: { over: 'figures' | 'nothing' }) => (
  <View style={[styles.cover, over === 'figures' && styles.pale]}>
    <Waiting />
  </View>
);

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    paddingVertical: 24,
    backgroundColor: AppColor.ColorW,
  },
  pale: { backgroundColor: 'rgba(255,255,255,0.85)' },
});
