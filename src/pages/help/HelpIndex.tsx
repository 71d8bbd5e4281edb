import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { blueHeader } from '@/components/routes';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, fontSizeMap, radius, space } from '@/components/ui/theme';
import { AppLogo } from '@/services/constants';
import { openPage } from '@/services/navigation';
import { useUser } from '@/services/state';
import { SearchField } from './SearchField';
import { TopicRow } from './TopicRow';
import { Help_Commonhead, Help_List } from './topics';

/** The help centre: a greeting, a search field that stays in sight, and the topics under their tabs. */
export default function HelpIndex() {
  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions(blueHeader), [navigation]);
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
          <Text style={styles.hello}>{`Hi，${UserName}`}</Text>
          <Text style={styles.offer}>我是Tessary小管家，下面由我来为您提供服务</Text>
        </View>
      </View>
      <SearchField maxLength={10} onSubmit={(key) => openPage('HelpSeacrh', { key })} />
      <QuickEntries />
      <View style={styles.topics}>
        <Text style={styles.heading}>猜你想问</Text>
        <Tabs selected={tab} onSelect={setTab} />
        {Help_List[Help_Commonhead[tab].key].map((topic, position) => (
          <TopicRow key={position} topic={topic} />
        ))}
      </View>
    </ScrollView>
  );
}

const quickEntries = Array.from({ length: 8 }, () => ({ label: '篮球', key: 'test' }));

function QuickEntries() {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.entries}>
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
    </View>
  );
}

const tabStep = 130;

function Tabs({ selected, onSelect }: { selected: number; onSelect: (tab: number) => void }) {
  const strip = useRef<ScrollView>(null);
  const select = (tab: number) => {
    if (tab === selected) return;
    strip.current?.scrollTo({ x: tabStep * Math.max(0, tab - 2), animated: false });
    onSelect(tab);
  };
  return (
    <ScrollView
      ref={strip}
      horizontal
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
          <Text style={[styles.tabText, tab === selected && styles.selectedText]}>{title}</Text>
          <View style={[styles.underline, tab === selected && styles.selectedLine]} />
        </Pressable>
      ))}
    </ScrollView>
  );
}

const card = {
  marginTop: 10,
  marginHorizontal: 10,
  borderRadius: radius.lg,
  backgroundColor: AppColor.ColorW,
};

const styles = StyleSheet.create({
  page: { paddingBottom: space.xl },
  greeting: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.lg,
    paddingHorizontal: space.lg,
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
  hello: { fontSize: fontSizeMap['2xl'], fontWeight: 'bold', color: AppColor.ColorW },
  offer: { fontSize: fontSizeMap.xs, lineHeight: 18, color: AppColor.MianColor2 },
  entries: {
    ...card,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    paddingVertical: 6,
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
  topics: { ...card, overflow: 'hidden', paddingBottom: space.sm },
  heading: {
    paddingTop: space.lg,
    paddingHorizontal: space.lg,
    fontSize: fontSizeMap.lg,
    fontWeight: 'bold',
  },
  tabs: { paddingHorizontal: space.sm },
  tab: { alignItems: 'center', paddingHorizontal: space.sm, paddingTop: space.md },
  tabText: { fontSize: fontSizeMap.md, color: AppColor.ColorGrey },
  selectedText: { fontWeight: 'bold', color: AppColor.ColorB },
  underline: { width: '70%', height: 4, marginTop: 6, borderRadius: radius.pill },
  selectedLine: { backgroundColor: 'rgb(122,176,255)' },
});
