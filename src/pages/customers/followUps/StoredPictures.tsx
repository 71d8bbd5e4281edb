import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { Gallery, GalleryImage } from '@/components/media/gallery';
import { PreviewList } from '@/components/media/PreviewList';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, finger, radius, space } from '@/components/ui/theme';

/** The pictures that the server has, by name. A tap shows one. */
export function StoredPictures({ pictures }: { pictures: readonly GalleryImage[] }) {
  const [gallery, setGallery] = useState<Gallery>();
  return (
    <View style={styles.list}>
      {pictures.map(({ uri, fileName }, place) => (
        <Pressable
          key={uri}
          accessibilityRole="button"
          onPress={() => setGallery({ images: pictures, first: place })}
          style={({ pressed }) => [styles.picture, pressed && styles.pressed]}
        >
          <Icon name="ion/image-outline" size={18} color={AppColor.MianColor} />
          <Text>{fileName}</Text>
        </Pressable>
      ))}
      {gallery && <PreviewList {...gallery} onClose={() => setGallery(undefined)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: space.sm },
  picture: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: finger,
    paddingHorizontal: space.md,
    borderWidth: 1,
    borderColor: AppColor.borderColor,
    borderRadius: radius.md,
  },
  pressed: { opacity: 0.6 },
});
