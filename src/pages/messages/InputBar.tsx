import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useKept } from '@/components/form/useDraft';
import { usePageInsets } from '@/components/ui/pageInsets';
import { WordButton } from '@/components/ui/Press';
import { TextInput } from '@/components/ui/Text';
import { AppColor, edge, finger, radius, space } from '@/components/ui/theme';
import { $ShowToast } from '@/services/events';

/** The service takes 2,500 signs, with the sender's name, and a line's end counts twice. */
const longest = 1200;

interface InputBarProps {
  onSend: (text: string) => void;
  onFocus: () => void;
}

/** Takes the next message of a conversation. One that has been begun is still there when its writer is back. */
export function InputBar({ onSend, onFocus }: InputBarProps) {
  const { value: text, enter: setText } = useKept('', { part: 'begun' });
  const { bottom } = usePageInsets();
  const sent = useRef(0);
  const send = () => {
    if (!text.trim()) {
      // The second half of a double tap finds the field empty.
      if (Date.now() - sent.current > 500) $ShowToast({ type: 'error', text: '内容不允许未空' });
      return;
    }
    // On an iPhone the field may hold more until it is left.
    if (text.length > longest)
      return $ShowToast({ type: 'warning', text: `消息最多${longest}个字，现在有${text.length}个` });
    sent.current = Date.now();
    setText('');
    onSend(text);
  };
  return (
    <View style={[styles.bar, { paddingBottom: bottom + space.xs }]}>
      <TextInput
        value={text}
        maxLength={longest}
        aria-label="消息"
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
