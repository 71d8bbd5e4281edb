/*
 * Draws a pressable title bar and, below it, the children as long as the block is unfolded.
 */
import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from './Icon';
import { Text } from './Text';
import { AppColor, edge, finger, space } from './theme';

/** A block that folds away under its title. */
export function Accordion({ title, children }: { title: string; children: ReactNode }) {
  // Begins unfolded. The state lives here alone, so a parent can neither read nor set it, and a
  // remount unfolds the block again.
  const [folded, setFolded] = useState(false);
  // Folding unmounts the children rather than hiding them: state they hold themselves is lost, and
  // their effects run anew on unfolding.
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        aria-expanded={!folded}
        onPress={() => setFolded(!folded)}
        style={({ pressed }) => [styles.banner, pressed && styles.pressed]}
      >
        <Text kind="blockTitle">{title}</Text>
        <Icon name={folded ? 'ion/chevron-down' : 'ion/chevron-up'} color={AppColor.Color6} />
      </Pressable>
      {!folded && children}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: finger,
    marginTop: space.sm,
    paddingHorizontal: edge.text,
  },
  pressed: { opacity: 0.8 },
});
