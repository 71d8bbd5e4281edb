/*
 * Draws a card of shortcuts chosen by role, with a badge on each. The role finds a list of titles
 * in `menus`, and each title is then the key to its icon and handler in `tiles` and to its number
 * from useCounts. Because Title is derived from `tiles`, a menu can't name a shortcut that has no
 * tile.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Badge } from '@/components/ui/Badge';
import { Card } from '@/components/ui/Card';
import type { IconName } from '@/components/ui/Icon';
import { IconTile } from '@/components/ui/IconTile';
import { Text } from '@/components/ui/Text';
import { space } from '@/components/ui/theme';
import { useRequest } from '@/components/useRequest';
import { painted } from '@/platform/painted';
import { ask, formOf } from '@/services/ask';
import { openPage } from '@/services/navigation';
import { useSlice, useUser } from '@/services/state';

interface HomeMenuTile {
  icon: IconName;
  onPress: () => void;
}

/**
 * Returns a handler and opens nothing itself: report('week') runs once while `tiles` is built, and
 * the inner function opens ReportList with { type: 'week' } on a press.
 */
const report = (type: 'date' | 'week' | 'month') => () => openPage('ReportList', { type });

/**
 * `satisfies` checks each tile yet keeps the literal keys, which Title needs. A plain Record
 * annotation would widen Title to any string.
 */
const tiles = {
  审核: { icon: 'material/shield-check', onPress: () => openPage('ShenHePage') },
  任务: { icon: 'material/clipboard-list', onPress: () => openPage('Backlog') },
  日报: { icon: 'material/clock-outline', onPress: report('date') },
  周报: { icon: 'material/calendar-week', onPress: report('week') },
  月报: { icon: 'material/calendar-month', onPress: report('month') },
  工作台: {
    icon: 'material/view-grid-plus',
    onPress: () => openPage('TabRoutes', { screen: 'Workbench' }),
  },
  考勤: { icon: 'material/timetable', onPress: () => openPage('ClockIn') },
} satisfies Record<string, HomeMenuTile>;

type Title = keyof typeof tiles;

/**
 * The undefined in the type makes the fallback to `ofSales` necessary for a role that is not
 * listed. Four titles fill one row, as a tile is 25% wide; a fifth would wrap.
 */
const menus: Record<string, Title[] | undefined> = {
  admin: ['审核', '任务', '日报', '月报'],
  finance: ['审核', '工作台', '日报', '月报'],
  busadmin: ['审核', '日报', '周报', '月报'],
  pur: ['考勤', '工作台', '日报', '月报'],
  puradmin: ['审核', '工作台', '日报', '月报'],
};
const ofSales: Title[] = ['考勤', '日报', '周报', '月报'];

/** By place, whatever stands there. */
const colors = ['rgb(83,211,162)', 'rgb(103,139,255)', 'rgb(246,185,70)', 'rgb(98,203,233)'];

/** The shortcuts of a post. */
export function HomeMenu() {
  const { role } = useUser();
  const counts = useCounts(role);
  return (
    <Card style={styles.card}>
      {(menus[role] ?? ofSales).map((title, place) => (
        <Pressable
          key={title}
          accessibilityRole="button"
          onPress={tiles[title].onPress}
          style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
        >
          <IconTile icon={tiles[title].icon} color={colors[place % colors.length]} size={48}>
            <Badge count={String(counts[title] ?? 0)} />
          </IconTile>
          <Text strong>{title}</Text>
        </Pressable>
      ))}
    </Card>
  );
}

/**
 * Waits for painted() before asking, so the count does not compete with the first drawing. A text
 * such as '3' becomes 3, and a missing or unreadable value becomes 0.
 */
async function countTasks(): Promise<number> {
  await painted();
  const { today } = await ask<{ today: number | string }>('task/task.ashx?action=Get_Count_Today', {
    body: formOf(),
    quiet: true,
  });
  return Number(today) || 0;
}

/** What waits behind the tiles. */
function useCounts(role: string): Partial<Record<Title, number>> {
  const isAdmin = role === 'admin';
  const approvals = useSlice('HomeImCount');
  // Only the admin's menu holds 任务, so for other roles undefined takes the place of the request.
  const { content: tasks } = useRequest(isAdmin ? countTasks : undefined, { changes: ['task/plan.ashx'] });
  // `tasks` is undefined until its reply arrives, and the badge then gets '0' through the fallback
  // in HomeMenu.
  return { 审核: isAdmin || role === 'finance' ? approvals : 0, 任务: tasks };
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.lg, paddingHorizontal: 0 },
  tile: { width: '25%', alignItems: 'center', gap: space.sm },
  pressed: { opacity: 0.6 },
});
