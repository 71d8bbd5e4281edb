import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Pager } from '@/components/list/Pager';
import { PullRefreshHeader } from '@/components/list/PullRefreshHeader';
import { TabStrip, useTabPosition } from '@/components/list/TabStrip';
import { Card } from '@/components/ui/Card';
import { Retry } from '@/components/ui/Retry';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import { useRequest } from '@/components/useRequest';
import { useRead } from '@/platform/held';
import { goodsMoves } from '@/services/endpoints';
import { textOf } from '@/services/format';
import { useUser } from '@/services/state';
import { PageDots } from './body/PageDots';
import { BillsUnderWay, collected, delivered } from './logistics/BillsUnderWay';
import { HomeMenuList } from './logistics/HomeMenuList';
import { getHQHomeTotal } from './logistics/totals';

/** The home of those who bring the goods and fetch them. */
export default function Houqin() {
  return <LogisticsHome key={useUser().app_channel} />;
}

function LogisticsHome() {
  const position = useTabPosition();
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.page}
      refreshControl={<PullRefreshHeader />}
    >
      <DataCount />
      <View style={styles.tabs}>
        <TabStrip position={position} titles={['菜单栏', '送货中', '拿货中']} />
      </View>
      <Pager position={position} inScrollingPage>
        <HomeMenuList />
        <BillsUnderWay {...delivered} seen={useSeen(useRead(position, (now) => now === 1))} />
        <BillsUnderWay {...collected} seen={useSeen(useRead(position, (now) => now === 2))} />
      </Pager>
      <PageDots position={position} count={3} />
    </ScrollView>
  );
}

/** Whether a page has been in front. */
function useSeen(inFront: boolean): boolean {
  const [seen, setSeen] = useState(inFront);
  if (inFront && !seen) setSeen(true);
  return seen || inFront;
}

const figures = { 本月送货: 'SongHuo', 本月快递: 'KuaiDi', 本月拿货: 'NaHuo' } as const;

/** What has been brought and fetched this month. */
function DataCount() {
  const { content, retry } = useRequest(getHQHomeTotal, { changes: goodsMoves });
  return (
    <>
      <Card style={styles.figures}>
        <Text kind="blockTitle" role="heading" style={styles.title}>
          数据看板
        </Text>
        {Object.entries(figures).map(([name, field]) => (
          <View key={name} style={styles.figure}>
            <Text kind="note">{name}</Text>
            <Text kind="figure">{textOf(content?.[field]) || '--'}</Text>
          </View>
        ))}
      </Card>
      <Retry onRetry={retry} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: edge.card },
  figures: { flexDirection: 'row', alignItems: 'center' },
  title: {
    width: 50,
    paddingRight: space.md,
    borderRightWidth: 1,
    borderRightColor: AppColor.borderColor,
  },
  figure: { flex: 1, alignItems: 'center', gap: space.xs },
  tabs: { marginTop: edge.card },
});
