import { StyleSheet, View } from 'react-native';
import { Waiting } from './ui/Waiting';

/** Stands in for a page that is still to come. */
export const PageLoading = () => (
  <View style={styles.page}>
    <Waiting />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
