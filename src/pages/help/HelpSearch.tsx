import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/ui/Icon';
import { usePageInsets } from '@/components/ui/pageInsets';
import { Text } from '@/components/ui/Text';
import { AppColor, space } from '@/components/ui/theme';
import { SearchField } from './SearchField';
import { TopicRow } from './TopicRow';
import { searchTopics } from './topics';

/** The help topics that match a text. */
export default function HelpSearch() {
  const { key = '' } = (useRoute().params ?? {}) as { key?: string };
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
        contentContainerStyle={{ paddingBottom: bottom }}
        ListEmptyComponent={
          <View style={styles.nothing}>
            <Icon name="ion/cube-outline" size={64} color={AppColor.placeholderGrey} />
            <Text style={styles.nothingText}>暂无数据 / 无结果</Text>
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.ColorW },
  nothing: { alignItems: 'center', gap: space.md, paddingTop: 90 },
  nothingText: { color: AppColor.ColorGrey },
});
