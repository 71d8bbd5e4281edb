import { useMemo, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Chart } from '@/components/chart/Chart';
import type { F2ChartConfig } from '@/components/chart/config';
import { MiniTable } from '@/components/figures/MiniTable';
import { Card } from '@/components/ui/Card';
import { Icon } from '@/components/ui/Icon';
import { usePageInsets } from '@/components/ui/pageInsets';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, finger, ink, radius, space } from '@/components/ui/theme';
import { BlockTitle } from '@/components/ui/Titles';
import { textOf } from '@/services/format';
import { periods, type KpiRiskItem, type Period, type PeriodChart, type Rating } from './rating';

const blue = '#416afe';
const yellow = '#FACC14';

/** How a customer or a supplier is judged: rank, risks, business and the current score. */
export function RatingPage({ rating }: { rating: Rating }) {
  const { bottom } = usePageInsets();
  const { columns, rows } = rating.measures;
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: bottom + edge.card }}>
      <Rank rating={rating} />
      <Risks risks={rating.risks} />
      <Text kind="pageTitle" role="heading" style={styles.heading}>
        - 经营财务分析 -
      </Text>
      <Analysis rating={rating} />
      <Card>
        <BlockTitle title="本期评级" />
        <Chart chart={radar} rows={rating.radar} height={300} />
        <MiniTable columns={columns} rows={rows} isFold={false} />
      </Card>
    </ScrollView>
  );
}

const radar: F2ChartConfig = { type: 'LeiDa' };

function Rank({ rating: { word, score, history } }: { rating: Rating }) {
  const [period, setPeriod] = useState<Period>(periods[0]);
  return (
    <Card>
      <View style={styles.row}>
        <View>
          <Text kind="pageTitle" role="heading">{`${word}评级`}</Text>
          <Text kind="label">{`全${word}排名`}</Text>
        </View>
        <Icon name="material/medal" size={56} color={yellow} />
      </View>
      <Text kind="label">
        <Text kind="headline">{score.scoreRank}</Text>
        {` / ${score.scoreTotal}`}
      </Text>
      <View style={[styles.row, styles.scores]}>
        <View>
          <Text kind="label">综合评分</Text>
          <Text kind="figure" tone="red">
            {score.currentScore}
          </Text>
        </View>
        <View style={styles.last}>
          <Text kind="label">上一次评分</Text>
          <Text kind="figure">{score.lastScore}</Text>
        </View>
      </View>
      <Periods period={period} onChoose={setPeriod} />
      <Bars {...history[period]} />
    </Card>
  );
}

const Periods = ({ period, onChoose }: { period: Period; onChoose: (period: Period) => void }) => (
  <View role="radiogroup" aria-label="周期" style={styles.periods}>
    {periods.map((one) => {
      const chosen = one === period;
      return (
        <Pressable
          key={one}
          role="radio"
          aria-checked={chosen}
          onPress={() => onChoose(one)}
          style={styles.period}
        >
          <Text tone={chosen ? 'deepBlue' : 'quiet'} style={[styles.chip, chosen && styles.chosen]}>
            {one}
          </Text>
        </Pressable>
      );
    })}
  </View>
);

/** Bars by period, a line over them, and the same figures in a table. */
function Bars({ title, bars, line, fill = blue, rows }: PeriodChart) {
  const chart = useMemo(
    (): F2ChartConfig => ({
      type: line ? 'DanZhuZhuangZheXian' : 'DanZhuZhuang',
      position: `name*${bars}`,
      ...(line && { linePosition: `name*${line}` as const, lineColor: yellow }),
      legendItems: [{ name: bars, fill }, ...(line ? [{ name: line, fill: yellow }] : [])],
    }),
    [bars, line, fill],
  );
  const series = [bars, ...(line ? [line] : [])];
  return (
    <View>
      {title && <Text kind="blockTitle">{title}</Text>}
      <Chart chart={chart} rows={rows} height={300} />
      <MiniTable
        columns={[
          { name: '', key: 'series' },
          ...rows.map(({ name }) => ({ name: textOf(name), key: textOf(name), width: 60 })),
        ]}
        rows={series.map((key) => ({
          series: key,
          ...Object.fromEntries(rows.map((row) => [textOf(row.name), row[key]])),
        }))}
      />
    </View>
  );
}

function Risks({ risks }: { risks: readonly KpiRiskItem[] }) {
  const found = risks.filter(({ status }) => !status).length;
  return (
    <Card>
      <BlockTitle title="风险评级">
        <Text>
          <Text kind="blockTitle">{found}</Text>
          {`/${risks.length}风险性`}
        </Text>
      </BlockTitle>
      {risks.map(({ title, sbuTitle, status }) => (
        <View key={title} style={[styles.row, styles.risk]}>
          <Text>{title}</Text>
          <Icon
            name={status ? 'ion/checkmark-circle' : 'ion/alert-circle'}
            size={16}
            color={status ? ink.green : ink.red}
          />
          <Text kind="note" style={styles.finding}>
            {sbuTitle}
          </Text>
        </View>
      ))}
    </Card>
  );
}

function Analysis({ rating: { charts, growth, remark } }: { rating: Rating }) {
  return (
    <Card style={styles.analysis}>
      {charts.map((chart) => (
        <Bars key={chart.title} {...chart} />
      ))}
      <View>
        <Text kind="blockTitle">盈利能力</Text>
        {growth.map(([label, figure, unit, percent]) => (
          <Text key={label + unit} kind="note" style={styles.growth}>
            {`${label} `}
            <Text kind="same" tone="red">
              {figure}
            </Text>
            {`${unit} `}
            <Text kind="same" tone="red">
              {percent}
            </Text>
          </Text>
        ))}
      </View>
      <View>
        <Text kind="blockTitle">点评</Text>
        <Text tone="red" style={styles.remark}>
          {remark}
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: edge.inside, textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.sm },
  scores: { marginTop: space.sm },
  last: { alignItems: 'flex-end' },
  periods: { flexDirection: 'row', gap: space.sm },
  period: { height: finger, justifyContent: 'center' },
  chip: {
    minWidth: 80,
    paddingVertical: 2,
    textAlign: 'center',
    borderRadius: radius.sm,
    overflow: 'hidden',
    backgroundColor: AppColor.MainGrey,
  },
  chosen: { backgroundColor: AppColor.MianColor2 },
  risk: { justifyContent: 'flex-start', paddingVertical: space.sm },
  finding: { flex: 1, textAlign: 'right' },
  analysis: { gap: space.lg },
  growth: { lineHeight: 22 },
  remark: {
    marginTop: space.sm,
    padding: space.md,
    borderRadius: radius.sm,
    overflow: 'hidden',
    backgroundColor: AppColor.MainGrey,
  },
});
