import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from './ui/Text';

/** Stands in for a page that is still to come. It speaks after a moment only, so that it doesn't flash. */
export function PageLoading() {
  const [late, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setLate, 300, true);
    return () => clearTimeout(timer);
  }, []);
  return <View style={styles.page}>{late && <Text tone="hint">loading</Text>}</View>;
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
