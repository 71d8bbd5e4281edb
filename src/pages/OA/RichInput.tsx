import { useState } from 'react';
import { View } from 'react-native';
import { WordButton } from '@/components/ui/Press';
import { showAlert } from '@/platform/alert';
import { RichText } from '@/platform/RichText';
import { asHtml } from './storedText';
import { StoredHtml } from './StoredHtml';

interface RichInputProps {
  value: string;
  placeholder: string;
  onChange: (text: string) => void;
}

/** The editor takes a break in a paragraph for an empty line, and one in a division for the end of a line. */
function inLines(html: string): string {
  const lines = html.replace(/<p\b[^>]*>(.*?)<\/p>/gis, (paragraph, content: string) =>
    /<br\b/i.test(content) ? `<div>${content}</div>` : paragraph,
  );
  // It knows its own texts by their first tag, and an iPhone's shows others that are very short with their tags.
  return lines === html && html.startsWith('<html>') ? html : `<div>${lines}</div>`;
}

/** Takes a text with formats. As long as nobody changes it, it stays as it was stored. */
export function RichInput({ value, placeholder, onChange }: RichInputProps) {
  const [opened] = useState(value);
  // The editor knows no tables: their cells would become lines.
  const [isShown, setIsShown] = useState(() => /<table\b/i.test(opened));
  if (isShown) {
    const ask = () =>
      showAlert('编辑内容', '内容中有表格，编辑后表格会变成普通文字。确定编辑吗？', [
        { text: '取消', style: 'cancel' },
        { text: '编辑', onPress: () => setIsShown(false) },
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
      start={opened && inLines(asHtml(opened))}
      placeholder={placeholder}
      onChange={(html = opened) => onChange(html)}
    />
  );
}
