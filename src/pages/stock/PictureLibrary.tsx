/*
 * Shows a searchable two-column grid of part pictures and opens the tapped one in a full preview.
 * The text being typed and the text last searched for are separate states: only a search or a pull
 * to refresh carries the first over to the second, which is what useRecord loads by. Loading goes
 * through afterGrant, and a refusal replaces the whole page.
 */
import { useCallback, useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { GetStock_ImagesList, partPictures, type PictureTile } from '@/components/media/partPictures';
import type { Gallery } from '@/components/media/gallery';
import { PreviewList } from '@/components/media/PreviewList';
import { MenuSearch } from '@/components/list/MenuSearch';
import { PullRefreshHeader } from '@/components/list/PullRefreshHeader';
import { AddButton, addButtonRoom } from '@/components/ui/AddButton';
import { EmptyState } from '@/components/ui/EmptyState';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, radius, space } from '@/components/ui/theme';
import { useRecord } from '@/components/record/useRecord';
import { Picture } from '@/platform/Picture';
import { ask } from '@/services/ask';
import { openPage, usePageParams } from '@/services/navigation';
import { useRight } from './useRight';

/**
 * Only the number 1 yields true; a missing isImage, true or the string '1' does not.
 */
const GetPicture_Permission = async () =>
  (await ask<{ isImage: unknown }>('search/stock_image_ori.ashx?action=isImage')).isImage === 1;

/** Pictures that have been taken of parts. */
export default function PictureLibrary() {
  const { searchText = '' } = usePageParams<{ searchText: string }>();
  const [text, setText] = useState(searchText);
  // Wrapped in an object so that searching for the same text again still makes a new value, which
  // useRecord is given as its opening.
  const [searched, setSearched] = useState({ text: searchText });
  const { refused, afterGrant } = useRight(GetPicture_Permission);
  // Blanks around the text are cut for the request only; the field keeps what was typed. The
  // callback stays the same as long as afterGrant does.
  const load = useCallback((PartNo: string) => afterGrant(GetStock_ImagesList(PartNo.trim())), [afterGrant]);
  const { content, retry, reload } = useRecord(searched.text, load, {
    changes: [partPictures],
    opening: searched,
  });
  // Holds the loaded pictures and the index of the tapped one, so the preview starts there;
  // undefined means closed.
  const [opened, setOpened] = useState<Gallery>();

  // Stands after the hooks, since they must run in the same order on every render.
  if (refused) return <EmptyState text="您没有权限查看图片库。" />;
  // Pulling down reloads if the field still holds the searched text, and otherwise searches for
  // the new text. An empty list has three faces: loaded content without pictures gives a plain
  // empty state, a failure with retry gives one that can be pressed, and neither gives the
  // placeholder.
  return (
    <View style={styles.page}>
      <MenuSearch {...{ text, setText }} onSearch={() => setSearched({ text })} />
      <FlatList
        data={content}
        numColumns={2}
        initialNumToRender={4}
        keyExtractor={(_, index) => String(index)}
        refreshControl={
          <PullRefreshHeader onRefresh={() => (text === searched.text ? reload() : setSearched({ text }))} />
        }
        contentContainerStyle={styles.grid}
        ListEmptyComponent={
          content || retry ? (
            <EmptyState onPress={content ? undefined : retry} />
          ) : (
            <View>
              <LoadingPlaceholder />
            </View>
          )
        }
        renderItem={({ item, index }) => (
          <RenderItem tile={item} onPress={() => setOpened({ images: content ?? [], first: index })} />
        )}
      />
      <AddButton label="上传图片" onPress={() => openPage('ProductUpload')} />
      {opened !== undefined && <PreviewList tools {...opened} onClose={() => setOpened(undefined)} />}
    </View>
  );
}

function RenderItem({ tile: { uri, PartNo, about }, onPress }: { tile: PictureTile; onPress: () => void }) {
  // The cover lies over the picture until it has loaded; after a failure it stays and changes its
  // words.
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      <View>
        <Picture
          source={uri}
          onLoad={() => setState('loaded')}
          onError={() => setState('failed')}
          style={styles.picture}
        />
        {state !== 'loaded' && (
          <View style={styles.cover}>
            <Text kind="note">{state === 'failed' ? '加载失败' : '加载中...'}</Text>
          </View>
        )}
      </View>
      <Text numberOfLines={1} strong style={styles.text}>
        {PartNo}
      </Text>
      <Text kind="note" numberOfLines={2} style={styles.text}>
        {about}
      </Text>
    </Pressable>
  );
}

/**
 * Half of edge.card as padding and half as margin add up to one full edge.card at the rim and
 * between tiles. The maxWidth keeps a lone last tile from stretching across both columns.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  grid: { flexGrow: 1, padding: edge.card / 2, paddingBottom: addButtonRoom },
  tile: {
    flex: 1,
    maxWidth: '50%',
    gap: 2,
    margin: edge.card / 2,
    paddingBottom: space.sm,
    borderRadius: radius.lg,
    overflow: 'hidden',
    backgroundColor: AppColor.ColorW,
  },
  pressed: { opacity: 0.7 },
  picture: { width: '100%', height: 110 },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColor.MainGrey,
  },
  text: { paddingHorizontal: space.sm, textAlign: 'center' },
});
