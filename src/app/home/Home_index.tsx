/*
 * Assembles the home tab from what the user's role prescribes. The drawer wraps a tab navigator
 * whose tab bar is the header, so pressing a page's name there navigates between the pages below.
 * The menu's state is held here and passes to the drawer, the header and the back button alike.
 * The request for pending approvals also lives here, and pages that can be pulled down use its
 * reload.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Drawer } from 'react-native-drawer-layout';
import { CustomScrollView } from '@/components/list/CustomScrollView';
import { AppColor } from '@/components/ui/theme';
import { useRequest } from '@/components/useRequest';
import { onBack } from '@/platform/backButton';
import { InertView } from '@/platform/InertView';
import { noteScreenChange } from '@/platform/useMoved';
import { ApiNext } from '@/services/endpoints';
import { showPendingApprovals } from '@/services/notices';
import { useUser } from '@/services/state';
import { roleRecord, type HomePage } from '../roles';
import { HomeWarn } from './HomeWarn';
import { AccountMenu } from './AccountMenu';
import { HomeHeader } from './HomeHeader';

/**
 * Created once, outside the component: a navigator made during render would be a new component
 * each time and remount its pages. None of the routes takes parameters.
 */
const Pages = createBottomTabNavigator<Record<HomePage['route'], undefined>>();

/** The home tab: the account menu in a side drawer, the header, and under it the role's home pages. */
export default function Home_index() {
  /** Built when it is first asked for. */
  const [menu, setMenu] = useState<'unbuilt' | 'open' | 'closed'>('unbuilt');
  // The header's button and the drawer's own gesture both open the menu through here, so the
  // screen change is noted either way.
  const openMenu = () => {
    noteScreenChange();
    setMenu('open');
  };
  // Goes to 'closed', not back to 'unbuilt', so the account menu stays mounted with its state. The
  // function keeps its identity because the focus effect depends on it; otherwise each render
  // would register the back button anew.
  const closeMenu = useCallback(() => setMenu('closed'), []);
  // Only here: a page that the menu has opened has a "back" of its own.
  useFocusEffect(useCallback(() => (menu === 'open' ? onBack(closeMenu) : undefined), [menu, closeMenu]));
  /** On all home pages at once. */
  const [announces, setAnnounces] = useState(true);
  const approvals = useRequest(showPendingApprovals, { changes: [ApiNext.SH_ShenQingPast] });
  // The drawer takes 80 percent of this, up to 320: a width of 360 gives 288, and from 400 on it
  // stays at 320.
  const { width } = useWindowDimensions();
  // A page without a Screen still gets its name in the header but no route in the navigator, which
  // is why the header checks for the Screen before it navigates.
  const { pages, reportBar, deepBand } = roleRecord(useUser().role).home;

  return (
    <Drawer
      open={menu === 'open'}
      onOpen={openMenu}
      onClose={closeMenu}
      onGestureStart={() => setMenu((now) => (now === 'unbuilt' ? 'closed' : now))}
      drawerType="front"
      drawerStyle={{ width: Math.min(320, width * 0.8) }}
      overlayAccessibilityLabel="关闭菜单"
      renderDrawerContent={() => (
        <InertView inert={menu !== 'open'} style={styles.menu}>
          {menu !== 'unbuilt' && <AccountMenu />}
        </InertView>
      )}
    >
      <Pages.Navigator
        tabBar={({ state, navigation }) => (
          <HomeHeader
            pages={pages}
            current={state.routeNames[state.index]}
            onSelect={(route) => navigation.navigate(route)}
            openDrawer={openMenu}
          />
        )}
        screenOptions={{ headerShown: false, tabBarPosition: 'top', sceneStyle: styles.page }}
        screenLayout={({ children }) => (
          <>
            {deepBand && <View style={styles.band} />}
            {reportBar && announces && <HomeWarn onDone={() => setAnnounces(false)} />}
            {children}
          </>
        )}
      >
        {pages.map(
          ({ route, Screen, pullToRefresh }) =>
            Screen && (
              <Pages.Screen key={route} name={route}>
                {() =>
                  pullToRefresh ? (
                    <CustomScrollView getDatas={approvals.reload}>
                      <Screen />
                    </CustomScrollView>
                  ) : (
                    <Screen />
                  )
                }
              </Pages.Screen>
            ),
        )}
      </Pages.Navigator>
    </Drawer>
  );
}

/**
 * The band is taken out of the layout and rendered before the page, so it takes up no room and the
 * page's content is painted over it.
 */
const styles = StyleSheet.create({
  menu: { flex: 1 },
  page: { backgroundColor: AppColor.MainGrey },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 60, backgroundColor: AppColor.MianColor },
});
