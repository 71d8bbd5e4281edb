import AntDesign from '@expo/vector-icons/AntDesign';
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type { ComponentProps } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { AppColor } from './theme';

const families = { ant: AntDesign, ion: Ionicons, material: MaterialCommunityIcons };

type Glyph<Family extends keyof typeof families> =
  `${Family}/${Extract<ComponentProps<(typeof families)[Family]>['name'], string>}`;

/** Family and glyph, as "ion/home". */
export type IconName = Glyph<'ant'> | Glyph<'ion'> | Glyph<'material'>;

export interface IconProps {
  name: IconName;
  size?: number;
  color?: string;
  style?: StyleProp<TextStyle>;
}

export function Icon({ name, size = 20, color = AppColor.ColorB, style }: IconProps) {
  const [family, glyph] = name.split('/') as [keyof typeof families, never];
  const Family = families[family];
  return <Family aria-hidden name={glyph} size={size} color={color} style={style} allowFontScaling={false} />;
}
