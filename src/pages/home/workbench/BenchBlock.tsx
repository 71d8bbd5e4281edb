/*
 * Draws one workbench section as a card, with its title above a wrapping grid of entries. Each
 * entry looks up its count by page path, and a press opens that page with the entry's params. The
 * measured height goes back to the parent through `onHeight` at every layout event.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Badge } from '@/components/ui/Badge';
import { Card } from '@/components/ui/Card';
import { IconTile } from '@/components/ui/IconTile';
import { Text } from '@/components/ui/Text';
import { BlockTitle } from '@/components/ui/Titles';
import { edge, space } from '@/components/ui/theme';
import { openStackPage } from '@/services/navigation';
import type { BenchMenuItem, BenchSection } from './benchList';

interface BenchBlockProps {
  section: BenchSection;
  /** Numbers over entries, by their page. */
  waiting?: Readonly<Record<string, number>>;
  onHeight: (height: number) => void;
}

/**
 * Entries that share a path also share a count, and a path absent from `waiting`, or no `waiting`
 * at all, counts as 0.
 */
export function BenchBlock({ section: { key, color, data }, waiting, onHeight }: BenchBlockProps) {
  return (
    <View onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}>
      <Card style={styles.card}>
        <View style={styles.title}>
          <BlockTitle title={key} />
        </View>
        <View style={styles.entries}>
          {data.map((item) => (
            <Entry key={item.name} item={item} color={color} count={waiting?.[item.path] ?? 0} />
          ))}
        </View>
      </Card>
    </View>
  );
}

/**
 * `memo` compares the three props shallowly, so new numbers redraw just the entries whose count
 * changed. That works as long as `item` remains the same object between renders.
 */
const Entry = memo(function Entry({
  item,
  color,
  count,
}: {
  item: BenchMenuItem;
  color: string;
  count: number;
}) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => openStackPage({ name: item.path, params: item.params })}
      style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
    >
      <IconTile icon={item.icon} color={color}>
        <Badge count={String(count)} />
      </IconTile>
      <Text numberOfLines={1}>{item.name}</Text>
    </Pressable>
  );
});

/**
 * A width of 25% puts four entries in a row; seven entries fill one row and three places of the
 * next.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: 0, paddingBottom: 0 },
  title: { paddingHorizontal: edge.inside },
  entries: { flexDirection: 'row', flexWrap: 'wrap' },
  entry: { width: '25%', alignItems: 'center', gap: space.sm, paddingVertical: space.md },
  pressed: { opacity: 0.6 },
});
