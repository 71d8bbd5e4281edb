/*
 * Builds the page component for one key figure from its entry in `screens`. The page turns its
 * route parameter into a period, joins that period's name to the figure's name for the title, and
 * hands the period and the entry's measures to each block. Each block makes its own request from
 * these two, so the totals, the rankings and the charts load apart from one another. Rankings and
 * charts share `askForRanking`, while the totals call `ask` directly because they come as one
 * record and not as rows.
 */
import { useCallback, useMemo } from 'react';
import { ChartBlock, type ChartDefinition } from '@/components/figures/ChartBlock';
import { FigurePage } from '@/components/figures/FigurePage';
import { askForRows, type FigureRow } from '@/components/figures/figureRows';
import { FigureTitle } from '@/components/figures/FigureTitle';
import { newAndOld } from '@/components/figures/people';
import { RankingCard } from '@/components/figures/RankingCard';
import { SummaryPanel } from '@/components/figures/SummaryPanel';
import { useTitle } from '@/components/pageHeader';
import { Card } from '@/components/ui/Card';
import { useRequest } from '@/components/useRequest';
import { ask } from '@/services/ask';
import {
  DaPanActionName,
  periodOf,
  rankingPath,
  type KeyFigure,
  type PeriodCode,
  type Ranked,
} from '@/services/dashboards';
import { formatAmount, getThisRange, textOf } from '@/services/format';
import { openPage, usePageParams } from '@/services/navigation';
import { screens, type PeriodScreen, type RankingDefinition } from './screens';

export interface PeriodParams {
  action: PeriodCode;
}

/** A ranking can be cut to its first rows; a comparison can't. */
const askForRanking = (of: RankingDefinition['of'] | ChartCardProps['of'], ranked: Ranked, Top?: number) =>
  askForRows(rankingPath(of, ranked), of === 'NewOrOld' ? undefined : { query: { Top } });

interface BlockProps extends PeriodParams {
  measures: PeriodScreen['measures'];
}

/** The page of one key figure: the totals of a period, its rankings, and who has brought them about. */
export const periodPage = (page: KeyFigure['page']) =>
  function PeriodPage() {
    // `screens` is a module constant, so the parts taken from it stay the same objects in each
    // render. The request callbacks below name them as dependencies and would change with every
    // render if they were built here.
    const { name, measures, tiles, rankings, people, newAndOld: ring } = screens[page];
    const action = periodOf(usePageParams<PeriodParams>().action);
    const title = DaPanActionName[action] + name;
    useTitle(title);

    // This object is new in each render, which does no harm: it is spread into props, and the
    // blocks depend on `action` and `measures` and not on the object around them.
    const block = { action, measures };
    return (
      <FigurePage>
        <Totals {...block} title={`${title}概况`} tiles={tiles} />
        {rankings.map((ranking) => (
          <Ranking key={ranking.title} {...block} ranking={ranking} />
        ))}
        <ChartCard {...block} {...people} of="OwnerID" />
        {ring && <ChartCard {...block} title={ring} chart={newAndOld} of="NewOrOld" />}
      </FigurePage>
    );
  };

/**
 * Tiles and values are matched by place alone: tile 0 takes values 0 and 1, tile 1 takes 2 and 3.
 * Six values therefore show three tiles, even when four titles are given. Before an answer, or
 * with an empty one, all titles stand without figures.
 */
function Totals({ action, measures, title, tiles }: BlockProps & { title: string; tiles: string[] }) {
  const request = useCallback(
    () => ask<Record<string, string | number>>(rankingPath('Total', { ...measures, action })),
    [measures, action],
  );
  const { content, retry } = useRequest(request);
  // Figures and their changes take turns, under names that nobody knows.
  const values = content && Object.values(content);
  return (
    <SummaryPanel
      title={title}
      note={getThisRange(action)}
      retry={retry}
      tiles={tiles.slice(0, values?.length ? Math.ceil(values.length / 2) : undefined).map((name, place) => ({
        title: name,
        count: formatAmount(values?.[place * 2]),
        compare: values?.[place * 2 + 1],
      }))}
    />
  );
}

function Ranking({ action, measures, ranking }: BlockProps & { ranking: RankingDefinition }) {
  const { title, of, columns, fields, Top, color, opensCustomer } = ranking;
  // Copies the server's fields to the keys of the columns: with `amount: 'RMBPayAmount'`,
  // `row.RMBPayAmount` also becomes `row.amount`. The server's own fields stay in the row, because
  // `onPress` reads `VendorID` and `CompanyName` from it.
  const request = useCallback(async () => {
    const rows = await askForRanking(of, { ...measures, action }, Top);
    const shown = Object.entries(fields);
    return rows.map((row): FigureRow => ({
      ...row,
      ...Object.fromEntries(shown.map(([key, field]) => [key, row[field]])),
    }));
  }, [of, measures, action, fields, Top]);
  // The order of the keys in `columns` is the order of the titles.
  const titles = useMemo(() => Object.entries(columns).map(([key, name]) => ({ key, name })), [columns]);
  return (
    <RankingCard
      title={title}
      request={request}
      columns={titles}
      color={color}
      onPress={
        opensCustomer
          ? ({ VendorID, CompanyName }) =>
              openPage('DaPanCompanyDetail', {
                VendorID: textOf(VendorID),
                CompanyName: textOf(CompanyName),
                action,
              })
          : undefined
      }
    />
  );
}

interface ChartCardProps extends BlockProps {
  title: string;
  chart: ChartDefinition;
  of: 'OwnerID' | 'NewOrOld';
}

function ChartCard({ action, measures, title, chart, of }: ChartCardProps) {
  const request = useCallback(() => askForRanking(of, { ...measures, action }), [of, measures, action]);
  return (
    <Card>
      <FigureTitle title={title} />
      <ChartBlock {...chart} request={request} />
    </Card>
  );
}
