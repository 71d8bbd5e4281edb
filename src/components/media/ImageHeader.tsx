import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '../ui/Icon';
import { Text } from '../ui/Text';
import { AppColor } from '../ui/theme';

interface ImageHeaderProps {
  /** Position of the picture shown, counted from 1; without it only the button shows. */
  title: string;
  length: number;
  onShare?: () => void;
  onRequestClose: () => void;
}

/** Head of what covers the whole screen. */
export function ImageHeader({ title, length, onShare, onRequestClose }: ImageHeaderProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.row, { paddingTop: top + 8 }]}>
      {onShare ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="分享"
          onPress={onShare}
          style={styles.button}
        >
          <Icon name="ion/share-outline" size={25} color={AppColor.ColorW} />
        </Pressable>
      ) : (
        <View style={styles.button} />
      )}
      {title !== '' && (
        <Text tone="white" numberOfLines={1} style={styles.title}>
          {`${title} / ${length}`}
        </Text>
      )}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="关闭"
        hitSlop={16}
        onPress={onRequestClose}
        style={styles.button}
      >
        <Text style={styles.cross}>✕</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 8,
    // The white text has to stand out from white pictures too.
    backgroundColor: AppColor.mask,
    pointerEvents: 'box-none',
  },
  button: { alignItems: 'center', justifyContent: 'center', width: 45, height: 45 },
  title: {
    maxWidth: 240,
    marginTop: 12,
    textAlign: 'center',
  },
  cross: { fontSize: 25, color: AppColor.ColorW },
});
