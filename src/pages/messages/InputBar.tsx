import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePageInsets } from '@/components/ui/pageInsets';
import { WordButton } from '@/components/ui/Press';
import { TextInput } from '@/components/ui/Text';
import { AppColor, edge, finger, radius, space } from '@/components/ui/theme';
import { $ShowToast } from '@/services/events';

interface InputBarProps {
  /** Calls `failed` when the text hasn't gone out, and tells whether the user knows why. */
  onSend: (text: string, failed: (known: boolean) => void) => void;
  onFocus: () => void;
}

/** Takes the next message of a conversation, and takes it back if it can't be sent. */
export function InputBar({ onSend, onFocus }: InputBarProps) {
  const [text, setText] = useState('');
  const { bottom } = usePageInsets();
  const sent = useRef(0);
  const send = () => {
    if (!text.trim()) {
      // The second half of a double tap finds the field empty.
      if (Date.now() - sent.current > 500) $ShowToast({ type: 'error', text: '内容不允许未空' });
      return;
    }
    sent.current = Date.now();
    setText('');
    onSend(text, (known) => {
      setText((now) => now || text);
      if (!known) $ShowToast({ type: 'error', text: '发送失败，请重试' });
    });
  };
  return (
    <View style={[styles.bar, { paddingBottom: bottom + space.xs }]}>
      <TextInput
        value={text}
        onChangeText={setText}
        placeholder="请输入关键词"
        returnKeyType="send"
        submitBehavior="submit"
        onSubmitEditing={send}
        onFocus={onFocus}
        style={styles.input}
      />
      <WordButton title="发送" onPress={send} />
    </View>
  );
}

const styles = StyleSheet.create({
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
