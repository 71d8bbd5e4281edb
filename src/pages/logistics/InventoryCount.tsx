import { StyleSheet } from 'react-native';
import { Text } from '@/components/ui/Text';
import { space } from '@/components/ui/theme';

/** Stands where stock will be counted. */
export default function InventoryCount() {
  return <Text style={styles.text}>index</Text>;
}

const styles = StyleSheet.create({ text: { padding: space.lg } });
