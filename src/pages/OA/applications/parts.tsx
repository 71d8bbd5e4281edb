import { StyleSheet, View } from 'react-native';
import { Portrait } from '@/components/ui/Portrait';
import { Tag } from '@/components/ui/Tag';
import { Text } from '@/components/ui/Text';
import { space } from '@/components/ui/theme';
import type { ApplicationRecord } from './samples';

const tones = { 审批中: 'blue', 已拒绝: 'red', 已通过: 'green' } as const;

export const State = ({ application: { reviewType } }: { application: ApplicationRecord }) => (
  <Tag text={reviewType} tone={tones[reviewType]} />
);

/** A colleague, and at the right what is said about him. */
export const Person = ({ Name, note, size = 28 }: { Name: string; note?: string; size?: number }) => (
  <View style={styles.person}>
    <Portrait given name={Name} size={size} />
    <Text numberOfLines={1} style={styles.name}>
      {Name}
    </Text>
    {note && <Text kind="note">{note}</Text>}
  </View>
);

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  name: { flex: 1 },
});
