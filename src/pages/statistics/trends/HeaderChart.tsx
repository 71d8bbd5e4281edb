/*
 * Draws the course of the chosen metrics and lets the user choose others. The confirmed choice is
 * part of the request, so confirming another one asks the server anew, while the picker works on a
 * choice of its own.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chart } from '@/components/chart/Chart';
import { Card } from '@/components/ui/Card';
import { EmptyState } from '@/components/ui/EmptyState';
import { WordButton } from '@/components/ui/Press';
import { BlockTitle } from '@/components/ui/Titles';
import { useRequest } from '@/components/useRequest';
import type { TrendPeriod } from './periods';
import { firstChoice, type MetricRows, type TrendReport } from './reports';
import { requestCourse, type Course } from './requests';
import { TrendMetricPicker } from './TrendMetricPicker';

interface HeaderChartProps {
  source: NonNullable<TrendReport['source']>;
  metrics: MetricRows;
  period: TrendPeriod;
}

const waiting: Course['chart'] = { type: 'ZheXian' };

/** How one or two of the metrics have gone up to now, whichever period's figures stand above. */
export function HeaderChart({ source, metrics, period: { action } }: HeaderChartProps) {
  // Starts with the first metric of each of the first two rows. For `Week_Sales_Manager` these are
  // 销售额 and 利润, both of weight 3, so they share one scale.
  const [field, setField] = useState(() => firstChoice(metrics));
  const [isOpen, setIsOpen] = useState(false);
  // Taps in the picker gather here and reach `field` only on confirming, so a tap by itself starts
  // no request.
  const [pending, setPending] = useState(field);
  const request = useCallback(
    () => requestCourse(field, { Page: source, Action: action }),
    [field, source, action],
  );
  const { content, retry } = useRequest(request);
  return (
    <Card>
      <BlockTitle title="趋势">
        <WordButton inline title="筛选" icon="ion/chevron-down" onPress={() => setIsOpen(true)} />
      </BlockTitle>
      <View style={styles.chart}>
        {retry ? (
          <EmptyState onPress={retry} />
        ) : (
          <Chart chart={content?.chart ?? waiting} rows={content?.rows} height={height} />
        )}
      </View>
      {isOpen && (
        <TrendMetricPicker
          metrics={metrics}
          chosen={pending}
          onChange={setPending}
          onClose={() => setIsOpen(false)}
          onConfirm={() => {
            // The heavier metric must come first, since `requestCourse` puts the first on the main
            // scale: 订单数 (2) and then 销售额 (3) become 销售额, 订单数. The copy is needed because `sort`
            // changes its array, and `pending` is state.
            setField([...pending].sort((one, other) => (other.weight ?? 0) - (one.weight ?? 0)));
            setIsOpen(false);
          }}
        />
      )}
    </Card>
  );
}

const height = 260;

const styles = StyleSheet.create({ chart: { height } });
