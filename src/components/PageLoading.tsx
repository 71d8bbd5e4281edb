import { StyleSheet, View } from 'react-native';
import { Text } from './ui/Text';
import { useLate } from './useLate';

/** Stands in for a page that is still to come. */
export function PageLoading() {
  return <View style={styles.page}>{useLate() && <Text tone="hint">loading</Text>}</View>;
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
