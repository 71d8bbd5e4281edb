import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text';
import { AppColor } from '@/components/ui/theme';

/** Stands for somebody of whom there is no picture. */
export const Portrait = ({ name, size }: { name: string; size: number }) => (
  <View aria-hidden style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
    <Text tone="deepBlue" style={{ fontSize: size / 2.5 }}>
      {name[0]}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: AppColor.MianColor2 },
});
