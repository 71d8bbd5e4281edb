/*
 * Shows the figures of one period as rows of tiles, under a header that steps back and forth in
 * time. The number of steps back is the only state kept here; the period's name and the day sent
 * to the server are worked out from it in each render. A new day, period or source makes a new
 * request, and with it a new memory of figures already read. A report without a source asks
 * nothing and shows its tiles with 0.
 */
import { useMemo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { FigureRow } from '@/components/figures/figureRows';
import { HeaderChild } from '@/components/figures/tiles';
import { useRequest } from '@/components/useRequest';
import { useToday } from '@/components/useToday';
import { Card } from '@/components/ui/Card';
import { Divider } from '@/components/ui/Divider';
import { EmptyState } from '@/components/ui/EmptyState';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, finger, space } from '@/components/ui/theme';
import { GetWeeklyDate, type TrendPeriod } from './periods';
import type { MetricRows, TrendReport } from './reports';
import { requestFigures, type TrendCall } from './requests';

interface PeriodFiguresProps {
  source: TrendReport['source'];
  metrics: MetricRows;
  period: TrendPeriod;
}

const none: FigureRow = {};

/** Read anew unseen, figures that can't be read stay as they were. */
function requestAgain(metrics: MetricRows, call?: Omit<TrendCall, 'Type'>) {
  // Belongs to one request function, so figures of one week can't fill gaps in another. It is set
  // only after a successful read, and handed on only when `again` is truthy: if the orders then
  // fail while the rest arrives, the earlier orders stay. A read that throws leaves it untouched.
  let known: FigureRow | undefined;
  return async (again: unknown) =>
    (known = call ? await requestFigures(metrics, call, again ? known : undefined) : none);
}

/** All figures of a period beside those of the one before, and the way to earlier periods. */
export function PeriodFigures({ source, metrics, period }: PeriodFiguresProps) {
  const [back, setBack] = useState(0);
  // Another day may begin another period.
  useToday();
  // For quarters, two steps back take 2 × 3 = 6 months from today. `Date` holds only the day, so
  // it is the same text in all renders of one day and doesn't restart the request.
  const { Name, Date } = GetWeeklyDate(period, back);
  const { action } = period;
  // The factory has to run once for each set of dependencies. Calling it in every render would
  // make a new function each time and lose the figures it remembers.
  const request = useMemo(
    () => requestAgain(metrics, source && { Page: source, Action: action, Date }),
    [source, metrics, action, Date],
  );
  // While `waiting` is set the tiles get no figures, so that old numbers don't stand under the
  // name of a new period.
  const { content, waiting, retry } = useRequest(request);
  return (
    <Card style={styles.card}>
      <TrendPeriodHeader unit={period.unit} name={Name} back={back} onChange={setBack} />
      {retry ? (
        <EmptyState onPress={retry} />
      ) : (
        <HeaderTop metrics={metrics} figures={waiting ? undefined : content} />
      )}
    </Card>
  );
}

interface TrendPeriodHeaderProps {
  unit: string;
  name: string;
  /** How many periods lie between this one and now. */
  back: number;
  onChange: (back: number) => void;
}

/**
 * The header keeps no state: it reports the new distance and the parent sets it. The forward
 * button is disabled at 0, so `back` can't fall below the present period.
 */
const TrendPeriodHeader = ({ unit, name, back, onChange }: TrendPeriodHeaderProps) => (
  <View style={styles.header}>
    <Pressable role="button" onPress={() => onChange(back + 1)} style={[styles.step, styles.before]}>
      <Icon name="ion/chevron-back" size={14} color={AppColor.ColorGrey} />
      <Text kind="note" tone="plain">
        上一{unit}
      </Text>
    </Pressable>
    <View style={styles.period}>
      <Text kind="title" style={styles.name}>
        {name}
      </Text>
      <Text kind="note">本{unit}实时数据</Text>
    </View>
    <Pressable
      role="button"
      disabled={back === 0}
      onPress={() => onChange(back - 1)}
      style={[styles.step, styles.after]}
    >
      <Text kind="note" tone={back === 0 ? 'hint' : 'plain'}>
        下一{unit}
      </Text>
      <Icon name="ion/chevron-forward" size={14} color={AppColor.ColorGrey} />
    </Pressable>
  </View>
);

interface HeaderTopProps {
  metrics: MetricRows;
  /** Absent until they have arrived. What they lack is 0, what they hold as undefined could not be read. */
  figures?: FigureRow;
}

const HeaderTop = ({ metrics, figures }: HeaderTopProps) =>
  metrics.map((row, place) => (
    <View key={place}>
      {place > 0 && <Divider />}
      <View style={styles.tiles}>
        {row.map(({ name, key = '' }) => {
          // Tells a missing field from one that could not be read, which is why `in` is needed.
          // With `{ Orders: 5, Orders_Pre: undefined }`, `Orders` gives 5, `Orders_Pre` gives
          // undefined and the absent `Orders_Change` gives 0. A null also becomes 0.
          const figure = (field: string) => {
            if (!figures || (field in figures && figures[field] === undefined)) return undefined;
            return (figures[field] ?? 0) as string | number;
          };
          return (
            <HeaderChild
              key={name}
              item={{
                title: name,
                The: figure(key),
                last: figure(`${key}_Pre`),
                diff: figure(`${key}_Change`),
              }}
            />
          );
        })}
      </View>
    </View>
  ));

const styles = StyleSheet.create({
  card: { paddingTop: 0 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: -edge.inside,
    paddingVertical: space.lg,
  },
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: finger,
    paddingHorizontal: space.sm,
    backgroundColor: AppColor.MainGrey,
  },
  before: { borderTopRightRadius: finger / 2, borderBottomRightRadius: finger / 2 },
  after: { borderTopLeftRadius: finger / 2, borderBottomLeftRadius: finger / 2 },
  name: { textAlign: 'center' },
  period: { flex: 1, alignItems: 'center', gap: space.xs },
  tiles: { flexDirection: 'row', justifyContent: 'space-between', paddingBottom: space.sm },
});
