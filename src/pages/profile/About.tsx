import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { ListMenu } from '@/components/ui/Card';
import { ListItem } from '@/components/ui/ListItem';
import { Text } from '@/components/ui/Text';
import { AppColor, space } from '@/components/ui/theme';
import {
  agreementPage,
  AppCompany,
  AppCopyright,
  AppLogo,
  AppName,
  AppSlogan,
  AppVersion,
} from '@/services/constants';
import { openWebPage } from '@/services/links';
import { schedulePushNotification } from '@/services/notifications';

/** Who the app is, a test of its notifications, and the agreements. */
export default function About() {
  const navigation = useNavigation();
  useLayoutEffect(
    () =>
      navigation.setOptions({ title: '关于Tessary', headerStyle: { backgroundColor: AppColor.MainGrey } }),
    [navigation],
  );
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Image source={AppLogo} accessibilityLabel={AppName} resizeMode="contain" style={styles.logo} />
      <Text kind="headline" style={styles.name}>
        {AppName} <Text kind="title" tone="quiet">{`V${AppVersion}`}</Text>
      </Text>
      <ListMenu style={styles.menu}>
        <ListItem title="推送测试" onPress={testNotification} />
        <ListItem title="隐私政策" onPress={() => openWebPage(agreementPage('index'))} />
        <ListItem title="用户协议" onPress={() => openWebPage(agreementPage('user'))} />
      </ListMenu>
      <View style={styles.foot}>
        {[AppCopyright, AppCompany, AppSlogan].map((line) => (
          <Text key={line} kind="note">
            {line}
          </Text>
        ))}
      </View>
    </ScrollView>
  );
}

const testNotification = () =>
  schedulePushNotification({
    title: '推送测试',
    body: '这是一条消息测试',
    badgeCount: 1,
    androidSetting: { largeIcon: AppLogo },
  });

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', paddingVertical: space.xl },
  logo: { width: 120, height: 120, marginTop: space.lg },
  name: { marginVertical: space.lg },
  menu: { width: '95%', marginHorizontal: 0 },
  foot: { marginTop: 'auto', paddingTop: space.xl, alignItems: 'center', gap: space.xs },
});
