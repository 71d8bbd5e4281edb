import { StyleSheet, View } from 'react-native';
import { Btn } from '@/components/ui/Btn';
import { Icon, type IconName } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, fontSizeMap, radius, space } from '@/components/ui/theme';

interface NoticeProps {
  icon: IconName;
  text: string;
  detail?: string;
  action?: string;
  onPress?: () => void;
}

/** Fills the place of a web page that doesn't show here. */
export function Notice({ icon, text, detail, action, onPress }: NoticeProps) {
  return (
    <View style={styles.page}>
      <Icon name={icon} size={56} color={AppColor.placeholderGrey} />
      <Text style={styles.text}>{text}</Text>
      {detail && <Text style={styles.detail}>{detail}</Text>}
      {action && <Btn title={action} onPress={onPress} btnStyle={styles.button} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    ...(StyleSheet.absoluteFill as object),
    alignItems: 'center',
    paddingTop: '35%',
    paddingHorizontal: space.xl,
    backgroundColor: AppColor.MainGrey,
  },
  text: { marginTop: space.lg, textAlign: 'center', fontSize: fontSizeMap.md },
  detail: { marginTop: space.xs, textAlign: 'center', color: AppColor.ColorGrey },
  button: { marginTop: space.xl, paddingHorizontal: 32, borderRadius: radius.pill },
});
