import { Pressable, StyleSheet } from 'react-native';
import { Text } from '@/components/ui/Text';
import { edge } from '@/components/ui/theme';
import { openPage } from '@/services/navigation';
import type { HelpTopic } from './topics';

/** A topic in a list; a tap opens its article. */
export function TopicRow({ topic: { key, title } }: { topic: HelpTopic }) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => openPage('HelpDetails', { key, name: title })}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Text kind="title">{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({ row: { paddingVertical: edge.inside }, pressed: { opacity: 0.6 } });
