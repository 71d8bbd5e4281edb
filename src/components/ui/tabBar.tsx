import {
  BottomTabBar,
  type BottomTabBarProps,
  type BottomTabNavigationOptions,
} from '@react-navigation/bottom-tabs';
import { memo } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { shallowEqual } from 'react-redux';
import { ownHeader } from '../pageHeader';
import { Icon, type IconName } from './Icon';
import { AppColor, FontScale, fontSizeMap } from './theme';

/** Of the selected tab, and of the others. */
export type TabIcons = [selected: IconName, idle: IconName];

export const tabIcons = ([selected, idle]: TabIcons, size = 20): BottomTabNavigationOptions => ({
  tabBarIcon: ({ focused }) => (
    <Icon
      name={focused ? selected : idle}
      size={size}
      color={focused ? AppColor.MianColor : AppColor.ColorGrey}
    />
  ),
});

/** Android's own buttons may need more room below the labels than the design leaves. */
export function useBarStyle() {
  const { bottom } = useSafeAreaInsets();
  const { height, paddingBottom } = FontScale.tabBarStyle;
  const more = Platform.OS === 'android' ? Math.max(0, bottom - paddingBottom) : 0;
  return [styles.bar, { height: height + more, paddingBottom: paddingBottom + more }];
}

/** The bar of a tab set. What moves inside a tab leaves it alone. */
const SteadyBar = memo(
  BottomTabBar,
  (before, now) =>
    before.state.index === now.state.index &&
    before.navigation === now.navigation &&
    shallowEqual(before.insets, now.insets) &&
    now.state.routes.every((route, index) => {
      const { key, params } = before.state.routes[index];
      return (
        key === route.key &&
        params === route.params &&
        shallowEqual(before.descriptors[key].options, now.descriptors[key].options)
      );
    }),
);
export const drawTabBar = (props: BottomTabBarProps) => <SteadyBar {...props} />;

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

export const barOptions: BottomTabNavigationOptions = {
  headerShadowVisible: false,
  headerTitleAlign: 'center',
  ...ownHeader,
  sceneStyle: styles.scene,
  tabBarActiveTintColor: AppColor.MianColor,
  tabBarInactiveTintColor: AppColor.Color6,
  tabBarIconSize: 22,
  tabBarLabelPosition: 'below-icon',
  tabBarLabelStyle: styles.label,
  tabBarAllowFontScaling: false,
};
