import { useEffect, useState } from 'react';
import { BackHandler, Linking, Platform, ScrollView, StyleSheet } from 'react-native';
import { Dialog } from '@/components/ui/Dialog';
import { DialogCard } from '@/components/ui/DialogCard';
import { Text } from '@/components/ui/Text';
import { AppColor } from '@/components/ui/theme';
import { startPush } from '@/platform/push';
import { agreementPage } from '@/services/constants';
import { getItem_Ls, isPolicy, setItem_Ls } from '@/services/storage';

/** On Android the push service, and with it the use of the app, waits for the user's consent. */
export function PolicyAgreement() {
  const [visible, setVisible] = useState(false);
  useEffect(() => {
    getItem_Ls<boolean>(isPolicy).then(
      (agreed) => (Platform.OS !== 'android' || agreed ? startPush() : setVisible(true)),
      () => undefined,
    );
  }, []);

  if (Platform.OS !== 'android') return null;
  const agree = () => {
    setVisible(false);
    setItem_Ls(isPolicy, true).catch(() => undefined);
    startPush();
  };
  return (
    <Dialog visible={visible} shade={AppColor.LightGrey}>
      <DialogCard
        title="隐私政策和用户协议"
        buttons={[
          { title: '不同意', onPress: () => BackHandler.exitApp() },
          { title: '同意并继续', onPress: agree },
        ]}
      >
        <ScrollView style={styles.body}>
          <Text kind="title" style={styles.text}>
            欢迎下载和使用Tessary系统，在使用我们的服务前，请仔细阅读
            <Agreement title="《隐私政策》" page="index" />和
            <Agreement title="《用户协议》" page="user" />。{'\n\n'}
            《隐私政策》清晰列示了在你使用Tessary系统的过程中我们需要请求的设备权限及其目的、以及你如何管理这些授权。
            此外，你还可以通过阅读《隐私政策》的具体条款，了解我们对用户信息的处理规则和用户行使数据隐私权利的具体方式。
            {'\n\n'}
            如果你已经阅读并认可上述政策和协议，请点击“同意”按钮。
          </Text>
        </ScrollView>
      </DialogCard>
    </Dialog>
  );
}

function Agreement({ title, page }: { title: string; page: 'index' | 'user' }) {
  const open = () => Linking.openURL(agreementPage(page)).catch(() => undefined);
  return (
    <Text kind="same" tone="blue" role="link" onPress={open}>
      {title}
    </Text>
  );
}

const styles = StyleSheet.create({
  body: { flexGrow: 0, flexShrink: 1 },
  text: { lineHeight: 26 },
});
