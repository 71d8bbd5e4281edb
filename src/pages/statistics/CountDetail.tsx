import { ScrollView, StyleSheet, View } from 'react-native';
import { MenuSearch } from '@/components/list/MenuSearch';
import { usePageInsets } from '@/components/ui/pageInsets';
import { edge } from '@/components/ui/theme';
import { openPage, usePageParams } from '@/services/navigation';
import { CountItems } from './CountItems';
import { CountMenuList, type Category } from './menu';

export interface CategoryParams {
  key: string;
}

/** Everything in one category of the statistics. */
export default function CountDetail() {
  const { key = '' } = usePageParams<CategoryParams>();
  const { bottom } = usePageInsets();
  return (
    <View style={styles.page}>
      <MenuSearch text="" onOpen={() => openPage('CountSearchList')} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingTop: edge.card, paddingBottom: bottom + edge.card }}
      >
        <CountItems items={Object.hasOwn(CountMenuList, key) ? CountMenuList[key as Category] : []} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
