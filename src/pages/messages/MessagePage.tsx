import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomScrollView } from '@/components/list/CustomScrollView';
import { useTitle } from '@/components/pageHeader';
import { useRecord } from '@/components/record/useRecord';
import { ListMenu } from '@/components/ui/Card';
import { Icon } from '@/components/ui/Icon';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import { colleague, GetImList } from '@/services/channel';
import { formatWechatMessageTime } from '@/services/dates';
import { openPage } from '@/services/navigation';
import { useUser } from '@/services/state';
import { Avatar, type Sender } from './Avatar';
import { keepMessages, readLastMessages, type Conversations, type LastMessage } from './conversations';
import { useMessages } from './useMessages';

const contactsOf = async () => (await GetImList()).rows;

/** The user's conversations. */
export default function MessagePage() {
  useTitle('消息');
  const { content: contacts, retry } = useRecord('all', contactsOf, { changes: [] });
  const { app_channel } = useUser();
  const [last, setLast] = useState<Record<string, LastMessage | undefined>>({});
  useFocusEffect(useCallback(() => void readLastMessages().then(setLast), []));
  useMessages(async (heard) => {
    const more: Conversations = {};
    for (const { from, message } of heard)
      if (from) (more[colleague(app_channel, from)] ??= []).push(message);
    await keepMessages(more);
    setLast(await readLastMessages());
  });

  const talk = (username: string, id: string) => () => openPage('IMPage', { username, id });
  return (
    <CustomScrollView>
      <ListMenu>
        <PersonMessage sender="approvals" name="审核审批" onPress={talk('审核审批', 'sys.shenhe')} />
        <PersonMessage sender="pickUps" name="拿货通知" />
      </ListMenu>
      {contacts ? (
        contacts.length > 0 && (
          <ListMenu>
            {contacts.map(({ Name, channel }) => (
              <PersonMessage
                key={channel}
                sender="colleague"
                name={Name}
                last={last[channel]}
                onPress={talk(Name, channel)}
              />
            ))}
          </ListMenu>
        )
      ) : (
        <LoadingPlaceholder onRetry={retry} />
      )}
      <View style={styles.end} />
    </CustomScrollView>
  );
}

interface PersonMessageProps {
  sender: Sender;
  name: string;
  last?: LastMessage;
  onPress?: () => void;
}

const PersonMessage = ({ sender, name, last, onPress }: PersonMessageProps) => (
  <Pressable
    accessibilityRole={onPress && 'button'}
    disabled={!onPress}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <Avatar sender={sender} />
    <View style={styles.texts}>
      <View style={styles.line}>
        <Text kind="title" numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {last && <Text kind="note">{formatWechatMessageTime(last.time)}</Text>}
      </View>
      {last && (
        <View style={styles.last}>
          {last.isRead ? (
            <Icon name="ion/checkmark-circle" size={14} color={AppColor.colorGreen} />
          ) : (
            <Text kind="label" tone="blue">
              [未读]
            </Text>
          )}
          <Text kind="label" numberOfLines={1} style={styles.name}>
            {last.content}
          </Text>
        </View>
      )}
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: edge.inside,
    minHeight: 60,
    paddingVertical: space.sm,
  },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  last: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  name: { flex: 1 },
  end: { height: space.xl },
});
