import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/ui/Card';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { space } from '@/components/ui/theme';
import { useRequest } from '../useRequest';
import type { FigureRow } from './figureRows';
import { FigureTitle } from './FigureTitle';
import { LineProgress, SingleLineProgress } from './LineProgress';
import { MiniTable, type MiniColumn } from './MiniTable';

export interface RankingCardProps {
  title: string;
  /** Gives rows with `name`, `amount`, and `profit` where there are two bars. Keep it the same from one drawing to the next. */
  request: () => Promise<FigureRow[]>;
  columns: readonly MiniColumn[];
  /** One bar for each row, of this colour, in place of two. */
  color?: string;
  onPress?: (row: FigureRow) => void;
}

const barred = 5;

/** The first of a ranking as bars, over a table of more. */
export function RankingCard({ title, request, columns, color, onPress }: RankingCardProps) {
  const { content, retry } = useRequest(request);
  const first = content?.slice(0, barred) ?? [];
  return (
    <Card>
      <FigureTitle title={title} />
      {content?.length ? (
        <View style={styles.blocks}>
          <View>
            {color ? (
              <SingleLineProgress data={first} mainColor={color} />
            ) : (
              <LineProgress
                data={first}
                names={columns.slice(1, 3).map(({ name }) => name)}
                onPress={onPress}
              />
            )}
          </View>
          <MiniTable columns={columns} rows={content} fileName={title} />
        </View>
      ) : (
        <View style={styles.place}>
          <LoadingPlaceholder isEmpty={content !== undefined} onRetry={retry} />
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ place: { height: 200 }, blocks: { gap: space.md } });
