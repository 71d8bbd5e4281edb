import { StyleSheet, View } from 'react-native';
import { Text } from '../ui/Text';

interface PickedHeadingProps {
  heading: string;
  limit: number;
  count: number;
}

/** How many may be picked, and how many are. */
export function PickedHeading({ heading, limit, count }: PickedHeadingProps) {
  return (
    <View style={styles.row}>
      <Text kind="label">{heading}</Text>
      <Text kind="label">{`${count}/${limit}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
});
