import { StyleSheet, type TextProps, type TextStyle } from 'react-native';
import { Text } from '../../ui/Text';
import { AppColor, fontSizeMap, getFontSize, type FontSize } from '../../ui/theme';

interface HighlightTextProps extends Pick<TextProps, 'numberOfLines' | 'ellipsizeMode'> {
  text?: string;
  keyword?: string;
  highlightColor?: string;
  maxWidth?: TextStyle['maxWidth'];
  fontWeight?: TextStyle['fontWeight'];
  fontSize?: FontSize;
}

/** The text cut at every occurrence of the keyword, in either case. Each second run is one. */
export const runsOf = (text: string, keyword: string): string[] =>
  keyword ? text.split(new RegExp(`(${keyword.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')})`, 'i')) : [text];

/** A text in which a searched keyword is marked. */
export function HighlightText({
  text,
  keyword = '',
  highlightColor = AppColor.colorRed,
  maxWidth,
  fontWeight = 'normal',
  fontSize = 'md',
  ...cut
}: HighlightTextProps) {
  if (!text) return null;
  const size = getFontSize(fontSize);
  const own = size !== usual.fontSize && { fontSize: size, lineHeight: Math.round(size * 1.4) };
  return (
    <Text
      {...cut}
      style={[
        styles.text,
        fontWeight === 'bold' ? styles.bold : { fontWeight },
        own,
        maxWidth !== undefined && { maxWidth },
      ]}
    >
      {runsOf(text, keyword.trim()).map((run, index) =>
        index % 2 ? (
          <Text key={index} style={{ color: highlightColor, fontWeight: 'bold', fontSize: size }}>
            {run}
          </Text>
        ) : (
          run
        ),
      )}
    </Text>
  );
}

const usual = { fontSize: fontSizeMap.md, lineHeight: Math.round(fontSizeMap.md * 1.4) };
const styles = StyleSheet.create({ text: { ...usual, flexShrink: 1 }, bold: { fontWeight: 'bold' } });
