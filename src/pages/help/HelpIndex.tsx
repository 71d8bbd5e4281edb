import { useRef, useState } from 'react';
import {
  Image,
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type ScrollViewInstance,
} from 'react-native';
import { Card, ListMenu } from '@/components/ui/Card';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, finger, keepsSwipes, radius, space } from '@/components/ui/theme';
import { BlockTitle } from '@/components/ui/Titles';
import { AppLogo } from '@/services/constants';
import { openPage } from '@/services/navigation';
import { useUser } from '@/services/state';
import { SearchField } from './SearchField';
import { TopicRow } from './TopicRow';
import { Help_Commonhead, Help_List } from './topics';

/** The help centre: a greeting, a search field that stays in sight, and the topics under their tabs. */
export default function HelpIndex() {
  const { UserName } = useUser();
  const [tab, setTab] = useState(0);

  return (
    <ScrollView
      stickyHeaderIndices={[1]}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.page}
    >
      <View style={styles.greeting}>
        <View style={styles.avatar}>
          <Image source={AppLogo} style={styles.logo} />
        </View>
        <View style={styles.words}>
          <Text kind="headline" tone="white" numberOfLines={1}>{`Hi，${UserName}`}</Text>
          <Text kind="note" style={styles.offer}>
            我是Tessary小管家，下面由我来为您提供服务
          </Text>
        </View>
      </View>
      <SearchField maxLength={10} onSubmit={(key) => openPage('HelpSeacrh', { key })} />
      <QuickEntries />
      <ListMenu>
        <View style={styles.topicsHead}>
          <BlockTitle title="猜你想问" />
          <Tabs selected={tab} onSelect={setTab} />
        </View>
        {Help_List[Help_Commonhead[tab].key].map((topic, position) => (
          <TopicRow key={position} topic={topic} />
        ))}
      </ListMenu>
    </ScrollView>
  );
}

const quickEntries = Array.from({ length: 8 }, () => ({ label: '篮球', key: 'test' }));

function QuickEntries() {
  const { width } = useWindowDimensions();
  return (
    <Card style={styles.entries}>
      {quickEntries.map(({ label, key }, position) => (
        <Pressable
          key={position}
          accessibilityRole="button"
          onPress={() => openPage('HelpDetails', { key })}
          style={({ pressed }) => [styles.entry, { width: width / 5 }, pressed && styles.pressed]}
        >
          <View style={styles.ball}>
            <Icon name="ion/basketball-outline" size={26} color={AppColor.MianColor} />
          </View>
          <Text>{label}</Text>
        </Pressable>
      ))}
    </Card>
  );
}

const tabStep = 130;

function Tabs({ selected, onSelect }: { selected: number; onSelect: (tab: number) => void }) {
  const strip = useRef<ScrollViewInstance>(null);
  const select = (tab: number) => {
    if (tab === selected) return;
    strip.current?.scrollTo({ x: tabStep * Math.max(0, tab - 2), animated: false });
    onSelect(tab);
  };
  return (
    <ScrollView
      ref={strip}
      horizontal
      role="tablist"
      style={styles.strip}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.tabs}
    >
      {Help_Commonhead.map(({ key, title }, tab) => (
        <Pressable
          key={key}
          role="tab"
          aria-selected={tab === selected}
          onPress={() => select(tab)}
          style={styles.tab}
        >
          <Text kind="title" tone={tab === selected ? 'plain' : 'quiet'} strong={tab === selected}>
            {title}
          </Text>
          <View style={[styles.underline, tab === selected && styles.selectedLine]} />
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: space.xl },
  greeting: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.lg,
    paddingHorizontal: edge.text,
    paddingTop: space.lg,
    paddingBottom: space.sm,
    // No hairline between this and the search field, wherever the pixels fall.
    marginBottom: -1,
    backgroundColor: AppColor.MianColor,
  },
  avatar: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: AppColor.ColorW,
  },
  logo: { width: 40, height: 40, borderRadius: radius.md },
  words: { flex: 1, gap: space.xs },
  offer: { color: '#f5f9ff' },
  entries: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    paddingHorizontal: 0,
    paddingVertical: space.sm,
  },
  entry: { alignItems: 'center', gap: 6, paddingVertical: 10 },
  pressed: { opacity: 0.6 },
  ball: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.lg,
    backgroundColor: AppColor.LightMainCenter,
  },
  topicsHead: { paddingTop: edge.inside },
  strip: { ...keepsSwipes, marginHorizontal: -edge.inside },
  tabs: { gap: space.lg, paddingHorizontal: edge.inside },
  tab: { minHeight: finger, alignItems: 'center', justifyContent: 'space-between', paddingTop: space.sm },
  underline: { width: '70%', height: 4, borderRadius: radius.pill },
  selectedLine: { backgroundColor: 'rgb(122,176,255)' },
});
