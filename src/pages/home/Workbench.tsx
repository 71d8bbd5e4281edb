import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type ScrollViewInstance } from 'react-native';
import { PullRefreshHeader } from '@/components/list/PullRefreshHeader';
import { TabStrip, useTabPosition } from '@/components/list/TabStrip';
import { useHeaderRight } from '@/components/pageHeader';
import { useRecord } from '@/components/record/useRecord';
import { IconButton } from '@/components/ui/Press';
import { space } from '@/components/ui/theme';
import { showError } from '@/services/constants';
import { goodsMoves } from '@/services/endpoints';
import { openPage } from '@/services/navigation';
import { useUser } from '@/services/state';
import { BenchBlock } from './workbench/BenchBlock';
import { loadSections, loadWaiting, localSections } from './workbench/sections';

/** Every page that the user may open, under the titles of its sections. */
export default function Workbench() {
  const { role, app_channel } = useUser();
  useHeaderRight(() => <Customise />, []);

  const menu = useRecord(role, loadSections, { changes: [], opening: app_channel });
  const sections = menu.content ?? localSections(role);
  const titles = sections.map(({ key }) => key);
  const signsOff = sections.some(({ key }) => key === '后勤管理');
  const waiting = useRecord(signsOff ? role : undefined, loadWaiting, {
    changes: goodsMoves,
    opening: app_channel,
  });

  const position = useTabPosition();
  const list = useRef<ScrollViewInstance>(null);
  /** A block that moves tells nothing, but one that grows does. */
  const heights = useRef<Record<string, number>>({});
  const topOf = (index: number) =>
    sections.slice(0, index).reduce((top, { key }) => top + (heights.current[key] ?? 0), 0);
  const [height, setHeight] = useState(0);
  /** Where the section stands that a title has called up. Until the next drag, even the last one finds room at the top. */
  const [called, setCalled] = useState<{ top: number }>();
  useEffect(() => {
    if (called) list.current?.scrollTo({ y: called.top, animated: false });
  }, [called]);
  // Only other sections begin at the top: the user may have gone on before the same ones were confirmed.
  const shown = titles.join();
  useEffect(() => {
    position.set(0);
    list.current?.scrollTo({ y: 0, animated: false });
  }, [shown, position]);

  return (
    <View style={styles.page}>
      <TabStrip position={position} titles={titles} onPress={(index) => setCalled({ top: topOf(index) })} />
      <ScrollView
        ref={list}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent: { contentOffset } }) => {
          const begun = sections.filter((_, index) => topOf(index) <= contentOffset.y + 1);
          position.set(Math.max(0, begun.length - 1));
        }}
        onScrollEndDrag={() => setCalled(undefined)}
        refreshControl={<PullRefreshHeader />}
        // Browsers tell of no drag: the room ends with that section, and never becomes a page of its own.
        contentContainerStyle={{ paddingBottom: space.sm, minHeight: called && called.top + height }}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        {sections.map((section) => (
          <BenchBlock
            key={section.key}
            section={section}
            waiting={waiting.content}
            onHeight={(height) => {
              heights.current[section.key] = height;
            }}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const Customise = () => (
  <IconButton
    icon="ion/ellipsis-horizontal"
    label="自定义工作台"
    onPress={() => showError(() => openPage('CustomWorkerBench'), false)}
  />
);

const styles = StyleSheet.create({ page: { flex: 1 } });
