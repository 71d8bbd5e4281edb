import { StyleSheet } from 'react-native';
import { Text } from './ui/Text';
import { space } from './ui/theme';

export default function AddForm() {
  return <Text style={styles.text}>AddForm</Text>;
}

const styles = StyleSheet.create({ text: { padding: space.lg } });
