import { useCallback, useEffect, useRef } from 'react';
import { FlatList, Pressable, StyleSheet } from 'react-native';
import { Picture } from '@/platform/Picture';
import { AppColor } from '../ui/theme';
import type { GalleryImage } from './gallery';
import { PlaceholderImage } from './PlaceholderImage';

interface ThumbnailsProps {
  images: readonly GalleryImage[];
  /** Of the picture on screen. */
  position: number;
  goTo: (position: number) => void;
}

const length = 98;

/** All pictures of a gallery, in a strip under the one on screen. */
export function Thumbnails({ images, position, goTo }: ThumbnailsProps) {
  const strip = useRef<FlatList<GalleryImage>>(null);
  const centre = useCallback(
    () => strip.current?.scrollToIndex({ index: position, viewPosition: 0.5, animated: false }),
    [position],
  );
  useEffect(centre, [centre]);
  return (
    <FlatList
      ref={strip}
      horizontal
      data={images}
      // Before, it isn't known where the middle is.
      onLayout={centre}
      getItemLayout={(_, index) => ({ length, offset: length * index, index })}
      keyExtractor={(_, index) => String(index)}
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      renderItem={({ item: { uri }, index }) => (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`第${index + 1}张`}
          aria-selected={index === position}
          onPress={() => goTo(index)}
          style={[styles.frame, index === position && styles.shown]}
        >
          <Picture source={uri} placeholder={PlaceholderImage} style={styles.picture} />
        </Pressable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  strip: { position: 'absolute', right: 0, bottom: 30, left: 0, height: 88 },
  frame: { margin: 5, marginVertical: 0, borderWidth: 4, borderColor: AppColor.TP },
  shown: { borderColor: AppColor.colorGreen },
  picture: { width: 80, height: 80 },
});
