import { StyleSheet, View } from 'react-native';
import { FadeIn } from './ui/FadeIn';
import { Text } from './ui/Text';

/** Stands in for a page whose code is still loading; it shows after a moment only, so that it doesn't flash. */
export function PageLoading() {
  return (
    <View style={styles.page}>
      <FadeIn delay={300}>
        <Text kind="label">loading</Text>
      </FadeIn>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
