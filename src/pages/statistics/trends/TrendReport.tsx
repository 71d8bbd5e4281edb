/*
 * Shows one report in three tabs, for weeks, months and quarters. The route's name picks the
 * report, and each tab puts the period's figures above a chart, which is left out when the report
 * has no source. A tab is mounted when it first comes to the front and is only hidden afterwards,
 * so its chosen metrics and its steps back survive a change of tab.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FigurePage } from '@/components/figures/FigurePage';
import { TabStrip, useTabPosition } from '@/components/list/TabStrip';
import { useRead } from '@/platform/held';
import { HeaderChart } from './HeaderChart';
import { PeriodFigures } from './PeriodFigures';
import { periods, type TrendPeriod } from './periods';
import { firstChoice, reports, type TrendReport as Report } from './reports';
import { requestCourse } from './requests';

/** How a company does from week to week, month to month and quarter to quarter. Its route says which figures. */
export default function TrendReport() {
  const report = reports[useRoute().name];
  const position = useTabPosition();
  const inFront = useRead(position);
  const [visited, setVisited] = useState([inFront]);
  // Setting state while rendering makes React render again at once, with the new tab included. The
  // condition ends this after one round.
  if (!visited.includes(inFront)) setVisited([...visited, inFront]);
  return (
    <View style={styles.page}>
      <TabStrip position={position} titles={periods.map(({ title }) => title)} />
      {/* No swipe changes the tab: a finger moves along the chart. */}
      {periods.map(
        (period, place) =>
          visited.includes(place) && (
            <View key={period.action} style={place === inFront ? styles.page : styles.behind}>
              <TrendTab report={report} period={period} />
            </View>
          ),
      )}
    </View>
  );
}

/** The chart takes longest. */
TrendReport.ahead = ({ route }: { route: { name: string } }) => {
  const { source, metrics } = reports[route.name];
  // Asks for what the chart of the first tab will want: the first choice of metrics for the week.
  // Without a source there is no chart, and so nothing to ask for.
  if (source) requestCourse.ahead(firstChoice(metrics), { Page: source, Action: periods[0].action });
};

interface TrendTabProps {
  report: Report;
  period: TrendPeriod;
}

const TrendTab = ({ report: { source, metrics }, period }: TrendTabProps) => (
  <FigurePage>
    <PeriodFigures source={source} metrics={metrics} period={period} />
    {source && <HeaderChart source={source} metrics={metrics} period={period} />}
  </FigurePage>
);

const styles = StyleSheet.create({ page: { flex: 1 }, behind: { display: 'none' } });
