/*
 * Frames a statement with a bar for the period, two tabs and a scrolling body, and keeps it from
 * users outside the finance role. The caller hands over both bodies as ready elements; the
 * position shared with TabStrip picks the one that is mounted. The period lives in Month's state
 * and changes through the month picker.
 */
import { useState, type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { TabStrip, useTabPosition } from '@/components/list/TabStrip';
import { Icon } from '@/components/ui/Icon';
import { EmptyState } from '@/components/ui/EmptyState';
import { MonthIos } from '@/components/ui/pickers/MonthIos';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, ink, space } from '@/components/ui/theme';
import { useRead } from '@/platform/held';
import { getCurrentMonth, getCurrentYear } from '@/services/dates';
import { belongsTo, financeRole } from '@/services/roleGroups';
import { useUser } from '@/services/state';

interface StatementProps {
  overview: ReactNode;
  details: ReactNode;
}

/** A statement of one month, for those who keep the books. */
export function Statement(props: StatementProps) {
  // Month is a component of its own so that its hooks run just for those who may see it.
  const { role } = useUser();
  return belongsTo(financeRole, role) ? <Month {...props} /> : <EmptyState text="无权限。" />;
}

function Month({ overview, details }: StatementProps) {
  const [period, setPeriod] = useState(() => ({
    year: getCurrentYear(),
    month: getCurrentMonth(),
    day: 1,
  }));
  // True while the picker is on screen; closing is left to its onClose, as choose sets nothing but
  // the period.
  const [asked, setAsked] = useState(false);
  const position = useTabPosition();
  // Tab 0 is 概览 and tab 1 is 明细, so anything but 1 shows the overview.
  const showsDetails = useRead(position, (tab) => tab === 1);
  // '2031-04' becomes year 2031 and month 4, shown as 2031年4期. Number drops the leading zero, and
  // the day stays 1.
  const choose = (chosen: string) => {
    const [year, month] = chosen.split('-').map(Number);
    setPeriod({ year, month, day: 1 });
  };
  return (
    <View style={styles.page}>
      <Pressable accessibilityRole="button" onPress={() => setAsked(true)} style={styles.period}>
        <Text kind="title">{`${period.year}年${period.month}期`}</Text>
        <Icon name="ion/chevron-down" size={14} color={ink.quiet} />
      </Pressable>
      <TabStrip tone="blue" position={position} titles={['概览', '明细']} />
      <ScrollView>{showsDetails ? details : overview}</ScrollView>
      {asked && <MonthIos checkDate={period} onChoose={choose} onClose={() => setAsked(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  period: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    minHeight: 44,
    marginBottom: edge.card,
    backgroundColor: AppColor.ColorW,
  },
});
