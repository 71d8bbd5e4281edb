import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { backgroundImage } from '@/platform/backgroundImage';
import { Icon, type IconName } from './Icon';
import { AppColor, radius } from './theme';

interface IconTileProps {
  icon: IconName;
  color: string;
  size?: number;
  /** A `Badge`. */
  children?: ReactNode;
}

/** A white icon on a coloured square, which leads an entry of a menu. */
export const IconTile = ({ icon, color, size = 40, children }: IconTileProps) => (
  <View style={[styles.tile, { width: size, height: size, backgroundColor: color }]}>
    <Icon name={icon} size={Math.round(size * 0.55)} color={AppColor.ColorW} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.lg,
    ...backgroundImage('linear-gradient(135deg, rgba(0, 0, 0, 0), rgba(0, 0, 0, 0.14))'),
  },
});
