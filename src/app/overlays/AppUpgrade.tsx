/*
 * Opens a dialog when an AppUpgrade event asks for it, looks up the latest version and offers it
 * if it is newer than the running one. The answer goes into finding, which stays when the dialog
 * closes, so the next opening has something to show while its own lookup runs. If the app is up to
 * date, the dialog says so briefly and closes itself.
 */
import { useEffect, useState } from 'react';
import { Image, Linking, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { Btn } from '@/components/ui/Btn';
import { Dialog } from '@/components/ui/Dialog';
import { Text } from '@/components/ui/Text';
import { AppColor, fontSizeMap, px2dp, space } from '@/components/ui/theme';
import { useNewest } from '@/components/useNewest';
import { AppVersion, iosUrl } from '@/services/constants';
import { AppEvents } from '@/services/events';
import { settings } from '@/services/settings';
import { isAppVersionUpdate, latestVersion, type AppUpgradeInfo } from '@/services/versions';

const picture = require('../../../assets/uploadApp.png') as number;

/**
 * Empty until a lookup has answered. With newer set, version is the one on offer; without it, the
 * one that is running.
 */
interface Finding {
  version?: string;
  description?: string;
  newer?: boolean;
}

/** Offers the latest version. Until a lookup has answered, it shows what the last one found. */
export function AppUpgrade() {
  const [visible, setVisible] = useState(false);
  const [finding, setFinding] = useState<Finding>({});
  const [failed, setFailed] = useState(false);

  const newest = useNewest();
  useEffect(() => {
    function show({ appVersion, description }: AppUpgradeInfo) {
      if (isAppVersionUpdate(AppVersion, appVersion)) {
        setFinding({ version: appVersion, description, newer: true });
      } else {
        setFinding({ version: AppVersion, description: '已是最新版本！' });
        // The last argument is passed on to setVisible, so the dialog closes half a second after
        // the answer.
        setTimeout(setVisible, 500, false);
      }
    }
    // What addListener returns becomes the cleanup of the effect.
    return AppEvents.addListener('AppUpgrade', ({ visible }) => {
      setVisible(visible);
      if (!visible) return;
      // Only the failure is reset here; finding keeps its former content.
      setFailed(false);
      newest(latestVersion, show, () => setFailed(true));
    });
  }, [newest]);

  const { version, description, newer } = finding;
  // A newer version that was found before is still offered when a later lookup fails. A former
  // "已是最新版本" is not repeated then, since it may no longer hold.
  const unknown = failed && !newer;
  return (
    <Dialog visible={visible}>
      <View style={styles.card}>
        <Image source={picture} style={styles.picture} />
        <Text strong role="heading" style={styles.title}>
          {unknown ? '检测更新失败' : titleOf(version)}
        </Text>
        <ScrollView style={styles.notes}>
          <Text tone="quiet" style={styles.description}>
            {unknown ? '请稍后重试' : description}
          </Text>
        </ScrollView>
        <View style={styles.buttons}>
          <Btn
            quiet
            title="取消"
            onPress={() => setVisible(false)}
            btnStyle={styles.button}
            textStyle={styles.cancelTitle}
          />
          {newer && <Btn title="升级" onPress={upgrade} btnStyle={styles.button} />}
        </View>
      </View>
    </Dialog>
  );
}

/**
 * For example, "2.1.0" gives "v2.1.0 版本更新". No version means that no lookup has answered yet.
 */
const titleOf = (version?: string) => (version ? `v${version} 版本更新` : '正在检测版本更新');

/** A browser gets the newest version from its server with the page. */
function upgrade() {
  // On phones a link that can't be opened is passed over silently, and the dialog stays open.
  if (Platform.OS === 'web') window.location.reload();
  else if (Platform.OS === 'ios') Linking.openURL(iosUrl).catch(() => undefined);
  else Linking.openURL(`${settings.productWebSite}skins/Pravelle/agreement/app.aspx`).catch(() => undefined);
}

/**
 * The picture's negative margin lifts it over the top edge of the card: 96 of its 160 are pulled
 * up, and 64 still take up room. The notes fill what is left between title and buttons, so a long
 * description scrolls.
 */
const styles = StyleSheet.create({
  card: {
    width: '75%',
    height: '35%',
    minHeight: 260,
    padding: space.lg,
    borderRadius: 20,
    backgroundColor: AppColor.ColorW,
  },
  picture: { alignSelf: 'center', width: 160, height: 160, marginTop: -96 },
  title: { marginTop: space.sm, textAlign: 'center', fontSize: fontSizeMap.xl },
  notes: { flex: 1, marginVertical: space.sm },
  description: { fontSize: fontSizeMap.lg, lineHeight: 26 },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: space.md },
  button: { width: px2dp(120), marginTop: 0 },
  cancelTitle: { color: AppColor.ColorB },
});
