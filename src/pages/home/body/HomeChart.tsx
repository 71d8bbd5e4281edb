/*
 * Draws the two charts of one analysis at a time and lets chips switch between the analyses.
 * HomeChart holds the chosen analysis, and each Analysis fetches the rows of its own path. Both
 * the request and the chart wait for a timer of 700 ms, and the request then waits for painted()
 * as well. A failure replaces only the chart concerned, with an empty state that retries when
 * pressed.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chart } from '@/components/chart/Chart';
import { chartColors, type F2ChartConfig } from '@/components/chart/config';
import { askForRows } from '@/components/figures/figureRows';
import { Card } from '@/components/ui/Card';
import { ChipTabs } from '@/components/ui/ChipTabs';
import { EmptyState } from '@/components/ui/EmptyState';
import { Text } from '@/components/ui/Text';
import { useRequest } from '@/components/useRequest';
import { painted } from '@/platform/painted';

/**
 * Both positions begin with 日期, so the amounts and the line share one axis of dates: over('客户数')
 * gives the line '日期*客户数'. The names must match the fields of the rows.
 */
const over = (partners: string): F2ChartConfig => ({
  type: 'DanZhuZhuangZheXian',
  position: '日期*金额',
  linePosition: `日期*${partners}`,
  lineColor: chartColors.yellow,
});
const customers = over('客户数');
const suppliers = over('供应商数');

const analyses = [
  {
    title: '销售/采购分析',
    charts: [
      { name: '销售', path: 'home/chart_chuhuodan.ashx?action=Charts', chart: customers },
      { name: '采购', path: 'home/chart_ruku.ashx?action=Charts', chart: suppliers },
    ],
  },
  {
    title: '收款/付款分析',
    charts: [
      { name: '收款', path: 'home/chart_shoukuan.ashx?action=Charts', chart: customers },
      { name: '付款', path: 'home/chart_fukuan.ashx?action=Charts', chart: suppliers },
    ],
  },
];

/** Amounts of the last days, with how many partners they came from. */
export function HomeChart() {
  // Keeps the element itself, not its place. indexOf compares by identity, so a copy of an
  // analysis would give the chips -1.
  const [selected, setSelected] = useState(analyses[0]);
  return (
    <Card>
      <ChipTabs
        names={analyses.map(({ title }) => title)}
        shown={analyses.indexOf(selected)}
        onShow={(place) => setSelected(analyses[place])}
        share="word"
        style={styles.titles}
      />
      {selected.charts.map(({ name, path, chart }, place) => (
        // The page that draws goes on to the other analysis.
        <Analysis key={place} {...{ name, path, chart }} />
      ))}
    </Card>
  );
}

function Analysis({ name, path, chart }: (typeof analyses)[number]['charts'][number]) {
  // The function stays the same until `path` changes. As the component is kept when the analysis
  // switches, the new path reaches useRequest as a new function.
  const request = useCallback(() => painted().then(() => askForRows(path)), [path]);
  const isTurn = useTurn();
  // While `waiting` is true the chart below gets no rows, so it does not draw those of the former
  // path with the new settings.
  const { content, waiting, retry } = useRequest(isTurn ? request : undefined);
  return (
    <>
      <Text kind="note">{name}</Text>
      <View style={styles.chart}>
        {retry ? (
          <EmptyState onPress={retry} />
        ) : (
          isTurn && <Chart chart={chart} rows={waiting ? undefined : content} height={height} />
        )}
      </View>
    </>
  );
}

/** Charts are heavy, and begin below the window's edge: first come the figures above them. */
function useTurn(): boolean {
  // Since Analysis is keyed by place, it survives a switch of analysis and the delay is not
  // repeated. Leaving earlier clears the timer.
  const [isTurn, setIsTurn] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsTurn(true), 700);
    return () => clearTimeout(timer);
  }, []);
  return isTurn;
}

/**
 * Used for the chart and for the box around it, so the card keeps its size before the chart
 * appears and when the empty state replaces it.
 */
const height = 240;

const styles = StyleSheet.create({
  chart: { height },
  titles: { justifyContent: 'center' },
});
