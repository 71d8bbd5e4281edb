import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FigurePage } from '@/components/figures/FigurePage';
import { Card, ListMenu } from '@/components/ui/Card';
import { ChipTabs } from '@/components/ui/ChipTabs';
import { EmptyState } from '@/components/ui/EmptyState';
import { ListItem } from '@/components/ui/ListItem';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import { useRequest } from '@/components/useRequest';
import { getThisRange } from '@/services/format';
import { HalfRing } from './HalfRing';
import { isLate } from './office';
import {
  CountDayAttendance,
  CountMonthAttendance,
  CountWeekAttendance,
  GetAttendanceGroupListDetail,
  GetAttendanceUserClock,
  punching,
  ruling,
  type AttendanceStats,
} from './requests';
import { useToday } from '@/components/useToday';

type Stats = Partial<AttendanceStats>;
type Tile = [title: string, key: keyof AttendanceStats, first?: string];

const dayTiles: Tile[] = [
  ['平均工时', 'averageWorkDuration', '0.0'],
  ['迟到', 'TotalLate'],
  ['缺卡', 'TotalMissingClock'],
  ['外勤', 'TotalFieldWork'],
];

const periodRows: Tile[] = [
  ['平均工时', 'averageWorkDuration'],
  ['迟到', 'TotalLate'],
  ['早退', 'TotalLeave'],
  ['缺卡', 'TotalMissed'],
  ['旷工', 'TotalOut'],
];

const periods = ['日', '周', '月'] as const;

/** What has come together in the user's attendance. */
export default function ClockIn_Statistics() {
  const [period, setPeriod] = useState<(typeof periods)[number]>('日');
  const today = useToday();
  return (
    <FigurePage>
      <ChipTabs
        names={periods}
        shown={periods.indexOf(period)}
        onShow={(place) => setPeriod(periods[place])}
        style={styles.periods}
      />
      {period === '日' && <DayStatsPanel key={today} />}
      {period === '周' && <PeriodPanel key="周" range="Week" count={CountWeekAttendance} />}
      {period === '月' && <PeriodPanel key="月" range="Month" count={CountMonthAttendance} />}
    </FigurePage>
  );
}

/** What a server doesn't count is no zero. */
const shown = (stats: Stats | undefined, [, key, first = '0']: Tile) =>
  stats ? String(stats[key] ?? '--') : first;

/** Follows what is clocked in and out, and the rule. */
const useStats = (count: () => Promise<Stats | undefined>) =>
  useRequest(count, { changes: [punching, ruling] });

/** Whether the user was late comes from his punch and the rule: the figures of a day don't tell. */
async function countDay(): Promise<Stats | undefined> {
  const [stats, office, [on]] = await Promise.all([
    CountDayAttendance(),
    GetAttendanceGroupListDetail(),
    GetAttendanceUserClock(new Date()),
  ]);
  return stats && { ...stats, TotalLate: Number(isLate(on, office)) };
}

function DayStatsPanel() {
  const { content, retry } = useStats(countDay);
  const date = <Text kind="label">{getThisRange('Day', 'YYYY-MM-DD')}</Text>;
  if (retry)
    return (
      <Card>
        {date}
        <EmptyState onPress={retry} />
      </Card>
    );
  return (
    <Card>
      {date}
      <HalfRing
        caption="已出勤 / 应出勤"
        done={Number(content?.TotalActualAttendance) || 0}
        due={Number(content?.TotalScheduledAttendance) || 0}
      />
      <View style={styles.tiles}>
        {dayTiles.map((tile) => (
          <View key={tile[0]} style={styles.tile}>
            <Text kind="title" strong>
              {shown(content, tile)}
            </Text>
            <Text kind="label">{tile[0]}</Text>
          </View>
        ))}
      </View>
    </Card>
  );
}

interface PeriodPanelProps {
  range: 'Week' | 'Month';
  count: (StartDate: string) => Promise<Stats | undefined>;
}

function PeriodPanel({ range, count }: PeriodPanelProps) {
  const dates = getThisRange(range, 'YYYY.MM.DD');
  const [start] = dates.split(' ');
  const { content, retry } = useStats(useCallback(() => count(start), [count, start]));
  return (
    <>
      <Text kind="label" style={styles.dates}>
        {dates}
      </Text>
      {retry ? (
        <EmptyState onPress={retry} />
      ) : (
        <ListMenu>
          {periodRows.map((row) => (
            <ListItem key={row[0]} title={row[0]} note={shown(content, row)} />
          ))}
        </ListMenu>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  periods: {
    paddingHorizontal: edge.inside,
    backgroundColor: AppColor.ColorW,
  },
  dates: { marginTop: space.lg, textAlign: 'center' },
  tiles: { flexDirection: 'row', marginTop: space.lg },
  tile: { flex: 1, alignItems: 'center', gap: space.xs },
});
