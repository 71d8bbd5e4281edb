import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { PullRefreshHeader } from '@/components/list/PullRefreshHeader';
import { KeyboardRoom } from '@/components/ui/KeyboardRoom';
import { edge } from '@/components/ui/theme';
import { pubsub, userOf } from '@/services/channel';
import { useUser } from '@/services/state';
import { IMChat } from './cards';
import { keepMessages, keepSeen, merged, readConversations, type Message } from './conversations';
import { InputBar } from './InputBar';
import { useMessages } from './useMessages';

/** A conversation with a colleague. */
export function Chat({ channel }: { channel: string }) {
  const { app_channel, UserName } = useUser();
  const [messages, setMessages] = useState<Message[]>([]);
  /** Notices that arrive meanwhile show here too, but aren't part of the conversation. */
  const [notices, setNotices] = useState<Message[]>([]);
  const add = (more: Message[]) => {
    if (!more.length) return;
    setMessages((now) => merged(now, more));
    keepMessages({ [channel]: more });
  };

  const [reading, setReading] = useState(0);
  useMessages((heard, live) => {
    const of = (sender: string) => heard.filter(({ from }) => from === sender).map(({ message }) => message);
    add(of(userOf(channel)));
    if (live) setNotices((now) => merged(now, of('')));
  }, reading);
  useEffect(() => {
    readConversations().then((kept) => setMessages((now) => merged(kept[channel] ?? [], now)));
  }, [channel]);

  const newest = messages.at(-1)?.time;
  useFocusEffect(
    useCallback(() => {
      if (newest) keepSeen(channel, newest);
    }, [channel, newest]),
  );

  const send = (text: string, failed: () => void) =>
    pubsub.publish({
      channel,
      message: JSON.stringify({
        content: text,
        id: userOf(app_channel) || undefined,
        TypeIM: '0',
        username: UserName,
      }),
      onSuccess: ({ code }) =>
        code === 200 ? add([{ username: UserName, content: text, time: Date.now(), mine: true }]) : failed(),
      onFailed: failed,
    });

  const shown = merged(messages, notices);
  const list = useRef<ScrollView>(null);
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
        refreshControl={<PullRefreshHeader onRefresh={() => setReading(reading + 1)} />}
        onContentSizeChange={showLast}
        onLayout={showLast}
        contentContainerStyle={{ paddingBottom: edge.inside }}
      >
        {shown.map((message) => (
          <IMChat
            key={`${message.time} ${message.username} ${message.content}`}
            {...message}
            username={notices.includes(message) ? message.username : undefined}
          />
        ))}
      </ScrollView>
      <InputBar onSend={send} onFocus={showLast} />
    </KeyboardRoom>
  );
}
