import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { RowCard } from '@/components/list/cards/parts';
import { TabList, type CardProps } from '@/components/list/TabList';
import { usePages } from '@/components/list/usePages';
import { IconButton } from '@/components/ui/Press';
import { AppColor, edge, radius, space } from '@/components/ui/theme';
import { useOpen } from '@/components/useOpen';
import { Alternative, openPart, PartRow, type Part } from './PartRow';

interface PartGroup extends Part {
  /** What can stand in for it. */
  simlar: readonly Part[];
}

/** Parts, and under each what can stand in for it. */
export function MarketList({ groups }: { groups: readonly PartGroup[] }) {
  const request = useCallback(async () => ({ total: groups.length, rows: groups }), [groups]);
  return <TabList pages={usePages<PartGroup>(request, { changes: [] })} card={GroupCard} />;
}

function GroupCard({ row }: CardProps<PartGroup>) {
  const { isOpen, onToggle } = useOpen();
  return (
    <RowCard holdsButtons onPress={openPart}>
      <PartRow part={row} tone="blue">
        <IconButton
          icon={isOpen ? 'ion/chevron-up' : 'ion/chevron-down'}
          label={`${row.PENO}的替代型号`}
          aria-expanded={isOpen}
          onPress={onToggle}
        />
      </PartRow>
      {isOpen && (
        <View style={styles.alternatives}>
          {row.simlar.map((part) => (
            <Alternative key={part.PENO} part={part} />
          ))}
        </View>
      )}
    </RowCard>
  );
}

const styles = StyleSheet.create({
  alternatives: {
    gap: space.md,
    padding: edge.card,
    borderRadius: radius.md,
    backgroundColor: AppColor.MainGrey,
  },
});
