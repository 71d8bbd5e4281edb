import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Text } from '../ui/Text';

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
      <Text kind="label" style={titleStyle}>
        {heading}
      </Text>
      <Text kind="label" style={titleStyle}>{`${count}/${limit}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
});
