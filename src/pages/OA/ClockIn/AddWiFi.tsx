import { useCallback, useEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { PullRefreshHeader } from '@/components/list/PullRefreshHeader';
import { Btn } from '@/components/ui/Btn';
import { Card } from '@/components/ui/Card';
import { EmptyState } from '@/components/ui/EmptyState';
import { Foot } from '@/components/ui/Foot';
import { Tag } from '@/components/ui/Tag';
import { Text } from '@/components/ui/Text';
import { Caption } from '@/components/ui/Titles';
import { space } from '@/components/ui/theme';
import { Tick } from '@/components/ui/Tick';
import { useLeave } from '@/components/useLeave';
import { askFor } from '@/platform/permissions';
import { currentWifi, type WifiInfo } from '@/platform/wifi';
import { usePageParams } from '@/services/navigation';

export interface AddWiFiParams {
  SelectWiFi: (wifi: WifiInfo) => void;
}

/** Takes the network that the phone is in as the office's. */
export default function AddWiFi() {
  const { SelectWiFi } = usePageParams<AddWiFiParams>();
  const leave = useLeave();
  const [wifi, setWifi] = useState<WifiInfo>();
  const [chosen, setChosen] = useState<string>();
  const read = useCallback(() => currentWifi().then(setWifi, () => undefined), []);
  // Without it no phone tells its network.
  useEffect(() => void askFor('location').then(read), [read]);

  const known = !!wifi?.BSSID && !!wifi.SSID;
  const ticked = known && chosen === wifi.BSSID;
  const select = () => {
    if (wifi && !ticked) SelectWiFi?.(wifi);
    setChosen(ticked ? undefined : wifi?.BSSID);
  };
  return (
    <View style={styles.page}>
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={<PullRefreshHeader onRefresh={read} />}
      >
        {wifi ? (
          <>
            <Caption title="可能需要的 Wi-Fi" />
            <Pressable role="checkbox" aria-checked={ticked} disabled={!known} onPress={select}>
              <Card style={styles.card}>
                <Tick on={ticked} />
                <View style={styles.texts}>
                  <Text kind="title">{wifi.BSSID || '当前无法正确获取Wi-Fi信息'}</Text>
                  <Text kind="label">{wifi.SSID || 'Wi-Fi预设昵称'}</Text>
                </View>
                {known && <Tag text="当前连接" />}
              </Card>
            </Pressable>
          </>
        ) : (
          <EmptyState
            icon="material/wifi-off"
            text="未搜索到可关联的Wi-Fi"
            detail="可尝试将Wi-Fi开启后下拉刷新重新获取"
          />
        )}
      </ScrollView>
      {wifi && (
        <Foot>
          <Btn title="确定" disabled={!ticked} onPress={leave} />
        </Foot>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1 },
  card: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  texts: { flex: 1, gap: space.xs },
});
