import { StyleSheet, View } from 'react-native';
import { Text } from './Text';
import { AppColor } from './theme';

interface PortraitProps {
  name: string;
  size?: number;
  /** Two signs, without the family name, in place of the first one. */
  given?: boolean;
}

/** Stands for somebody of whom there is no picture. */
export const Portrait = ({ name, size = 40, given = false }: PortraitProps) => (
  <View aria-hidden style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
    <Text tone="deepBlue" style={{ fontSize: size / (given ? 2.8 : 2.5) }}>
      {given ? name.slice(1).slice(-2) : name[0]}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: AppColor.MianColor2 },
});
