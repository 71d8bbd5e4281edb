import { useState } from 'react';
import { View } from 'react-native';
import { WordButton } from '@/components/ui/Press';
import { showAlert } from '@/platform/alert';
import { preparePastes } from '@/platform/editedText';
import { RichText } from '@/platform/RichText';
import { editable, isEditors } from './editable';
import { StoredHtml } from './StoredHtml';

// Words without a tag that closes would pass for a plain text.
preparePastes((html, plain) => (isEditors(html) ? html : editable(`<div>${html}</div>`, plain).html));

interface RichInputProps {
  value: string;
  placeholder: string;
  onChange: (text: string) => void;
}

/** Takes a text with formats. As long as nobody changes it, it stays as it was stored. */
export function RichInput({ value, placeholder, onChange }: RichInputProps) {
  const [opened] = useState(value);
  const [{ html: start, isWhole }] = useState(() => editable(opened));
  const [asked, setAsked] = useState(false);
  if (!isWhole && !asked) {
    const ask = () =>
      showAlert('编辑内容', '内容中有编辑器不支持的格式，编辑后会改变或丢失。确定编辑吗？', [
        { text: '取消', style: 'cancel' },
        { text: '编辑', onPress: () => setAsked(true) },
      ]);
    return (
      <View>
        <StoredHtml text={opened} />
        <WordButton title="编辑内容" onPress={ask} />
      </View>
    );
  }
  return (
    <RichText
      start={opened && start}
      placeholder={placeholder}
      onChange={(html = opened) => onChange(html)}
    />
  );
}
