import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../ui/Icon';
import { AppColor, radius, space } from '../ui/theme';
import { galleryAt, type Gallery } from './gallery';
import { ImageUploadList } from './ImageUploadList';
import { images, without, type Listed, type PickedAsset } from './picked';
import { PickedHeading } from './PickedHeading';
import { PreviewList } from './PreviewList';
import { useAdd } from './useAdd';

interface ImageUploadProps {
  image: readonly Listed<PickedAsset>[];
  /** Without it the pictures are only shown. */
  setImage?: (image: Listed<PickedAsset>[]) => void;
  /** Says how many there may be, and how many there are. */
  counted?: boolean;
}

const nothingFailed: ReadonlySet<string> = new Set();

/** A grid of pictures that the user picks. */
export function ImageUpload({ image, setImage, counted = false }: ImageUploadProps) {
  const [failed, setFailed] = useState(nothingFailed);
  const [gallery, setGallery] = useState<Gallery>();

  const add = useAdd(image, setImage, images);
  const remove = (index: number) => {
    setFailed((now) => new Set([...now].filter((uri) => uri !== image[index].uri)));
    setImage?.(without(image, index));
  };

  return (
    <View style={styles.list}>
      {counted && <PickedHeading {...images} count={image.length} />}
      <View style={styles.grid}>
        {image.map((picture, index) => (
          <View key={picture.uri} style={[styles.tile, index % 3 > 0 && styles.beside]}>
            <ImageUploadList
              picture={picture}
              failed={failed}
              setFailed={setFailed}
              onPress={() => setGallery(galleryAt(image, failed, index))}
              onDelete={setImage && !picture.stored ? () => remove(index) : undefined}
            />
          </View>
        ))}
        {setImage && image.length < images.limit && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={images.button}
            onPress={add}
            style={({ pressed }) => [
              styles.tile,
              image.length % 3 > 0 && styles.beside,
              styles.add,
              pressed && styles.pressed,
            ]}
          >
            <Icon name="ion/add" size={30} color={AppColor.ColorGrey} />
          </Pressable>
        )}
      </View>
      {gallery && <PreviewList {...gallery} onClose={() => setGallery(undefined)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 10 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 10 },
  tile: { width: '31%', height: 105 },
  beside: { marginLeft: '3.4%' },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: AppColor.LightGrey,
    borderRadius: radius.lg,
    padding: space.sm,
  },
  pressed: { backgroundColor: AppColor.MainGrey },
});
