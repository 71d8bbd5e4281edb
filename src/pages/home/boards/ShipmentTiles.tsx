import { StyleSheet, View } from 'react-native';
import { HeaderChild, type FigureTile } from '@/components/figures/tiles';
import { Retry } from '@/components/ui/Retry';
import { useRequest } from '@/components/useRequest';
import { ask } from '@/services/ask';
import { DaPanActionName, shipped, type PeriodCode } from '@/services/dashboards';

const periods: PeriodCode[] = ['Day', 'Week', 'Month'];

type Answer = Record<'ChuHuoDan' | 'ChuHuoDan2' | 'ChuHuoDan_Pre', string>;

const load = () => Promise.all(periods.map((action) => ask<Answer>(shipped.path(action))));

/** What has left the house today, this week and this month. */
export function ShipmentTiles() {
  const { content, retry } = useRequest(load);
  if (retry) return <Retry onRetry={retry} />;
  return (
    <View style={styles.row}>
      {periods.map((action, place) => {
        const answer = content?.[place];
        const tile: FigureTile = {
          title: DaPanActionName[action] + shipped.name,
          The: answer?.ChuHuoDan,
          last: answer?.ChuHuoDan2,
          diff: answer?.ChuHuoDan_Pre,
        };
        return <HeaderChild key={action} item={tile} />;
      })}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'space-evenly' } });
