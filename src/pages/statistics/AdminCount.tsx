import { useState } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { MenuSearch } from '@/components/list/MenuSearch';
import { IconButton, WordButton } from '@/components/ui/Press';
import { BlockTitle } from '@/components/ui/Titles';
import { edge, space } from '@/components/ui/theme';
import { showError } from '@/services/constants';
import { openPage } from '@/services/navigation';
import { CountItems } from './CountItems';
import { CountMenuList, type Category } from './menu';

const categories: Category[] = ['统计分析', '销售分析', '采购分析'];
const furtherOnes: Category[] = ['预警分析', '大盘分析', '周报分析'];

/** The way to every analysis and report. */
export default function AdminCount() {
  const [expanded, setExpanded] = useState(false);
  return (
    <View style={styles.page}>
      <MenuSearch text="" onOpen={() => openPage('CountSearchList')} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {categories.map((key) => (
          <View key={key}>
            <View style={styles.title}>
              <BlockTitle title={key}>
                <IconButton
                  inline
                  icon="ion/ellipsis-horizontal"
                  label={`更多${key}`}
                  onPress={() => openPage('CountDetail', { key })}
                />
              </BlockTitle>
            </View>
            <CountItems items={CountMenuList[key].slice(0, 4)} />
          </View>
        ))}
        {expanded &&
          furtherOnes.map((key) => (
            <View key={key}>
              <View style={styles.title}>
                <BlockTitle title={key} />
              </View>
              <CountItems items={CountMenuList[key]} />
            </View>
          ))}
        {Platform.OS === 'ios' && (
          <WordButton
            title={expanded ? '缩回' : '查看更多'}
            tone="quiet"
            icon={expanded ? 'ion/chevron-up' : 'ion/chevron-down'}
            onPress={() => showError(() => setExpanded(!expanded), false)}
            style={styles.more}
          />
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingBottom: space.lg },
  title: { marginTop: space.lg, paddingHorizontal: edge.text },
  more: { alignSelf: 'center' },
});
