import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text';

/** A colleague, by the given name. */
export const GivenName = ({ Name, size }: { Name: string; size: number }) => (
  <View aria-hidden style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
    <Text tone="white" style={{ fontSize: size * 0.36 }}>
      {Name.slice(1).slice(-2)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#24776a' },
});
