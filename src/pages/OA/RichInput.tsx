import { useState } from 'react';
import { View } from 'react-native';
import { WordButton } from '@/components/ui/Press';
import { showAlert } from '@/platform/alert';
import { RichText } from '@/platform/RichText';
import { asHtml, isHtml } from './storedText';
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

/** What the editor can't keep. */
const losses = [
  [/<table\b/i, '内容中有表格，编辑后表格会变成普通文字。'],
  [/<su[bp]\b|vertical-align:\s*su[bp]/i, '内容中有上标或下标，编辑后会变成普通文字。'],
  [/<(video|audio|iframe|embed|object|svg|math|input)\b/i, '内容中有视频等嵌入的内容，编辑后会丢失。'],
  [/<ol\b[^<>]*\sstart=|<li\b(?:(?!<\/?li\b)[^])*?<(br|ol|ul)\b/i, '编辑后列表的层级和编号会改变。'],
  [/<(hr|font|mark|center|xmp)\b|<(?!span)\w+\s[^<>]*color:/i, '编辑后颜色、分隔线等部分格式会丢失。'],
] as const;

const lossesOf = (text: string) =>
  isHtml(text) ? losses.map(([mark, loss]) => (mark.test(text) ? loss : '')).join('') : '';

/** Takes a text with formats. As long as nobody changes it, it stays as it was stored. */
export function RichInput({ value, placeholder, onChange }: RichInputProps) {
  const [opened] = useState(value);
  const [unasked, setUnasked] = useState(() => lossesOf(opened));
  if (unasked) {
    const ask = () =>
      showAlert('编辑内容', `${unasked}确定编辑吗？`, [
        { text: '取消', style: 'cancel' },
        { text: '编辑', onPress: () => setUnasked('') },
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
