import { useCallback, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BillListTemplateBtn } from '@/components/list/cards/BillListTemplateBtn';
import { amountOf, type Row } from '@/components/list/cards/card';
import { partPictures, searchPictures } from '@/components/media/partPictures';
import { ImageUploadList } from '@/components/media/ImageUploadList';
import type { Gallery } from '@/components/media/gallery';
import { PreviewList } from '@/components/media/PreviewList';
import { EmptyState } from '@/components/ui/EmptyState';
import { WordButton } from '@/components/ui/Press';
import { Retry } from '@/components/ui/Retry';
import { Text } from '@/components/ui/Text';
import { BlockTitle } from '@/components/ui/Titles';
import { edge, space } from '@/components/ui/theme';
import { useRequest } from '@/components/useRequest';
import { textOf } from '@/services/format';
import { openPage } from '@/services/navigation';
import { rowsOf } from '@/services/rows';
import type { SearchCategory } from './categories';
import { opener } from './openRow';
import type { SearchCounts } from './SearchResults';

interface OverviewProps {
  text: string;
  counts: SearchCounts;
  categories: readonly SearchCategory[];
  onSelect: (category: SearchCategory) => void;
}

/** Those that stand last here, whatever the order of the tabs. */
const last = ['供应商库存', '供应商', '自定义库存'];
const place = ({ name }: SearchCategory) => last.indexOf(name);

/** The leading rows of every category. */
export function Overview({ text, counts, categories, onSelect }: OverviewProps) {
  const [first, ...others] = [...categories].sort((a, b) => place(a) - place(b));
  const block = (category: SearchCategory) => (
    <Preview
      key={category.name}
      {...{ category, text }}
      count={counts[category.name]}
      onMore={() => onSelect(category)}
    />
  );
  const nothing = categories.every(({ name }) => counts[name] === 0);
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      {block(first)}
      <Pictures text={text} />
      {others.map(block)}
      {nothing && <EmptyState />}
    </ScrollView>
  );
}

interface SearchResultProps {
  title: string;
  /** Absent until it is known. */
  count?: number;
  onMore: () => void;
  children: ReactNode;
}

/** A few of many, and the way to all. */
const SearchResult = ({ title, count, onMore, children }: SearchResultProps) => (
  <View style={styles.block}>
    <View style={styles.title}>
      <BlockTitle title={title}>
        <WordButton
          inline
          title={count === undefined ? '查看更多' : `共${count}条记录`}
          icon="ion/chevron-forward"
          tone="quiet"
          onPress={onMore}
        />
      </BlockTitle>
    </View>
    {children}
  </View>
);

interface PreviewProps {
  category: SearchCategory;
  text: string;
  count?: number;
  onMore: () => void;
}

function Preview({ category, text, count, onMore }: PreviewProps) {
  const { name, heading = name, search, changes = [], preview } = category;
  // Under the typing, what was found before stands until the new rows are there.
  const request = useCallback(async () => rowsOf(await search('Main', text)), [search, text]);
  const { content: rows = [], retry } = useRequest(request, { changes, lasting: true });
  if (!rows.length && (!retry || count === 0)) return null;
  const { right, foot, tagged, noAmount } = preview;
  const amount = (row: Row) => {
    if (right) return <Text kind="note">{textOf(row[right])}</Text>;
    return noAmount && <Text strong>{amountOf(row, preview) ?? noAmount}</Text>;
  };
  return (
    <SearchResult title={heading} {...{ count, onMore }}>
      <Retry onRetry={retry} />
      {rows.map((row, index) => (
        <BillListTemplateBtn
          key={index}
          {...{ row, tagged }}
          layout={preview}
          right={amount(row)}
          onPress={opener(category, row, true)}
        >
          {foot && <Text kind="note">{textOf(row[foot])}</Text>}
        </BillListTemplateBtn>
      ))}
    </SearchResult>
  );
}

/** Up to four pictures of the part; the viewer shows them all. */
function Pictures({ text }: { text: string }) {
  const request = useCallback(() => searchPictures(text), [text]);
  const { content: found } = useRequest(request, { changes: [partPictures], lasting: true });
  const [opened, setOpened] = useState<Gallery>();
  const [failed, setFailed] = useState<ReadonlySet<string>>(() => new Set());
  if (!found?.pictures.length) return null;
  const { pictures, count } = found;
  return (
    <SearchResult
      title="图片库"
      count={count}
      onMore={() => openPage('CredPhotoGallery', { searchText: text })}
    >
      <View style={styles.pictures}>
        {pictures.slice(0, 4).map(({ uri, PartNo }, index) => (
          <View key={uri} style={styles.tile}>
            <View style={styles.picture}>
              <ImageUploadList
                picture={{ uri, fileName: PartNo }}
                {...{ failed, setFailed }}
                onPress={() => setOpened({ images: pictures, first: index })}
              />
            </View>
            <Text kind="note" numberOfLines={1}>
              {PartNo}
            </Text>
          </View>
        ))}
      </View>
      {opened !== undefined && <PreviewList {...opened} onClose={() => setOpened(undefined)} />}
    </SearchResult>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingBottom: space.xl },
  block: { marginTop: edge.inside },
  title: { marginHorizontal: edge.text },
  pictures: { flexDirection: 'row', gap: 10, marginHorizontal: edge.card },
  tile: { width: '23%', alignItems: 'center', gap: space.xs },
  picture: { width: '100%', height: 60 },
});
