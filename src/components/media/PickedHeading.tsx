import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Text } from '../ui/Text';
import { AppColor, fontSizeMap } from '../ui/theme';

interface PickedHeadingProps {
  heading: string;
  limit: number;
  count: number;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/** How many may be picked, and how many are. */
export function PickedHeading({ heading, limit, count, style, titleStyle }: PickedHeadingProps) {
  return (
    <View style={[styles.row, style]}>
      <Text style={[styles.text, titleStyle]}>{heading}</Text>
      <Text style={[styles.text, titleStyle]}>{`${count}/${limit}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  text: { fontSize: fontSizeMap.sm, color: AppColor.Color6 },
});
