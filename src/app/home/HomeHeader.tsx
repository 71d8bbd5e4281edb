import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Badge } from '@/components/ui/Badge';
import { Icon } from '@/components/ui/Icon';
import { IconButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { AppColor, finger, radius, space } from '@/components/ui/theme';
import { device } from '@/platform/device';
import { showError } from '@/services/constants';
import { useUnread } from '@/services/conversations';
import { openPage } from '@/services/navigation';
import { useSlice, useUser } from '@/services/state';
import type { HomePage } from '../roles';

interface HomeHeaderProps {
  pages: HomePage[];
  /** Route of the page that shows. */
  current: string;
  onSelect: (route: HomePage['route']) => void;
  openDrawer: () => void;
}

/** The home header: account, home pages and messages, and the entry to the global search. */
export function HomeHeader({ pages, current, onSelect, openDrawer }: HomeHeaderProps) {
  const { top } = useSafeAreaInsets();
  const { app_token } = useUser();
  return (
    <View style={[styles.band, { paddingTop: top + space.xs }]}>
      <View style={styles.row}>
        <IconButton
          icon="ion/person-circle-outline"
          label="账号"
          size={30}
          color={AppColor.ColorW}
          onPress={() => (app_token === '' ? openPage('Login') : openDrawer())}
        />
        <View role="tablist" aria-label="首页" style={styles.names}>
          {pages.map(({ name, route, Screen }) => (
            <Pressable
              key={name}
              role="tab"
              aria-selected={route === current}
              onPress={() => showError(() => onSelect(route), !!Screen)}
              style={styles.name}
            >
              <View style={[styles.pill, route === current && styles.currentPill]}>
                <Text tone={route === current ? 'blue' : 'white'} strong={route === current}>
                  {name}
                </Text>
              </View>
            </Pressable>
          ))}
        </View>
        <Messages />
      </View>
      <Pressable accessibilityRole="button" onPress={() => openPage('SearchPage')} style={styles.search}>
        <Icon name="ion/search" size={18} color={AppColor.ColorGrey} />
        <Text tone="hint" style={styles.prompt}>
          请输入关键词...
        </Text>
        <View style={styles.go}>
          <Text tone="deepBlue">搜索</Text>
        </View>
      </Pressable>
    </View>
  );
}

/** The phones of these makers show no messages here; the icon keeps its place. */
const withoutMessages = ['huawei', 'honor'].includes(device.brand.toLowerCase());

function Messages() {
  // Pending approvals, and colleagues who have written: each has a row of its own on the page that opens.
  const count = useSlice('HomeImCount') + useUnread();
  if (withoutMessages) return <View style={styles.noMessages} />;
  const shown = count >= 99 ? '99+' : String(count);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={count === 0 ? '消息' : `消息 ${shown}`}
      onPress={() => openPage('MessagePage')}
      style={styles.messages}
    >
      <View style={styles.icon}>
        <Icon name="ion/chatbubble-ellipses-outline" size={26} color={AppColor.ColorW} />
        <Badge count={shown} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // Reaches over the page below: between the two, a screen of fractional pixels would show a line.
  band: { zIndex: 1, marginBottom: -1, paddingBottom: 16, backgroundColor: AppColor.MianColor },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.md,
  },
  noMessages: { width: finger },
  messages: { width: finger, height: finger, alignItems: 'center', justifyContent: 'center' },
  /** Phones would measure the badge's place by the button. */
  icon: { width: 26 },
  names: {
    flexDirection: 'row',
    marginVertical: 4,
    paddingHorizontal: 2,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(60,60,60,.25)',
  },
  // Reaches over the group's edge: a finger needs more than the pill shows.
  name: { height: finger, justifyContent: 'center', marginVertical: -4 },
  pill: {
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: space.lg,
    borderRadius: radius.pill,
  },
  currentPill: { backgroundColor: AppColor.ColorW },
  search: {
    width: '94%',
    height: finger,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: space.sm,
    marginTop: space.xs,
    paddingLeft: space.md,
    paddingRight: space.xs,
    borderRadius: radius.pill,
    backgroundColor: AppColor.ColorW,
  },
  prompt: { flex: 1 },
  go: {
    height: 34,
    justifyContent: 'center',
    paddingHorizontal: space.lg,
    borderRadius: radius.pill,
    backgroundColor: AppColor.MianColor2,
  },
});
