import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { StyleSheet, View } from 'react-native';
import { useHeaderRight } from '@/components/pageHeader';
import { AboveTabBar } from '@/components/ui/pageInsets';
import { IconButton } from '@/components/ui/Press';
import { barOptions, tabIcons, useBarStyle } from '@/components/ui/tabBar';
import { useLeave } from '@/components/useLeave';
import { openPage } from '@/services/navigation';
import { useUser } from '@/services/state';
import ClockIn_Home from './ClockIn_Home';
import ClockIn_Setting from './ClockIn_Setting';
import ClockIn_Statistics from './ClockIn_Statistics';

const Tab = createBottomTabNavigator();

/** The attendance: clocking in, what has come together, and for managers the company's rule. */
export default function ClockIn() {
  const leave = useLeave();
  const { role } = useUser();
  const tabBarStyle = useBarStyle();
  useHeaderRight(
    () => (
      <View style={styles.buttons}>
        <IconButton icon="ant/customer-service" label="帮助" onPress={() => openPage('HelpIndexPage')} />
        <IconButton icon="ion/close" label="关闭" onPress={leave} />
      </View>
    ),
    [leave],
  );
  return (
    <AboveTabBar value>
      {/* "Back" leaves the page, and none of its tabs. */}
      <Tab.Navigator backBehavior="none" screenOptions={{ ...barOptions, headerShown: false, tabBarStyle }}>
        <Tab.Screen
          name="ClockIn_Home"
          component={ClockIn_Home}
          options={{ title: '打卡', ...tabIcons(['material/clock-check', 'material/clock-check-outline']) }}
        />
        <Tab.Screen
          name="ClockIn_Statistics"
          component={ClockIn_Statistics}
          options={{ title: '统计', ...tabIcons(['material/chart-box', 'material/chart-box-outline']) }}
        />
        {role === 'admin' && (
          <Tab.Screen
            name="ClockIn_Setting"
            component={ClockIn_Setting}
            options={{ title: 'Wi-Fi管理', ...tabIcons(['ion/settings', 'ion/settings-outline']) }}
          />
        )}
      </Tab.Navigator>
    </AboveTabBar>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row' } });
