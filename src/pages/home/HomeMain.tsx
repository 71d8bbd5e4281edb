import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text';
import { AppColor, fontSizeMap, radius, space } from '@/components/ui/theme';

export default function HomeMain() {
  return (
    <View style={styles.card}>
      <Text style={styles.title}>首页</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    margin: space.md,
    borderRadius: radius.lg,
    backgroundColor: AppColor.ColorW,
  },
  title: { fontSize: fontSizeMap.lg, fontWeight: 'bold' },
});
