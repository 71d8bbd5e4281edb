import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/ui/Card';
import { Icon } from '@/components/ui/Icon';
import { EmptyState } from '@/components/ui/EmptyState';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, ink, space } from '@/components/ui/theme';
import { windowWidth } from '@/platform/windowWidth';
import { dashedRule } from './FigureTitle';
import { fittingSize } from '@/components/ui/textWidth';
import { FormatPre } from './tiles';

export interface SummaryTile {
  title: string;
  /** As it is to be read. */
  count: string;
  /** The figure itself is a change, this way. */
  trend?: 'up' | 'down';
  /** How far it has moved. */
  compare?: unknown;
}

interface SummaryPanelProps {
  title: string;
  /** The period. */
  note?: string;
  tiles: readonly SummaryTile[];
  /** Nothing has come; this reads the figures again. */
  retry?: () => void;
}

/** Of a tile. */
const room = (windowWidth - 2 * (edge.card + edge.inside)) / 3 - space.sm;

/** The key figures of a page, three in a row. */
export const SummaryPanel = ({ title, note, tiles, retry }: SummaryPanelProps) => (
  <Card>
    <View style={styles.head}>
      <Icon name="ion/calculator-outline" size={18} color={AppColor.MianColor} />
      <Text kind="blockTitle" role="heading">
        {title}
      </Text>
      {note && (
        <Text kind="note" style={styles.note}>
          {note}
        </Text>
      )}
    </View>
    {retry ? <EmptyState onPress={retry} /> : <Tiles tiles={tiles} />}
  </Card>
);

function Tiles({ tiles }: Pick<SummaryPanelProps, 'tiles'>) {
  const fontSize = fittingSize(
    tiles.map(({ count }) => count),
    room,
    16,
  );
  return (
    <View style={styles.tiles}>
      {tiles.map(({ title: name, count, trend, ...tile }, place) => (
        <View key={place} style={styles.tile}>
          <Text kind="note">{name}</Text>
          <View style={styles.figure}>
            <Text strong numberOfLines={1} tone={trend && trends[trend]} style={[styles.count, { fontSize }]}>
              {count}
            </Text>
            {trend && (
              <Icon
                name={trend === 'up' ? 'ion/caret-up' : 'ion/caret-down'}
                size={12}
                color={ink[trends[trend]]}
              />
            )}
          </View>
          {'compare' in tile && <FormatPre value={tile.compare} />}
        </View>
      ))}
    </View>
  );
}

const trends = { up: 'red', down: 'green' } as const;

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.sm,
    rowGap: space.xs,
    paddingBottom: edge.inside,
    ...dashedRule,
  },
  // On small phones a period needs a line of its own.
  note: { flexGrow: 1, textAlign: 'right' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.lg, paddingTop: edge.inside },
  tile: { width: '33.3%', alignItems: 'center', justifyContent: 'flex-end', gap: space.xs },
  figure: { flexDirection: 'row', alignItems: 'center', gap: 2, maxWidth: '100%' },
  count: { flexShrink: 1, lineHeight: 22 },
});
