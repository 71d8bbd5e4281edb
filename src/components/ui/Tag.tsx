import { StyleSheet } from 'react-native';
import { Text } from './Text';
import { AppColor, ink, radius } from './theme';

const looks = {
  blue: { color: ink.deepBlue, backgroundColor: AppColor.MianColor2 },
  quiet: { color: ink.quiet, backgroundColor: AppColor.LightGreyBackground },
  green: { color: ink.green, backgroundColor: 'rgba(7,193,96,.12)' },
  red: { color: '#c40000', backgroundColor: AppColor.LightRed },
  orange: { color: ink.orange, backgroundColor: 'rgba(225,165,78,.16)' },
};

interface TagProps {
  text: string;
  tone?: keyof typeof looks;
  outlined?: boolean;
}

/** A state in a word: "已审核", "默认". */
export const Tag = ({ text, tone = 'blue', outlined = false }: TagProps) => (
  <Text
    kind="note"
    numberOfLines={1}
    style={[
      styles.tag,
      looks[tone],
      outlined && styles.outlined,
      outlined && { borderColor: looks[tone].color },
    ]}
  >
    {text}
  </Text>
);

const styles = StyleSheet.create({
  tag: {
    flexShrink: 0,
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: radius.sm,
    overflow: 'hidden',
  },
  outlined: { paddingHorizontal: 5, paddingVertical: 0, borderWidth: 1, backgroundColor: AppColor.TP },
});
