import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { Icon } from '../ui/Icon';
import { AppColor, radius, space } from '../ui/theme';
import { galleryAt, type Gallery } from './gallery';
import { ImageUploadList } from './ImageUploadList';
import { images, withPicked, without, type PickedAsset } from './picked';
import { PickedHeading } from './PickedHeading';
import { PreviewList } from './PreviewList';

interface ImageUploadProps {
  image: readonly PickedAsset[];
  setImage: (image: PickedAsset[]) => void;
  /** Show the heading. */
  isTag?: boolean;
  isNeedPadding?: boolean;
  edit?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  /** Empty the list whenever the screen is left. */
  deactive?: boolean;
}

const nothingFailed: ReadonlySet<string> = new Set();

/** A grid of pictures that the user picks. */
export function ImageUpload({
  image,
  setImage,
  isTag = true,
  isNeedPadding = true,
  edit = true,
  titleStyle,
  deactive = true,
}: ImageUploadProps) {
  const [failed, setFailed] = useState(nothingFailed);
  const [gallery, setGallery] = useState<Gallery>();

  const empty = useEffectEvent(() => {
    setGallery(undefined);
    setFailed(nothingFailed);
    setImage([]);
  });
  const navigation = useNavigation();
  useEffect(() => {
    if (!deactive) return;
    const stop = navigation.addListener('blur', () => empty());
    return () => {
      stop();
      empty();
    };
  }, [navigation, deactive]);

  const add = async () => setImage(withPicked(image, await images.pick(), images));
  const remove = (index: number) => {
    setFailed((now) => new Set([...now].filter((uri) => uri !== image[index].uri)));
    setImage(without(image, index));
  };

  return (
    <View style={styles.list}>
      {isTag && (
        <PickedHeading
          {...images}
          count={image.length}
          titleStyle={titleStyle}
          style={isNeedPadding && styles.padding}
        />
      )}
      <View style={styles.grid}>
        {image.map((i, index) => (
          <View key={i.uri} style={[styles.tile, index % 3 > 0 && styles.beside]}>
            <ImageUploadList
              i={i}
              edit={edit}
              failed={failed}
              setFailed={setFailed}
              onPress={() => setGallery(galleryAt(image, failed, index))}
              onDelete={() => remove(index)}
            />
          </View>
        ))}
        {edit && image.length < images.limit && (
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
      {gallery && <PreviewList {...gallery} visible setVisible={() => setGallery(undefined)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 10 },
  padding: { padding: 10 },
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
