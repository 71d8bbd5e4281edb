import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Card } from '@/components/ui/Card';
import { Text } from '@/components/ui/Text';
import { space } from '@/components/ui/theme';
import { keepSeen, useConversations, type Message } from '@/services/conversations';
import { formDateTime } from '@/services/format';
import { useUser } from '@/services/state';
import { Avatar } from './Avatar';

/** Stands in until the first notice has come. */
const example: Omit<Message, 'time'> = {
  username: '系统管理员',
  content: '尊敬的会员，您的会员服务将于1天后（2026年12月31日）到期，请及时续费，以免影响使用。',
};

/** What the company and its server have told the user, the newest first. */
export default function SystemMessage() {
  const { app_channel } = useUser();
  const [time] = useState(Date.now);
  const notices = useConversations().talks[''];
  const newest = notices?.at(-1)?.time;
  useFocusEffect(
    useCallback(() => {
      if (newest) keepSeen(app_channel, '', newest);
    }, [app_channel, newest]),
  );
  return (
    <FlatList
      data={notices ? [...notices].reverse() : Array.from({ length: 20 }, () => ({ ...example, time }))}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => (
        <Card style={styles.notice}>
          <Avatar sender="system" />
          <View style={styles.texts}>
            <View style={styles.head}>
              <Text kind="title" strong>
                {item.username}
              </Text>
              <Text kind="note">{formDateTime(item.time)}</Text>
            </View>
            <Text whole selectable>
              {item.content}
            </Text>
          </View>
        </Card>
      )}
    />
  );
}

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', gap: space.md },
  texts: { flex: 1, gap: space.xs },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
