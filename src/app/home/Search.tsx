/*
 * Draws the top of the home page: a row with the account button, the names of the home pages and
 * the messages button, and below it a bar that opens the search page. It keeps no state of its
 * own. The pages and the current route come in as props, the token and the message count from the
 * store, and presses leave through the callbacks or by opening a page.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, fontSizeMap, radius, space } from '@/components/ui/theme';
import { device } from '@/platform/device';
import { showError } from '@/services/constants';
import { openPage } from '@/services/navigation';
import { useSlice, useUser } from '@/services/state';
import type { HomePage } from '../roles';

interface SearchProps {
  /**
   * Shown in the given order, with the name as React key, so names must differ from one another. A
   * page may lack a Screen; its name is drawn all the same.
   */
  pages: HomePage[];
  /** Route of the page that shows. */
  current: string;
  /**
   * Wrapped in showError together with whether the page has a Screen, so a press on a name doesn't
   * call this directly.
   */
  onSelect: (route: HomePage['route']) => void;
  /**
   * Called when there is a token; with an empty one the same button opens the login instead.
   */
  openDrawer: () => void;
}

/** The home header: account, home pages and messages, and the entry to the global search. */
export function Search({ pages, current, onSelect, openDrawer }: SearchProps) {
  // Added to the band's padding, so its colour reaches up behind the status bar while the row
  // starts below it.
  const { top } = useSafeAreaInsets();
  const { app_token } = useUser();
  return (
    <View style={[styles.band, { paddingTop: top + space.sm }]}>
      <View style={styles.row}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="账号"
          hitSlop={space.sm}
          onPress={() => (app_token === '' ? openPage('Login') : openDrawer())}
          style={styles.end}
        >
          <Icon name="ion/person-circle-outline" size={30} color={AppColor.ColorW} />
        </Pressable>
        <View style={styles.names}>
          {pages.map(({ name, route, Screen }) => (
            <Pressable
              key={name}
              accessibilityRole="button"
              aria-selected={route === current}
              onPress={() => showError(() => onSelect(route), !!Screen)}
              style={[styles.name, route === current && styles.currentName]}
            >
              <Text style={[styles.nameText, route === current && styles.currentNameText]}>{name}</Text>
            </Pressable>
          ))}
        </View>
        <Messages />
      </View>
      <Pressable accessibilityRole="button" onPress={() => openPage('SearchPage')} style={styles.search}>
        <Icon name="ion/search" size={18} color={AppColor.ColorGrey} />
        <Text style={styles.prompt}>请输入关键词...</Text>
        <View style={styles.go}>
          <Text style={styles.goText}>搜索</Text>
        </View>
      </Pressable>
    </View>
  );
}

/** The phones of these makers show no messages here; the icon keeps its place. */
const withoutMessages = ['huawei', 'honor'].includes(device.brand.toLowerCase());

/**
 * The button and the empty view that replaces it share the width of the account button, 44. With
 * equal ends, the row's spacing keeps the page names in the middle, with or without messages.
 */
function Messages() {
  // Read before the early return, because hooks have to run in the same order on each render.
  const count = useSlice('HomeImCount');
  if (withoutMessages) return <View style={styles.end} />;
  // At 0 there is no badge; 98 shows as it is, and from 99 on it reads '99+', which keeps the text
  // at three characters at most.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="消息"
      hitSlop={space.sm}
      onPress={() => openPage('MessagePage')}
      style={[styles.end, styles.messages]}
    >
      <Icon name="ion/chatbubble-ellipses-outline" size={26} color={AppColor.ColorW} />
      {count !== 0 && (
        <View style={styles.badge}>
          <Text style={styles.badgeText}>{count >= 99 ? '99+' : count}</Text>
        </View>
      )}
    </Pressable>
  );
}

/**
 * The badge is at least 16 wide and 16 high with a radius of 8, so a single digit sits in a circle
 * and longer text stretches it into a pill. It is positioned absolutely and doesn't shift the
 * icon. In the search bar, 38 high, the inner button of 30 leaves 4 above and below.
 */
const styles = StyleSheet.create({
  band: { paddingBottom: 15, backgroundColor: AppColor.MianColor },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: '3%',
  },
  end: { width: 44, height: 36, justifyContent: 'center' },
  messages: { alignItems: 'flex-end' },
  names: {
    flexDirection: 'row',
    padding: 2,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(240,240,240,.25)',
  },
  name: { paddingHorizontal: space.lg, paddingVertical: 5, borderRadius: radius.pill },
  currentName: { backgroundColor: AppColor.ColorW },
  nameText: { color: AppColor.ColorW },
  currentNameText: { fontWeight: 'bold', color: AppColor.MianColor },
  badge: {
    position: 'absolute',
    top: -2,
    right: -6,
    minWidth: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 8,
    backgroundColor: AppColor.colorRed,
  },
  badgeText: { fontSize: fontSizeMap['2xs'], lineHeight: 12, fontWeight: 'bold', color: AppColor.ColorW },
  search: {
    width: '94%',
    height: 38,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: space.sm,
    marginTop: space.md,
    paddingLeft: space.md,
    paddingRight: space.xs,
    borderRadius: radius.pill,
    backgroundColor: AppColor.ColorW,
  },
  prompt: { flex: 1, color: AppColor.ColorGrey },
  go: {
    height: 30,
    justifyContent: 'center',
    paddingHorizontal: space.lg,
    borderRadius: radius.pill,
    backgroundColor: AppColor.MianColor2,
  },
  goText: { color: AppColor.MianColor },
});
