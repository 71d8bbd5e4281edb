import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/platform/Picture';
import { Text } from '../ui/Text';
import { AppColor, radius } from '../ui/theme';
import { DeleteCross } from './DeleteCross';
import type { PickedAsset } from './picked';

interface ImageUploadListProps {
  picture: Pick<PickedAsset, 'uri' | 'fileName'>;
  /** Addresses of the pictures that could not be loaded. */
  failed: ReadonlySet<string>;
  setFailed: (change: (now: ReadonlySet<string>) => ReadonlySet<string>) => void;
  onPress: () => void;
  /** Without it the picture is only shown. */
  onDelete?: () => void;
}

/** One picture of a grid. */
export function ImageUploadList({
  picture: { uri, fileName },
  failed,
  setFailed,
  onPress,
  onDelete,
}: ImageUploadListProps) {
  const [loading, setLoading] = useState(true);
  const broken = failed.has(uri);
  return (
    <View style={styles.tile}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={fileName}
        disabled={broken}
        onPress={onPress}
        style={styles.frame}
      >
        {!broken && (
          <Picture
            source={uri}
            contentFit="cover"
            onLoad={() => setLoading(false)}
            onError={() => setFailed((now) => new Set(now).add(uri))}
            style={StyleSheet.absoluteFill}
          />
        )}
        {(broken || loading) && <Text kind="note">{broken ? '加载失败' : '加载中...'}</Text>}
      </Pressable>
      {onDelete && <DeleteCross name={fileName} onPress={onDelete} style={styles.cross} />}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { flex: 1 },
  frame: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: AppColor.LightGrey,
    borderRadius: radius.lg,
  },
  cross: { position: 'absolute', top: 4, right: 4 },
});
