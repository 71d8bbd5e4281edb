import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance } from 'react-native';
import { PullRefreshHeader } from '@/components/list/PullRefreshHeader';
import { KeyboardRoom } from '@/components/ui/KeyboardRoom';
import { edge } from '@/components/ui/theme';
import { pubsub, userOf } from '@/services/channel';
import {
  answerToEnquiry,
  keepSeen,
  keepSent,
  merged,
  readHistory,
  useConversations,
  type Message,
} from '@/services/conversations';
import { $ShowToast } from '@/services/events';
import { serverTime } from '@/services/serverTime';
import { Logout } from '@/services/sessionCheck';
import { useUser } from '@/services/state';
import { IMChat } from './cards';
import { InputBar } from './InputBar';
import { useOutbox } from './useOutbox';

/** A conversation with a colleague. */
export function Chat({ channel }: { channel: string }) {
  const { app_channel, UserName } = useUser();
  const { talks } = useConversations();
  const messages = talks[channel] ?? [];
  /** What the server tells meanwhile shows here too, but isn't part of the conversation. */
  const [opened] = useState(serverTime);
  const notices = (talks[''] ?? []).filter(
    ({ time, username }) => time > opened && username !== answerToEnquiry,
  );

  const newest = messages.at(-1)?.time;
  useFocusEffect(
    useCallback(() => {
      if (newest) keepSeen(app_channel, channel, newest);
    }, [app_channel, channel, newest]),
  );

  const { unsent, keep, drop, underWay, begin } = useOutbox();
  const send = (text: string) => {
    const time = Math.max(serverTime(), (newest ?? 0) + 1);
    const message: Message = { username: UserName, content: text, time, mine: true };
    const end = begin(message);
    const refused = async () => {
      end();
      keep({ content: text, time });
      // Whoever has to log in again reads that, and nothing else.
      if (!(await Logout())) $ShowToast({ type: 'error', text: '发送失败，请重试' });
    };
    pubsub.publish({
      channel,
      message: JSON.stringify({
        content: text,
        id: userOf(app_channel) || undefined,
        TypeIM: '0',
        username: UserName,
      }),
      onSuccess({ code }) {
        if (code !== 200) return void refused();
        keepSent(app_channel, channel, message);
        end();
      },
      onFailed: () => void refused(),
    });
  };

  const shown = merged(messages, notices, underWay);
  const list = useRef<ScrollViewInstance>(null);
  const isOpen = useRef(false);
  /** A conversation opens at its end, and moves on with what is added. */
  const showLast = () => {
    list.current?.scrollToEnd({ animated: isOpen.current });
    isOpen.current = shown.length > 0;
  };
  return (
    <KeyboardRoom>
      {/* Rows that a longer list draws late would move whoever reads further up. */}
      <ScrollView
        ref={list}
        refreshControl={<PullRefreshHeader onRefresh={() => readHistory(app_channel)} />}
        onContentSizeChange={showLast}
        onLayout={showLast}
        contentContainerStyle={{ paddingBottom: edge.inside }}
      >
        {shown.map((message) => (
          <IMChat
            key={`${message.time} ${message.username} ${message.content}`}
            {...message}
            username={notices.includes(message) ? message.username : undefined}
            underWay={underWay.includes(message)}
          />
        ))}
        {unsent.map((message) => (
          <IMChat
            key={`${message.time} ${message.content}`}
            {...message}
            mine
            unsent={{
              again() {
                drop(message);
                send(message.content);
              },
              drop: () => drop(message),
            }}
          />
        ))}
      </ScrollView>
      <InputBar onSend={send} onFocus={showLast} />
    </KeyboardRoom>
  );
}
