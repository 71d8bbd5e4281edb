import { useEffect, useRef, useState } from 'react';
import {
  ActivityIndicator,
  Image,
  Pressable,
  ScrollView,
  StyleSheet,
  View,
  type ScrollViewInstance,
} from 'react-native';
import { Divider } from '@/components/ui/Divider';
import { Icon } from '@/components/ui/Icon';
import { KeyboardRoom } from '@/components/ui/KeyboardRoom';
import { WordButton } from '@/components/ui/Press';
import { Text, TextInput } from '@/components/ui/Text';
import { usePageInsets } from '@/components/ui/pageInsets';
import { AppColor, edge, finger, radius, space } from '@/components/ui/theme';
import { AppLogo } from '@/services/constants';
import { openPage } from '@/services/navigation';
import { answered, asked, CountData, type SmartMessage } from './conversation';

const thinking = 2000;

/** A conversation with the assistant about statistics. */
export default function CountSmart() {
  const [messages, setMessages] = useState(CountData);
  const [text, setText] = useState('');
  const list = useRef<ScrollViewInstance>(null);
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);
  useEffect(() => () => timers.current.forEach(clearTimeout), []);
  const { bottom } = usePageInsets();

  const send = () => {
    if (!text) return;
    const next = asked(messages, text);
    const { id } = next[next.length - 1];
    setMessages(next);
    setText('');
    timers.current.push(setTimeout(() => setMessages((now) => answered(now, id)), thinking));
  };

  return (
    <KeyboardRoom>
      <View style={styles.page}>
        <ScrollView
          ref={list}
          keyboardShouldPersistTaps="handled"
          onContentSizeChange={() => list.current?.scrollToEnd()}
          onLayout={() => list.current?.scrollToEnd()}
          contentContainerStyle={styles.messages}
        >
          {messages.map((item) =>
            item.direction === 'left' ? (
              <Left key={item.id} item={item} />
            ) : (
              <View key={item.id} style={[styles.message, styles.ofUser]}>
                <Text style={[styles.bubble, styles.question]}>{item.content}</Text>
                <Icon name="ion/person-circle" size={32} color={AppColor.ColorGrey} />
              </View>
            ),
          )}
        </ScrollView>
        <View style={[styles.bar, { paddingBottom: bottom + space.sm }]}>
          <TextInput value={text} onChangeText={setText} placeholder="请输入你的问题" style={styles.input} />
          <WordButton title="发送" tone="deepBlue" onPress={send} style={styles.send} />
        </View>
      </View>
    </KeyboardRoom>
  );
}

function Left({ item: { type, list, loading } }: { item: SmartMessage }) {
  const isAnswer = type === 'answer' && !loading;
  return (
    <View style={styles.message}>
      <Image source={AppLogo} style={styles.logo} />
      <View style={styles.bubble}>
        {loading && (
          <View style={styles.line}>
            <Text>请稍等，小Tessary正在努力寻找中</Text>
            <ActivityIndicator size="small" color={AppColor.MianColor} />
          </View>
        )}
        {isAnswer && (
          <View style={[styles.line, styles.ends]}>
            <Text strong>猜你想要</Text>
            <View style={styles.line}>
              <Text kind="note">换一换</Text>
              <Icon name="ion/refresh" size={12} color={AppColor.Color6} />
            </View>
          </View>
        )}
        {list.map(({ title, subTitle }, place) => (
          <View key={title} style={styles.suggestion}>
            {(isAnswer || place > 0) && <Divider />}
            <View style={[styles.line, styles.ends]}>
              <Text style={styles.title}>{isAnswer ? `· ${title}` : title}</Text>
              {isAnswer && <Icon name="ion/chevron-forward" size={12} color={AppColor.ColorGrey} />}
            </View>
            {subTitle && (
              <Text kind="note" style={styles.subTitle}>
                {subTitle}
              </Text>
            )}
          </View>
        ))}
        {isAnswer && (
          <>
            <Divider />
            <Pressable
              accessibilityRole="button"
              onPress={() => openPage('ProposedSubmission')}
              style={[styles.line, styles.submit]}
            >
              <Text kind="note">没有你想要的结果?</Text>
              <Text kind="note" tone="blue">
                在线提交
              </Text>
              <Icon name="ion/chevron-forward" size={12} color={AppColor.MianColor} />
            </Pressable>
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  messages: { gap: space.lg, padding: edge.card },
  message: { flexDirection: 'row', alignItems: 'flex-start', gap: space.sm, marginRight: 40 },
  ofUser: { justifyContent: 'flex-end', marginLeft: 40, marginRight: 0 },
  logo: { width: 32, height: 32, borderRadius: radius.pill },
  bubble: {
    flexShrink: 1,
    gap: space.sm,
    padding: space.md,
    borderRadius: radius.lg,
    borderTopLeftRadius: 0,
    overflow: 'hidden',
    backgroundColor: AppColor.ColorW,
  },
  question: {
    borderTopLeftRadius: radius.lg,
    borderTopRightRadius: 0,
    backgroundColor: AppColor.MianColor2,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  ends: { justifyContent: 'space-between', gap: space.xl },
  suggestion: { gap: space.sm },
  title: { flexShrink: 1 },
  subTitle: { marginLeft: space.md },
  submit: { minHeight: finger, marginVertical: -space.sm },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    padding: space.sm,
    paddingHorizontal: edge.card,
    backgroundColor: AppColor.ColorW,
  },
  input: {
    flex: 1,
    height: finger,
    paddingHorizontal: edge.inside,
    borderRadius: radius.pill,
    backgroundColor: AppColor.MainGrey,
  },
  send: { paddingHorizontal: space.lg, borderRadius: radius.pill, backgroundColor: AppColor.MianColor2 },
});
