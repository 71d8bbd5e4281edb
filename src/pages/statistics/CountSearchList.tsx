import { useState } from 'react';
import { Platform, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { MenuSearch } from '@/components/list/MenuSearch';
import { Text } from '@/components/ui/Text';
import { BlockTitle } from '@/components/ui/Titles';
import { usePageInsets } from '@/components/ui/pageInsets';
import { AppColor, edge, finger, radius, space } from '@/components/ui/theme';
import { showError } from '@/services/constants';
import { openPage } from '@/services/navigation';
import { CountItems } from './CountItems';
import { CountMenuList } from './menu';

const history = ['型号统计', '品牌分析', '库存预警', '客户分析', '业务员分析'];
const recent = Object.values(CountMenuList).flat().slice(0, 7);

/** The search isn't open yet. Android says nothing about it. */
const search = () => {
  if (Platform.OS !== 'android') showError(() => openPage('CountSmart'), false);
};

/** Where a search for statistics begins. */
export default function CountSearchList() {
  const [text, setText] = useState('');
  const { bottom } = usePageInsets();
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: bottom + edge.card }}
    >
      <MenuSearch text={text} setText={setText} onSearch={search} />
      <View style={styles.block}>
        <BlockTitle title="历史搜索" />
        <View style={styles.chips}>
          {history.map((name) => (
            <Pressable key={name} accessibilityRole="button" onPress={search} style={styles.touch}>
              <Text style={styles.chip}>{name}</Text>
            </Pressable>
          ))}
        </View>
      </View>
      <View style={styles.block}>
        <BlockTitle title="最近常用" />
      </View>
      <CountItems items={recent} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: space.lg, paddingHorizontal: edge.text },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.sm },
  touch: { height: finger, justifyContent: 'center' },
  chip: {
    paddingVertical: 6,
    paddingHorizontal: space.md,
    borderRadius: radius.pill,
    overflow: 'hidden',
    backgroundColor: AppColor.ColorW,
  },
});
