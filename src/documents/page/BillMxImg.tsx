import { useMemo, useState } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/platform/Picture';
import { ErpWebSite } from '@/services/constants';
import { fileUrl } from '@/services/files';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, radius, space } from '@/components/ui/theme';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { textOf } from '@/services/format';
import type { BillRecord } from '@/services/rows';
import { PlaceholderImage } from '@/components/media/PlaceholderImage';
import type { Gallery } from '@/components/media/gallery';
import { PreviewList } from '@/components/media/PreviewList';

/** The pictures of a document's lines. */
export function BillMxImg({ images }: { images: readonly BillRecord[] }) {
  const pictures = useMemo(
    () =>
      images.map(({ file, CreateTime, UserId }) => ({
        uri: fileUrl(ErpWebSite, textOf(file)),
        about: [CreateTime, UserId].filter(Boolean).join(' · '),
      })),
    [images],
  );
  const [opened, setOpened] = useState<Gallery>();
  return (
    <View style={styles.page}>
      {!images.length && <LoadingPlaceholder isEmpty />}
      {pictures.map(({ uri, about }, index) => (
        <Pressable
          key={index}
          accessibilityRole="button"
          onPress={() => setOpened({ images: pictures, first: index })}
          style={({ pressed }) => [styles.row, index > 0 && styles.apart, pressed && styles.pressed]}
        >
          <Picture source={uri} placeholder={PlaceholderImage} style={styles.thumbnail} />
          <Text style={styles.about}>{about}</Text>
          <Icon name="ion/eye-outline" size={22} color={AppColor.ColorGrey} />
        </Pressable>
      ))}
      {opened !== undefined && <PreviewList {...opened} onClose={() => setOpened(undefined)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingVertical: Platform.OS === 'android' ? 10 : 20, backgroundColor: AppColor.ColorW },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    marginLeft: edge.inside,
    paddingRight: edge.inside,
    paddingBottom: 10,
  },
  apart: { paddingTop: 10, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: AppColor.LightGrey },
  pressed: { opacity: 0.6 },
  thumbnail: { width: 80, height: 80, borderRadius: radius.md, backgroundColor: AppColor.MainGrey },
  about: { flex: 1, paddingVertical: 10 },
});
