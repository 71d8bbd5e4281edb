/*
 * Builds the bottom tabs from the record of the user's role, which supplies the centre tab and
 * says whether statistics open. Pages are loaded lazily, but those the role can open are prepared
 * after the first render. Each press passes through one function that loads data ahead, refuses a
 * closed tab and starts the session check.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';
import { lazyPage, prepare } from '@/components/lazyPage';
import { titleOnly } from '@/components/routes';
import { AboveTabBar } from '@/components/ui/pageInsets';
import { barOptions, drawTabBar, tabIcons, useBarStyle } from '@/components/ui/tabBar';
import { showError } from '@/services/constants';
import { processWide } from '@/services/processWide';
import { Logout } from '@/services/sessionCheck';
import { useUser } from '@/services/state';
import Home_index from '../home/Home_index';
import { roleRecord } from '../roles';

/**
 * The names of the routes in the navigator; the press handler compares against them, so both have
 * to change together.
 */
type TabKey = 'Home_index' | 'Workbench' | 'chuhuodan' | 'tongji' | 'MeHome';

const Tab = createBottomTabNavigator<Record<TabKey, undefined>>();

/**
 * Made outside the component, so their identity is stable; made while rendering, each render would
 * mount the page anew.
 */
const Workbench = lazyPage(() => import('@/pages/home/Workbench'));
const AdminCount = lazyPage(() => import('@/pages/statistics/AdminCount'));
const Meindex = lazyPage(() => import('../profile/Meindex'));

/** An address can lead to the tab past the press that refuses it. */
const NotOpen = titleOnly('暂未开放');

/** The five tabs of every role. */
export function TabRoutes() {
  const { centre, statistics } = roleRecord(useUser().role);
  const barStyle = useBarStyle();
  // The role records are built once, so centre keeps its identity and this runs again only when
  // the role brings another record.
  useEffect(
    () => prepare([centre.Screen, Workbench, Meindex, ...(statistics ? [AdminCount] : [])]),
    [centre, statistics],
  );

  /** Whether the press opens its tab. It does so at once; the session check may speak up later. */
  const press = (tab: TabKey) => {
    // Only the statistics tab can be refused, and only for a role whose record says so.
    const opens = tab !== 'tongji' || statistics;
    if (tab === 'chuhuodan') {
      // Starts the list before the navigator shows it, with the same isNeedStatistics as the
      // rendered page gets. Once the page is there, this is skipped.
      if (!centre.Screen.isThere()) centre.Screen.ahead({ isNeedStatistics: false });
      // The handler is optional; without one the press simply goes on.
      processWide.onTabChuHuoDanRestart?.();
    }
    // When opens is false, the user is told by a toast why nothing happens.
    showError(undefined, opens, '暂未开放');
    Logout();
    return opens;
  };

  return (
    <AboveTabBar value>
      <Tab.Navigator
        tabBar={drawTabBar}
        screenOptions={{ ...barOptions, tabBarStyle: barStyle }}
        screenListeners={({ route }) => ({
          tabPress: (event) => {
            // Preventing the default keeps the navigator on the current tab.
            if (!press(route.name)) event.preventDefault();
          },
        })}
      >
        <Tab.Screen
          name="Home_index"
          component={Home_index}
          options={{ title: '首页', headerShown: false, ...tabIcons(['ion/home', 'ion/home-outline']) }}
        />
        <Tab.Screen
          name="Workbench"
          component={Workbench}
          options={{
            title: '工作台',
            ...tabIcons(['material/view-grid-plus', 'material/view-grid-plus-outline']),
          }}
        />
        <Tab.Screen name="chuhuodan" options={{ title: centre.title, ...tabIcons(centre.icons) }}>
          {() => <centre.Screen isNeedStatistics={false} />}
        </Tab.Screen>
        <Tab.Screen
          name="tongji"
          component={statistics ? AdminCount : NotOpen}
          options={{ title: '统计', ...tabIcons(['ant/area-chart', 'ant/line-chart']) }}
        />
        <Tab.Screen
          name="MeHome"
          component={Meindex}
          options={{
            title: '我的',
            headerShown: false,
            ...tabIcons(['ion/person-circle', 'ion/person-circle-outline'], 22),
          }}
        />
      </Tab.Navigator>
    </AboveTabBar>
  );
}

export default TabRoutes;
