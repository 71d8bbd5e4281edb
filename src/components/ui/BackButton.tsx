import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet } from 'react-native';
import { Icon } from './Icon';
import { space } from './theme';

/** Leads out of a page, at the left of its header. */
export function BackButton({ color }: { color?: string }) {
  const navigation = useNavigation();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="返回"
      hitSlop={space.sm}
      onPress={() => navigation.goBack()}
      style={styles.button}
    >
      <Icon name="ion/chevron-back" size={26} color={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ button: { marginLeft: space.sm, padding: space.xs } });
