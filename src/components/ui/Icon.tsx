import type AntDesign from '@expo/vector-icons/AntDesign';
import type Ionicons from '@expo/vector-icons/Ionicons';
import type MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { memo } from 'react';
import { Path, Svg } from '@/platform/svg';
import { AppColor } from './theme';

type Named<
  Family extends string,
  Icons extends { glyphMap: object },
> = `${Family}/${Extract<keyof Icons['glyphMap'], string>}`;

/** Family and glyph, as "ion/home". The build puts the outline in its place: what arrives here can be drawn. */
export type IconName =
  | Named<'ant', typeof AntDesign>
  | Named<'ion', typeof Ionicons>
  | Named<'material', typeof MaterialCommunityIcons>;

interface IconProps {
  name: IconName;
  size?: number;
  color?: string;
}

export const Icon = memo(function Icon({ name, size = 20, color = AppColor.ColorB }: IconProps) {
  return (
    <Svg aria-hidden viewBox="0 0 512 512" width={size} height={size} style={styles.icon}>
      <Path d={name} fill={color} />
    </Svg>
  );
});

const styles = { icon: { flexShrink: 0 } };
