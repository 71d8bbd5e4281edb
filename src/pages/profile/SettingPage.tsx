import { useEffect, useState } from 'react';
import { Platform, ScrollView, StyleSheet } from 'react-native';
import { ListMenu } from '@/components/ui/Card';
import { ListItem } from '@/components/ui/ListItem';
import { Text } from '@/components/ui/Text';
import { ink, space } from '@/components/ui/theme';
import { Caption } from '@/components/ui/Titles';
import { showAlert } from '@/platform/alert';
import {
  accepted,
  openSystemSettings,
  requestPermission,
  watchPermission,
  type PermissionState,
} from '@/platform/permissions';
import { notifications, privacy, type PermissionRecord } from './permissions';

/** Shows which permissions the app has, and asks for those that it lacks. */
export default function SettingPage() {
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Caption title="通知设置" />
      <ListMenu>
        <SettingItem {...notifications} />
      </ListMenu>
      <Caption title="隐私权限" />
      <ListMenu>
        {privacy.map((permission) => (
          <SettingItem key={permission.name} {...permission} />
        ))}
      </ListMenu>
    </ScrollView>
  );
}

function SettingItem({ name, title, desc, explanation, refused }: PermissionRecord) {
  const [state, setState] = useState<PermissionState>();
  useEffect(() => watchPermission(name, setState), [name]);
  const isOpen = state === 'granted';

  const ask = async () => {
    if (isOpen || (Platform.OS === 'android' && !(await accepted(explanation)))) return;
    const answer = await requestPermission(name);
    setState(answer);
    // The first refusal was the user's answer to the system's own question.
    if (refused && answer === 'blocked' && state === 'blocked')
      showAlert(explanation.title, refused, [
        { text: '取消', style: 'cancel' },
        { text: '确认', onPress: openSystemSettings },
      ]);
  };

  return (
    <ListItem
      title={title}
      desc={desc}
      note={<Text style={isOpen ? styles.open : styles.closed}>{isOpen ? '已开启' : '去开启'}</Text>}
      onPress={ask}
    />
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: space.xl },
  open: { color: ink.hint },
  closed: { color: ink.orange },
});
