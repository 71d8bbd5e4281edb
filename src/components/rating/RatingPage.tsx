import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Chart } from '@/components/chart/Chart';
import { chartColors, palette, type F2ChartConfig } from '@/components/chart/config';
import type { FigureRow } from '@/components/figures/figureRows';
import { MiniTable } from '@/components/figures/MiniTable';
import { Card } from '@/components/ui/Card';
import { Chip } from '@/components/ui/Chip';
import { Icon } from '@/components/ui/Icon';
import { usePageInsets } from '@/components/ui/pageInsets';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, ink, radius, space } from '@/components/ui/theme';
import { BlockTitle } from '@/components/ui/Titles';
import { textOf } from '@/services/format';
import type { KpiRiskItem, PeriodChart, Rating } from './rating';

const { blue, yellow } = chartColors;
const orange = '#fa7724';

/** How somebody is judged: rank, risks, business and the current score. */
export function RatingPage({ rating }: { rating: Rating }) {
  const { bottom } = usePageInsets();
  const { risks, risksTitle, about, details, analysis = '经营财务分析', radar, measures } = rating;
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: bottom + edge.card }}>
      <Rank rating={rating} />
      {risks && <Risks {...{ risks, risksTitle }} />}
      {about && <About {...{ about, details }} />}
      <Text kind="pageTitle" role="heading" style={styles.heading}>
        {`- ${analysis} -`}
      </Text>
      <Analysis rating={rating} />
      {radar && measures && <Current {...{ radar, measures }} />}
    </ScrollView>
  );
}

function Rank({ rating: { title, word, score, history } }: { rating: Rating }) {
  const { period, choice } = usePeriods(history);
  return (
    <Card>
      <View style={styles.row}>
        <View>
          <Text kind="pageTitle" role="heading">
            {title}
          </Text>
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
          <View style={styles.name}>
            <Text kind="label">综合评分</Text>
            <Icon name="ion/information-circle-outline" size={14} color={ink.quiet} />
          </View>
          <Text kind="figure">{score.currentScore}</Text>
        </View>
        <View style={styles.last}>
          <Text kind="label">上一次评分</Text>
          <Text kind="figure">{score.lastScore}</Text>
        </View>
      </View>
      {choice}
      <Bars {...history[period]} />
    </Card>
  );
}

/** What is shown by period, and the choice between several. */
function usePeriods(shown: Readonly<Record<string, unknown>>) {
  const periods = Object.keys(shown);
  const [period, setPeriod] = useState(periods[0]);
  return { period, choice: periods.length > 1 && <Periods {...{ periods, period }} onChoose={setPeriod} /> };
}

interface PeriodsProps {
  periods: readonly string[];
  period: string;
  onChoose: (period: string) => void;
}

const Periods = ({ periods, period, onChoose }: PeriodsProps) => (
  <View role="radiogroup" aria-label="周期" style={styles.periods}>
    {periods.map((one) => (
      <Chip key={one} role="radio" label={one} chosen={one === period} onPress={() => onChoose(one)} />
    ))}
  </View>
);

const seriesOf = ({ bars, beside, line }: Pick<PeriodChart, 'bars' | 'beside' | 'line'>) =>
  [bars, beside, line].filter((name) => name !== undefined);

/** Bars by period, a line over them, and the same figures in a table. */
function Bars({ title, bars, beside, line, lineTop, fill, rows }: PeriodChart) {
  const chart = useMemo((): F2ChartConfig => {
    const colours = fill ? [fill, blue] : [blue, yellow, orange];
    const legendItems = seriesOf({ bars, beside, line }).map((name, at) => ({ name, fill: colours[at] }));
    const type = beside ? 'ShuangZhuZhuangZheXian' : line ? 'DanZhuZhuangZheXian' : 'DanZhuZhuang';
    const lineColor = legendItems[legendItems.length - 1].fill;
    return {
      type,
      position: `name*${bars}`,
      ...(line && { linePosition: `name*${line}` as const, lineColor, lineTop }),
      ...(beside && { adjustType: 'dodge' }),
      legendItems,
    };
  }, [bars, beside, line, lineTop, fill]);
  const drawn = useMemo(
    () =>
      beside
        ? rows.flatMap((row) => [
            { ...row, type: bars },
            { ...row, type: beside, [bars]: row[beside] },
          ])
        : rows,
    [rows, bars, beside],
  );
  return (
    <View>
      {title && <Text kind="blockTitle">{title}</Text>}
      <Chart chart={chart} rows={drawn} height={300} />
      <MiniTable
        columns={[
          { name: '', key: 'series' },
          ...rows.map(({ name }) => ({ name: textOf(name), key: textOf(name), width: 60 })),
        ]}
        rows={seriesOf({ bars, beside, line }).map((key) => ({
          series: key,
          ...Object.fromEntries(rows.map((row) => [textOf(row.name), row[key]])),
        }))}
      />
    </View>
  );
}

interface RisksProps {
  risks: readonly KpiRiskItem[];
  risksTitle?: string;
}

function Risks({ risks, risksTitle = '风险评级' }: RisksProps) {
  const found = risks.filter(({ status }) => !status).length;
  return (
    <Card>
      <BlockTitle title={risksTitle}>
        <Text>
          <Text kind="blockTitle">{found}</Text>
          {`/${risks.length}风险性`}
        </Text>
      </BlockTitle>
      {risks.map(({ title, sbuTitle, status }, place) => (
        <View key={place} style={[styles.row, styles.risk]}>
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

const About = ({ about = [], details = [] }: Pick<Rating, 'about' | 'details'>) => (
  <Card>
    <BlockTitle title="评级对象简况" />
    {about.map(([label, value]) => (
      <View key={label} style={[styles.row, styles.risk]}>
        <Text kind="label">{label}</Text>
        <Text style={styles.finding}>{value}</Text>
      </View>
    ))}
    <View style={styles.details}>
      {details.map(([label, value]) => (
        <View key={label} style={styles.detail}>
          <Text kind="label">{label}</Text>
          <Text>{value}</Text>
        </View>
      ))}
    </View>
  </Card>
);

function Analysis({ rating }: { rating: Rating }) {
  const { comparison, charts = {}, shares, growth, remark } = rating;
  const { period, choice } = usePeriods(charts);
  return (
    <Card style={styles.analysis}>
      {comparison && (
        <BlockTitle title={comparison.title}>
          <Text kind="note" tone="plain" style={styles.ribbon}>
            {comparison.source}
          </Text>
        </BlockTitle>
      )}
      {choice}
      {charts[period]?.map((chart) => (
        <Bars key={chart.title} {...chart} />
      ))}
      {shares && <Shares shares={shares} />}
      {growth && (
        <View>
          <Text kind="blockTitle">盈利能力</Text>
          {growth.map((pieces, place) => (
            <Text
              key={pieces.join()}
              kind="note"
              style={[styles.growth, place % 3 === 0 && styles.comparison]}
            >
              {pieces.map((piece, at) => (
                <Text key={at} kind="same" strong={at % 2 === 1}>
                  {`${at ? ' ' : ''}${piece}`}
                </Text>
              ))}
            </Text>
          ))}
        </View>
      )}
      {remark && (
        <View>
          <Text kind="blockTitle">点评</Text>
          <Text style={styles.remark}>{remark}</Text>
        </View>
      )}
    </Card>
  );
}

function Shares({ shares }: Required<Pick<Rating, 'shares'>>) {
  const chart = useMemo(
    (): F2ChartConfig => ({
      type: 'BingTu',
      legendItems: shares.map(({ type }, place) => ({ name: textOf(type), fill: palette[place] })),
    }),
    [shares],
  );
  return (
    <View>
      <Text kind="blockTitle">分析</Text>
      <Chart chart={chart} rows={shares} height={300} />
      <MiniTable
        columns={shares.map(({ type }) => ({
          name: textOf(type),
          key: textOf(type),
          width: 90,
          align: 'flex-start',
        }))}
        rows={[Object.fromEntries(shares.map(({ type, number }) => [textOf(type), number]))]}
      />
    </View>
  );
}

const radarChart: F2ChartConfig = { type: 'LeiDa' };

/** Long names in one line would leave the radar no room. */
const inLines = (row: FigureRow) => ({
  ...row,
  item: textOf(row.item).replace(/(.{5})(?=..)/g, '$1\n'),
});

function Current({ radar, measures }: Required<Pick<Rating, 'radar' | 'measures'>>) {
  const rows = useMemo(() => radar.map(inLines), [radar]);
  return (
    <Card>
      <BlockTitle title="本期评级" />
      <Chart chart={radarChart} rows={rows} height={300} />
      <MiniTable {...measures} isFold={false} />
    </Card>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: edge.inside, textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.sm },
  scores: { marginTop: space.sm },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  last: { alignItems: 'flex-end' },
  periods: { flexDirection: 'row', gap: space.sm },
  risk: { justifyContent: 'flex-start', paddingVertical: space.sm },
  finding: { flex: 1, textAlign: 'right' },
  details: { flexDirection: 'row', flexWrap: 'wrap', gap: space.sm },
  detail: {
    flexGrow: 1,
    flexBasis: '30%',
    padding: space.sm,
    borderRadius: radius.sm,
    backgroundColor: AppColor.MainGrey,
  },
  analysis: { gap: space.lg },
  ribbon: {
    width: 80,
    paddingVertical: 2,
    textAlign: 'center',
    borderBottomRightRadius: radius.md,
    backgroundColor: yellow,
  },
  growth: { lineHeight: 22 },
  comparison: { marginTop: space.sm },
  remark: {
    marginTop: space.sm,
    padding: space.md,
    borderRadius: radius.sm,
    overflow: 'hidden',
    backgroundColor: AppColor.MainGrey,
  },
});
