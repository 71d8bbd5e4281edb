import { createContext, use, type ComponentProps, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Btn } from '@/components/ui/Btn';
import { Tag } from '@/components/ui/Tag';
import { Text } from '@/components/ui/Text';
import { radius, space } from '@/components/ui/theme';
import { hold, useRead, type Held } from '@/platform/held';
import { showError } from '@/services/constants';

export interface Part {
  PENO: string;
  /** In which way it can stand in for another. */
  type: string;
  Brand: string;
}

/** The numbers of the parts that are marked to be compared. */
export const Compared = createContext<Held<readonly string[]>>(hold<readonly string[]>([]));

export const toggled = (list: readonly string[], entry: string) =>
  list.includes(entry) ? list.filter((other) => other !== entry) : [...list, entry];

/** Parts have no page yet. */
export const openPart = () => showError();

interface PartRowProps {
  part: Part;
  tone: ComponentProps<typeof Tag>['tone'];
  /** At the right. */
  children: ReactNode;
}

export const PartRow = ({ part: { PENO, type, Brand }, tone, children }: PartRowProps) => (
  <View style={styles.part}>
    <View style={styles.about}>
      <View style={styles.name}>
        <Text kind="title">{PENO}</Text>
        <Tag outlined tone={tone} text={type} />
      </View>
      <Text kind="label">{Brand}</Text>
    </View>
    {children}
  </View>
);

/** A part that can stand in for another, and whether it is to be compared. */
export function Alternative({ part }: { part: Part }) {
  const { PENO } = part;
  const compared = use(Compared);
  const isCompared = useRead(compared, (numbers) => numbers.includes(PENO));
  return (
    <Pressable onPress={openPart} style={({ pressed }) => pressed && styles.pressed}>
      <PartRow part={part} tone="green">
        <Btn
          quiet={!isCompared}
          title="+ 对比"
          onPress={() => compared.set(toggled(compared.value, PENO))}
          btnStyle={styles.compare}
        />
      </PartRow>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  part: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  about: { flex: 1, gap: space.xs },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  pressed: { opacity: 0.7 },
  compare: { marginTop: 0, paddingHorizontal: space.lg, borderRadius: radius.pill },
});
