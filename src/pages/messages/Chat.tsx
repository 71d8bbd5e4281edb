import { useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { PullRefreshHeader } from '@/components/list/PullRefreshHeader';
import { KeyboardRoom } from '@/components/ui/KeyboardRoom';
import { usePageInsets } from '@/components/ui/pageInsets';
import { WordButton } from '@/components/ui/Press';
import { TextInput } from '@/components/ui/Text';
import { AppColor, edge, finger, radius, space } from '@/components/ui/theme';
import { pubsub } from '@/services/channel';
import { $ShowToast } from '@/services/events';
import { useUser } from '@/services/state';
import { IMChat } from './cards';
import { keepMessages, merged, readConversations, userOf, type Message } from './conversations';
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

  const [text, setText] = useState('');
  const send = () => {
    if (!text.trim()) return $ShowToast({ type: 'error', text: '内容不允许未空' });
    setText('');
    const failed = () => {
      setText((now) => now || text);
      $ShowToast({ type: 'error', text: '发送失败，请重试' });
    };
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
  };

  const list = useRef<FlatList<Message>>(null);
  const { bottom } = usePageInsets();
  const shown = merged(messages, notices);
  return (
    <KeyboardRoom>
      <FlatList
        ref={list}
        data={shown}
        keyExtractor={({ time, username, content }) => `${time} ${username} ${content}`}
        renderItem={({ item }) => (
          <IMChat {...item} username={notices.includes(item) ? item.username : undefined} />
        )}
        refreshControl={<PullRefreshHeader onRefresh={() => setReading(reading + 1)} />}
        onContentSizeChange={() => list.current?.scrollToEnd()}
        contentContainerStyle={styles.list}
      />
      <View style={[styles.bar, { paddingBottom: bottom + space.xs }]}>
        <TextInput
          value={text}
          onChangeText={setText}
          placeholder="请输入关键词"
          returnKeyType="send"
          submitBehavior="submit"
          onSubmitEditing={send}
          style={styles.input}
        />
        <WordButton title="发送" onPress={send} />
      </View>
    </KeyboardRoom>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: edge.inside },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: space.xs,
    paddingLeft: edge.card,
    backgroundColor: AppColor.ColorW,
  },
  input: {
    flex: 1,
    height: finger,
    paddingHorizontal: space.lg,
    borderRadius: radius.pill,
    backgroundColor: AppColor.MainGrey,
  },
});
