/*
 * Lays out the cards of one board in a wrapping grid. The name of the current route picks the
 * board, so the same component can serve several routes. A press opens 'CusTable' with the board
 * and the card's name, the two keys by which BoardTable looks up a card.
 */
import { useRoute } from '@react-navigation/native';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { Icon } from '@/components/ui/Icon';
import { usePageInsets } from '@/components/ui/pageInsets';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, radius, space } from '@/components/ui/theme';
import { openPage } from '@/services/navigation';
import type { PartyProps } from './party';

/** The lists of one board as cards. */
export default function Board({ party }: PartyProps) {
  // Must be a key of `party.boards`, since the lookup below has no fallback.
  const { name: board } = useRoute();
  const { bottom } = usePageInsets();
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={[styles.cards, { paddingBottom: bottom + edge.card }]}
    >
      {party.boards[board].map(({ name, icon }) => (
        <Pressable
          key={name}
          accessibilityRole="button"
          onPress={() => openPage('CusTable', { board, name })}
          style={({ pressed }) => [styles.card, pressed && styles.pressed]}
        >
          <Text kind="blockTitle" style={styles.name}>
            {name}
          </Text>
          <Icon name={icon} size={24} color="rgb(246,152,74)" />
        </Pressable>
      ))}
    </ScrollView>
  );
}

/**
 * Two cards of 45% fit in a row and grow to fill it; a third would need 135% and wraps. The
 * `maxWidth` of 49% keeps a single card in the last row from growing across the whole width.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: AppColor.MainGrey },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: edge.card, padding: edge.card },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    // Two side by side.
    flexBasis: '45%',
    flexGrow: 1,
    maxWidth: '49%',
    height: 70,
    paddingHorizontal: edge.inside,
    borderRadius: radius.lg,
    backgroundColor: AppColor.ColorW,
  },
  pressed: { opacity: 0.7 },
  name: { flex: 1 },
});
