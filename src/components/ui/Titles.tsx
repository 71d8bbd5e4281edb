import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from './Text';
import { edge, space } from './theme';

interface BlockTitleProps {
  title: string;
  /** Stands at the right, on the same line. */
  children?: ReactNode;
}

/** Names a block of a page or of a card. */
export const BlockTitle = ({ title, children }: BlockTitleProps) => (
  <View style={styles.block}>
    <Text kind="blockTitle" role="heading" numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

/** Says quietly what the card under it holds. It stands on the grey, over the card's own texts. */
export const Caption = ({ title }: { title: string }) => (
  <Text kind="label" role="heading" style={styles.caption}>
    {title}
  </Text>
);

const styles = StyleSheet.create({
  block: { flexDirection: 'row', alignItems: 'center', gap: space.sm, minHeight: 24, marginBottom: space.sm },
  title: { flex: 1 },
  caption: { marginTop: space.xl, marginHorizontal: edge.text },
});
