/*
 * Shows the same key figures for three periods, one page for each. A single position made in
 * RealtimeData is shared by the chips, the pager, the panels and the dots, so they agree on the
 * page in front without passing messages to each other. Each panel compares that position with its
 * own index, and its tiles hand over a request only while the panel is in front. Every tile
 * fetches for itself, so one can fail and be retried alone.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { DaPanChild } from '@/components/figures/tiles';
import { Pager } from '@/components/list/Pager';
import { useTabPosition, type TabPosition } from '@/components/list/TabStrip';
import { Card } from '@/components/ui/Card';
import { Text } from '@/components/ui/Text';
import { ChipTabs } from '@/components/ui/ChipTabs';
import { edge, finger, space } from '@/components/ui/theme';
import { useRequest } from '@/components/useRequest';
import { useRead } from '@/platform/held';
import { painted } from '@/platform/painted';
import { ask } from '@/services/ask';
import { DaPanActionName, keyFigures, type KeyFigure, type PeriodCode } from '@/services/dashboards';
import { PageDots } from './PageDots';

/**
 * The order sets the pages, the chips and the dots at once: position 1 is the page 'Week', the
 * chip 周 and the second dot. The codes also go into the request paths.
 */
const periods: [PeriodCode, string][] = [
  ['Day', '日'],
  ['Week', '周'],
  ['Month', '月'],
];

/** The company's key figures of today, this week and this month. */
export function RealtimeData() {
  const position = useTabPosition();
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <View style={styles.side} />
        <Text kind="blockTitle" role="heading" style={styles.title}>
          实时大盘
        </Text>
        <View style={[styles.side, styles.select]}>
          <DataSelect position={position} />
        </View>
      </View>
      <Pager position={position} inScrollingPage narrowerBy={2 * edge.card}>
        {periods.map(([action], index) => (
          <RealtimePanel key={action} action={action} position={position} index={index} />
        ))}
      </Pager>
      <PageDots position={position} count={periods.length} />
    </Card>
  );
}

/**
 * The chip's place is written straight into the shared position, which works because the chips and
 * the pages come from the same list in the same order.
 */
const DataSelect = ({ position }: { position: TabPosition }) => (
  <ChipTabs
    names={periods.map(([, name]) => name)}
    shown={useRead(position)}
    onShow={position.set}
    share={styles.period}
    style={styles.periods}
  />
);

interface RealtimePanelProps {
  action: PeriodCode;
  position: TabPosition;
  index: number;
}

function RealtimePanel({ action, position, index }: RealtimePanelProps) {
  // Reads a yes or no instead of the position. Going from page 0 to 1 changes the answer for
  // panels 0 and 1, while panel 2 has false before and after.
  const inFront = useRead(position, (now) => now === index);
  return (
    <View style={styles.panel}>
      {keyFigures.map((figure) => (
        <Tile key={figure.name} {...{ figure, action, inFront }} />
      ))}
    </View>
  );
}

/** Nothing written is nothing earned. */
const figureOf = (value?: string | number) => (value === '' ? 0 : value);

function Tile({ figure, action, inFront }: { figure: KeyFigure; action: PeriodCode; inFront: boolean }) {
  const { name, field, path, page } = figure;
  // Kept the same until `path` or `action` changes, since a new function on each render would look
  // like another request.
  const request = useCallback(
    () => painted().then(() => ask<Record<string, string | number>>(path(action))),
    [path, action],
  );
  const { content: reply, retry } = useRequest(inFront ? request : undefined);
  // `reply &&` leaves both amounts undefined until the reply is there, whereas an empty text in
  // the reply becomes 0. The earlier amount comes from the same reply under the field's name with
  // '_Pre' added, so a field 'X' is compared with 'X_Pre'.
  const item = {
    title: DaPanActionName[action] + name,
    money: reply && figureOf(reply[field]),
    oldMoney: reply && figureOf(reply[`${field}_Pre`]),
    href: page,
  };
  return <DaPanChild item={item} action={action} retry={retry} />;
}

/**
 * The basis of `side` is 3 * finger because three chips of the width `finger` stand there; a
 * fourth period would need both to change.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: 0, paddingBottom: space.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.xs, paddingHorizontal: edge.inside },
  title: { flexShrink: 0 },
  /** As wide on both sides of the title, which stands in the middle, as long as the periods have their room. */
  side: { flexGrow: 1, flexShrink: 1, flexBasis: 3 * finger },
  select: { alignItems: 'flex-end', flexShrink: 0 },
  periods: { gap: 0, marginVertical: -space.sm },
  period: { width: finger, paddingHorizontal: 2 },
  panel: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-evenly' },
});
