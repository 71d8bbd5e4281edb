import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ListMenu } from '@/components/ui/Card';
import { Icon } from '@/components/ui/Icon';
import { IconTile } from '@/components/ui/IconTile';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, finger, space } from '@/components/ui/theme';
import type { ApprovalType } from '@/services/approvalTypes';
import { useUser } from '@/services/state';
import { definitions, sections, typesIn } from './definitions';

interface SectionsProps {
  shows?: (type: ApprovalType) => boolean;
  /** One row, with the colour of its section. */
  row: (type: ApprovalType, color: string) => ReactNode;
}

/** All kinds of approval that the user's post gives, by sections. */
export function Sections({ shows = () => true, row }: SectionsProps) {
  const { role } = useUser();
  return sections.map(({ title, color, ...section }) => {
    const open = !('by' in section) || section.by.some((other) => other === role);
    const types = typesIn(title, role).filter(shows);
    if (!open || !types.length) return null;
    return (
      <ReviewAccordion key={title} title={title}>
        <ListMenu style={styles.list}>{types.map((type) => row(type, color))}</ListMenu>
      </ReviewAccordion>
    );
  });
}

/** A block that folds away under its title. */
export function ReviewAccordion({ title, children }: { title: string; children: ReactNode }) {
  const [folded, setFolded] = useState(false);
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

interface TypeIconProps {
  type: ApprovalType;
  color: string;
  children?: ReactNode;
}

export const TypeIcon = ({ type, color, children }: TypeIconProps) => (
  <IconTile icon={definitions[type.BillPage].icon} color={color} size={36}>
    {children}
  </IconTile>
);

export function TypeNames({ type }: { type: ApprovalType }) {
  const { subTitle } = definitions[type.BillPage];
  return (
    <View style={styles.names}>
      <Text kind="title">{type.name}</Text>
      {subTitle && <Text kind="note">{subTitle}</Text>}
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
  list: { marginTop: 0 },
  names: { flex: 1, gap: 2 },
});
