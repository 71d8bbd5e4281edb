import { Pressable, StyleSheet, View } from 'react-native';
import { CustomScrollView } from '@/components/list/CustomScrollView';
import { useTitle } from '@/components/pageHeader';
import { useRecord } from '@/components/record/useRecord';
import { Badge } from '@/components/ui/Badge';
import { ListMenu } from '@/components/ui/Card';
import { Icon } from '@/components/ui/Icon';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import { StillRows } from '@/platform/taps';
import { GetImList, type ImContact } from '@/services/channel';
import { isUnread, readKept, useConversations, type Message } from '@/services/conversations';
import { formatWechatMessageTime } from '@/services/dates';
import { openPage } from '@/services/navigation';
import { useSlice, useUser } from '@/services/state';
import { Avatar, type Sender } from './Avatar';

/** Who has talked last stands first from the start. */
async function contactsOf(ownChannel: string): Promise<ImContact[]> {
  const [{ rows }] = await Promise.all([GetImList(), readKept(ownChannel)]);
  return rows;
}

interface LastMessage extends Message {
  isRead: boolean;
}

/** The user's conversations. */
export default function MessagePage() {
  useTitle('消息');
  const { app_channel } = useUser();
  const { content: contacts, retry } = useRecord(app_channel, contactsOf, { changes: [] });
  const book = useConversations();
  const { talks } = book;
  const lastOf = (channel: string): LastMessage | undefined => {
    const last = talks[channel]?.at(-1);
    return last && { ...last, isRead: !isUnread(book, channel) };
  };
  // Those whom the phone knows nothing of stay in the server's order.
  const latest = ({ channel }: ImContact) => talks[channel]?.at(-1)?.time ?? 0;
  const inOrder = contacts && [...contacts].sort((one, other) => latest(other) - latest(one));

  const above = talks[''] ? 1 : 0;
  const approvals = useSlice('HomeImCount');

  const talk = (username: string, id: string) => () => openPage('IMPage', { username, id });
  return (
    <CustomScrollView>
      {/* The first notice brings a row to where a colleague has stood. */}
      <StillRows order={[String(above)]}>
        <ListMenu>
          <PersonMessage
            sender="approvals"
            name="审核审批"
            waiting={approvals}
            onPress={talk('审核审批', 'sys.shenhe')}
          />
          <PersonMessage sender="pickUps" name="拿货通知" onPress={() => openPage('SignGoods')} />
          {talks[''] && (
            <PersonMessage
              sender="system"
              name="系统通知"
              last={lastOf('')}
              onPress={() => openPage('SystemMessage')}
            />
          )}
        </ListMenu>
      </StillRows>
      {inOrder ? (
        inOrder.length > 0 && (
          <ListMenu>
            {inOrder.map(({ Name, channel }, place) => (
              // A message moves some of them, and the others can be tapped meanwhile.
              <StillRows key={channel} order={[String(place + above)]}>
                <PersonMessage
                  sender="colleague"
                  name={Name}
                  last={lastOf(channel)}
                  onPress={talk(Name, channel)}
                />
              </StillRows>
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
  /** What there is to do behind it. */
  waiting?: number;
  onPress: () => void;
}

const PersonMessage = ({ sender, name, last, waiting = 0, onPress }: PersonMessageProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <View>
      <Avatar sender={sender} />
      <Badge count={waiting} />
    </View>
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
