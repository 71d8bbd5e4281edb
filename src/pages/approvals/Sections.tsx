/*
 * Draws the kinds of approval that a user's role gives as one accordion per section, and supplies
 * the icon and the names for a row. The role comes from the user's state and the settings of each
 * kind from the definitions, while the caller renders the row, so the grouping doesn't depend on
 * how a row looks.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Accordion } from '@/components/ui/Accordion';
import { ListMenu } from '@/components/ui/Card';
import { IconTile } from '@/components/ui/IconTile';
import { Text } from '@/components/ui/Text';
import type { ApprovalType } from '@/services/approvalTypes';
import { belongsTo } from '@/services/roleGroups';
import { useUser } from '@/services/state';
import { definitions, sections, typesIn } from './definitions';

interface SectionsProps {
  /**
   * Narrows the list further than the role does; left out, it lets every kind through.
   */
  shows?: (type: ApprovalType) => boolean;
  /** One row, with the colour of its section. */
  row: (type: ApprovalType, color: string) => ReactNode;
}

/** All kinds of approval that the user's post gives, by sections. */
export function Sections({ shows = () => true, row }: SectionsProps) {
  const { role } = useUser();
  return sections.map(({ title, color, ...section }) => {
    const open = !('by' in section) || belongsTo(section.by, role);
    const types = typesIn(title, role).filter(shows);
    // Tested after `shows` has been applied, because a section can lose its last kind there and
    // would otherwise stand as a title over an empty list.
    if (!open || !types.length) return null;
    return (
      <Accordion key={title} title={title}>
        <ListMenu style={styles.list}>{types.map((type) => row(type, color))}</ListMenu>
      </Accordion>
    );
  });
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
  list: { marginTop: 0 },
  names: { flex: 1, gap: 2 },
});
