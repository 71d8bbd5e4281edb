import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Divider } from '@/components/ui/Divider';
import { EmptyState } from '@/components/ui/EmptyState';
import { usePageInsets } from '@/components/ui/pageInsets';
import { AppColor, edge } from '@/components/ui/theme';
import { usePageParams } from '@/services/navigation';
import { SearchField } from './SearchField';
import { TopicRow } from './TopicRow';
import { searchTopics } from './topics';

/** The help topics that match a text. */
export default function HelpSearch() {
  const { key = '' } = usePageParams<{ key: string }>();
  const { bottom } = usePageInsets();
  const [found, setFound] = useState(() => searchTopics(key));
  return (
    <View style={styles.page}>
      <SearchField initial={key} maxLength={30} onSubmit={(text) => setFound(searchTopics(text))} />
      <FlatList
        data={found}
        keyExtractor={(_, position) => String(position)}
        renderItem={({ item }) => <TopicRow topic={item} />}
        keyboardDismissMode="on-drag"
        contentContainerStyle={[styles.topics, { paddingBottom: bottom }]}
        ItemSeparatorComponent={Divider}
        ListEmptyComponent={<EmptyState icon="ion/cube-outline" text="暂无数据 / 无结果" />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.ColorW },
  topics: { flexGrow: 1, paddingHorizontal: edge.inside },
});
