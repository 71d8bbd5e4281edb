import { createBottomTabNavigator, type BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { lazyPage, usePreloading } from '@/components/lazyPage';
import { headerRoom } from '@/components/ui/header';
import { titleOnly } from '@/components/routes';
import { AboveTabBar } from '@/components/ui/pageInsets';
import { Icon } from '@/components/ui/Icon';
import { AppColor, FontScale, fontSizeMap } from '@/components/ui/theme';
import { useWritten } from '@/components/useWritten';
import { showError } from '@/services/constants';
import { ApiNext } from '@/services/endpoints';
import { showPendingApprovals } from '@/services/notices';
import { processWide } from '@/services/processWide';
import { useUser } from '@/services/state';
import { whenBack } from '@/services/whenBack';
import Home_index from '../home/Home_index';
import { roleRecord, type TabIcons } from '../roles';
import { Logout } from '@/services/sessionCheck';

type TabKey = 'Home_index' | 'Workbench' | 'chuhuodan' | 'tongji' | 'MeHome';

const Tab = createBottomTabNavigator<Record<TabKey, undefined>>();

const Workbench = lazyPage(() => import('@/pages/home/Workbench'));
const AdminCount = lazyPage(() => import('@/pages/statistics/AdminCount'));
const Meindex = lazyPage(() => import('../profile/Meindex'));

/** An address can lead to the tab past the press that refuses it. */
const NotOpen = titleOnly('暂未开放');

/** The five tabs of every role. */
export function TabRoutes() {
  const { centre, statistics } = roleRecord(useUser().role);
  const barStyle = useBarStyle();
  useEffect(() => {
    showPendingApprovals();
    return whenBack(showPendingApprovals);
  }, []);
  useWritten(ApiNext.SH_ShenQingPast, showPendingApprovals);
  usePreloading([centre.Screen, Workbench, Meindex, ...(statistics ? [AdminCount] : [])]);

  /** Whether the press opens its tab. It does so at once; the session check may speak up later. */
  const press = (tab: TabKey) => {
    const opens = tab !== 'tongji' || statistics;
    if (tab === 'chuhuodan') processWide.onTabChuHuoDanRestart?.();
    showError(undefined, opens, '暂未开放');
    Logout();
    return opens;
  };

  return (
    <AboveTabBar value>
      <Tab.Navigator
        screenOptions={{ ...barOptions, tabBarStyle: barStyle }}
        screenListeners={({ route }) => ({
          tabPress: (event) => {
            if (!press(route.name)) event.preventDefault();
          },
        })}
      >
        <Tab.Screen
          name="Home_index"
          component={Home_index}
          options={{ title: '首页', headerShown: false, ...icons(['ion/home', 'ion/home-outline']) }}
        />
        <Tab.Screen
          name="Workbench"
          component={Workbench}
          options={{
            title: '工作台',
            ...icons(['material/view-grid-plus', 'material/view-grid-plus-outline']),
          }}
        />
        <Tab.Screen name="chuhuodan" options={{ title: centre.title, ...icons(centre.icons) }}>
          {() => <centre.Screen isNeedStatistics={false} />}
        </Tab.Screen>
        <Tab.Screen
          name="tongji"
          component={statistics ? AdminCount : NotOpen}
          options={{ title: '统计', ...icons(['ant/area-chart', 'ant/line-chart']) }}
        />
        <Tab.Screen
          name="MeHome"
          component={Meindex}
          options={{
            title: '我的',
            headerShown: false,
            ...icons(['ion/person-circle', 'ion/person-circle-outline'], 22),
          }}
        />
      </Tab.Navigator>
    </AboveTabBar>
  );
}

export default TabRoutes;

const icons = ([selected, idle]: TabIcons, size = 20): BottomTabNavigationOptions => ({
  tabBarIcon: ({ focused }) => (
    <Icon
      name={focused ? selected : idle}
      size={size}
      color={focused ? AppColor.MianColor : AppColor.ColorGrey}
    />
  ),
});

/** Android's own buttons may need more room below the labels than the design leaves. */
function useBarStyle() {
  const { bottom } = useSafeAreaInsets();
  const { height, paddingBottom } = FontScale.tabBarStyle;
  const more = Platform.OS === 'android' ? Math.max(0, bottom - paddingBottom) : 0;
  return [styles.bar, { height: height + more, paddingBottom: paddingBottom + more }];
}

const styles = StyleSheet.create({
  bar: { paddingTop: 4, backgroundColor: AppColor.ColorW, borderTopColor: AppColor.borderColor },
  label: {
    flexShrink: 0,
    fontSize: fontSizeMap.sm,
    fontWeight: '400',
    lineHeight: 18,
    textAlign: 'center',
  },
  scene: { backgroundColor: AppColor.MainGrey },
});

const barOptions: BottomTabNavigationOptions = {
  headerShadowVisible: false,
  headerTitleAlign: 'center',
  ...headerRoom,
  sceneStyle: styles.scene,
  tabBarActiveTintColor: AppColor.MianColor,
  tabBarInactiveTintColor: AppColor.Color6,
  tabBarIconSize: 22,
  tabBarLabelPosition: 'below-icon',
  tabBarLabelStyle: styles.label,
  tabBarAllowFontScaling: false,
};
