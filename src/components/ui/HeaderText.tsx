import { Pressable, type PressableProps } from 'react-native';
import { Text } from './Text';
import { AppColor, fontSizeMap, space } from './theme';

interface HeaderTextProps extends PressableProps {
  text: string;
  /** In the main blue. */
  isMain?: boolean;
}

/** A word in a page's header that is pressed like a button. */
export const HeaderText = ({ text, isMain = false, ...props }: HeaderTextProps) => (
  <Pressable accessibilityRole="button" hitSlop={space.md} {...props}>
    <Text style={{ fontSize: fontSizeMap.md, color: isMain ? AppColor.MianColor : AppColor.ColorB }}>
      {text}
    </Text>
  </Pressable>
);
