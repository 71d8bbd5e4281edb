/*
 * Draws a home whose amounts and alerts depend on the user's role. sideOf picks one set of paths
 * and field names, two useReply calls fetch the amounts and the counts, and the render looks up in
 * those replies the fields that the chosen side names. The two requests are independent, so one
 * half can show numbers while the other still shows '--'. Pulling the page down calls
 * showPendingApprovals and calls neither retry here.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { PullRefreshHeader } from '@/components/list/PullRefreshHeader';
import { useRecord } from '@/components/record/useRecord';
import { Card, ListMenu } from '@/components/ui/Card';
import { Icon, type IconName } from '@/components/ui/Icon';
import { Retry } from '@/components/ui/Retry';
import { Text } from '@/components/ui/Text';
import { Caption } from '@/components/ui/Titles';
import { AppColor, edge, ink, radius, space } from '@/components/ui/theme';
import { ask } from '@/services/ask';
import { ApiNext } from '@/services/endpoints';
import { numberOf, textOf } from '@/services/format';
import { showPendingApprovals } from '@/services/notices';
import { useUser } from '@/services/state';
import { HomeMenu } from './HomeMenu';
import { sideOf, type HomeAlertItem } from './sides';

/** The home of salespeople, buyers and accountants: today's amount, the shortcuts, and what needs looking after. */
export function BusBottom() {
  const { role } = useUser();
  // Worked out on each render, so a change of role swaps the paths, the field names and the alerts
  // together. Mixing the parts of two sides would look up fields that the reply does not carry.
  const side = sideOf(role);
  const { top, alerts } = side;
  const { content: figures, retry } = useReply(side.figures);
  // The counts' retry reaches the Retry block only while the figures have none, so after a double
  // failure the button repeats the figures first.
  const { content: counts, retry: countAgain } = useReply(side.counts);
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.page}
      refreshControl={<PullRefreshHeader onRefresh={showPendingApprovals} />}
    >
      <Card style={styles.figures}>
        <View style={styles.figure}>
          <FigureName title={top.title} icon="ion/eye-outline" />
          <Text kind="figure" numberOfLines={1} adjustsFontSizeToFit>
            {textOf(figures?.[top.amount]) || '--'}
          </Text>
        </View>
        <View style={styles.figure}>
          <FigureName title="昨日金额" icon="ion/information-circle-outline" />
          <Text kind="title" numberOfLines={1} adjustsFontSizeToFit style={styles.last}>
            {textOf(figures?.[top.lastAmount]) || '--'}
          </Text>
        </View>
      </Card>
      <Retry onRetry={retry ?? countAgain} />
      <HomeMenu />
      <Caption title="消息预警" />
      <ListMenu>
        {alerts.map((alert) => (
          <Alert key={alert.title} alert={alert} count={counts && numberOf(counts[alert.count])} />
        ))}
      </ListMenu>
    </ScrollView>
  );
}

const FigureName = ({ title, icon }: { title: string; icon: IconName }) => (
  <View style={styles.name}>
    <Text kind="label">{title}</Text>
    <Icon name={icon} size={14} color={ink.quiet} />
  </View>
);

/** The latest answer of a path. */
function useReply(path: string) {
  // The path is the only thing in which the two callers differ. Both replies name the same
  // endpoint under `changes` and the same app_channel under `opening`.
  const { app_channel } = useUser();
  return useRecord(path, read, { changes: [ApiNext.SH_ShenQingPast], opening: app_channel });
}

/**
 * Stands outside the components so that useRecord is handed the same function on each render. The
 * values are typed as unknown, which is why the page passes them through textOf or numberOf before
 * showing them.
 */
const read = (path: string) => ask<Record<string, unknown>>(path, { quiet: true });

/**
 * An undefined count means that the reply is not there yet, which is different from zero:
 * undefined shows '--', 0 shows '0', 99 shows '99' and 100 shows '99+'. The badge is grey for both
 * undefined and 0, because `!count` holds for either, and red for a positive count.
 */
const Alert = ({ alert, count }: { alert: HomeAlertItem; count?: number }) => (
  <Pressable
    accessibilityRole="button"
    onPress={alert.open}
    style={({ pressed }) => [styles.alert, pressed && styles.pressed]}
  >
    <View style={styles.icon}>
      <Icon name={alert.icon} color={AppColor.Color6} />
    </View>
    <Text kind="title" style={styles.title}>
      {alert.title}
    </Text>
    <View style={[styles.count, !count && styles.nothing]}>
      <Text kind="note" tone="white" strong>
        {count === undefined ? '--' : count > 99 ? '99+' : count}
      </Text>
    </View>
  </Pressable>
);

/**
 * In an alert's row `title` takes the free width and so pushes the badge to the far edge. The
 * badge has a minimum width, not a fixed one, so '99+' can widen it.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: edge.card },
  figures: { flexDirection: 'row', gap: space.lg, marginTop: 0 },
  figure: { flex: 1, gap: space.xs },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  last: { lineHeight: 26 },
  alert: { flexDirection: 'row', alignItems: 'center', gap: space.md, paddingVertical: space.md },
  pressed: { opacity: 0.6 },
  icon: { padding: space.sm, borderRadius: radius.pill, backgroundColor: AppColor.MainGrey },
  title: { flex: 1 },
  count: {
    minWidth: 24,
    alignItems: 'center',
    paddingHorizontal: space.sm,
    paddingVertical: 2,
    borderRadius: radius.pill,
    backgroundColor: AppColor.colorRed,
  },
  nothing: { backgroundColor: AppColor.ColorGrey },
});
