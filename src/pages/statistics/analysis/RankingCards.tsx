import { useCallback, useMemo, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chart } from '@/components/chart/Chart';
import type { FigureRow } from '@/components/figures/figureRows';
import { LineProgress, SingleLineProgress } from '@/components/figures/LineProgress';
import { MiniTable } from '@/components/figures/MiniTable';
import { createDoubleLineChart } from '@/components/figures/rankingBars';
import { PagingContainer } from '@/components/list/PagingContainer';
import type { SortEntry } from '@/components/table';
import { Card } from '@/components/ui/Card';
import { EmptyState } from '@/components/ui/EmptyState';
import { WordButton } from '@/components/ui/Press';
import { BlockTitle } from '@/components/ui/Titles';
import { space } from '@/components/ui/theme';
import { useRequest } from '@/components/useRequest';
import { downloadTable } from '@/services/files';
import { numberOf, formatAmount, thousands } from '@/services/format';
import { FloorTotalPaging, rowsOf } from '@/services/rows';
import { useUser } from '@/services/state';
import { chartOf, chartRowsOf } from './charts';
import { LoadingText } from './LoadingText';
import { askForData, type Asked } from './periods';
import type { Ranking } from './views';

interface RankingCardsProps {
  ranking: Ranking;
  asked: Asked;
  /** Stands over the bars or the chart. */
  bar?: ReactNode;
  /** Another page of the ranking begins. */
  onTurn: () => void;
}

/** The rows under the titles of their columns. */
async function requestRanking({ path, columns, byProfit }: Ranking, asked: Asked, page?: number) {
  const reply = await askForData(path, asked, page);
  const [name, ...figures] = Object.entries(columns);
  const read = rowsOf(reply).map((row): FigureRow => ({
    ...row,
    [name[0]]: row[name[1]],
    ...Object.fromEntries(figures.map(([title, field]) => [title, numberOf(row[field])])),
  }));
  return { rows: byProfit ? largestProfits(barsOf(read, columns)) : read, total: reply.total };
}

/** As bars are drawn: a name, an amount, a profit. */
function barsOf(rows: FigureRow[], columns: Ranking['columns']): FigureRow[] {
  const [name, amount, profit] = Object.keys(columns);
  return rows.map((row) => ({ ...row, name: row[name], amount: row[amount], profit: row[profit] }));
}

const largestProfits = (bars: FigureRow[]) => createDoubleLineChart(bars).map(({ row }) => row);

/** A ranking as bars or as a chart, over or beside its table. */
export function RankingCards({ ranking, asked, bar, onTurn }: RankingCardsProps) {
  const { columns, paged, title, table, bars, chart, managersOnly } = ranking;
  const [turned, setTurned] = useState({ asked, page: 1, total: 0 });
  const { page, total: known } = turned.asked === asked ? turned : { page: 1, total: 0 };
  const request = useCallback(
    () => requestRanking(ranking, asked, paged ? page : undefined),
    [ranking, asked, paged, page],
  );
  const { content, waiting, retry } = useRequest(request);
  const rows = content?.rows;
  // A page that can't be read leaves the way to the others.
  const total = Number(content?.total ?? known);

  const { role } = useUser();
  const titles = useMemo(
    () => Object.keys(columns).filter((name) => role === 'admin' || name !== managersOnly),
    [columns, managersOnly, role],
  );
  const place = (drawn: ReactNode) =>
    retry ? (
      <EmptyState onPress={retry} />
    ) : (
      <View style={!rows?.length && styles.place}>
        {rows?.length === 0 ? <EmptyState text="暂无数据。" /> : drawn}
        {waiting && <LoadingText over={rows ? 'figures' : 'nothing'} />}
      </View>
    );
  const { ordered, sortData } = useSorted(rows);
  const tableColumns = useMemo(() => titles.map((name) => ({ name, key: name })), [titles]);
  const listed = ordered && (
    <MiniTable
      columns={tableColumns}
      rows={ordered}
      isFold={false}
      sortKey={table?.sortKey}
      sortData={sortData}
    />
  );
  return (
    <>
      {(bar || title) && (
        <Card>
          {bar}
          {title && <BlockTitle title={title} />}
          {place(
            <>
              {chart && <RankingChart rows={rows} titles={titles} chart={chart} />}
              {bars && rows && <Bars rows={barsOf(rows, columns)} names={titles.slice(1, 3)} {...bars} />}
              {table && !table.title && listed}
            </>,
          )}
        </Card>
      )}
      {table?.title && (
        <Card>
          <BlockTitle title={table.title}>
            {ordered && (
              <WordButton
                inline
                title="表格下载"
                tone="quiet"
                onPress={() =>
                  downloadTable({
                    tableData: ordered,
                    header: titles,
                    bodyKeys: titles,
                    fileName: table.fileName,
                  })
                }
              />
            )}
          </BlockTitle>
          {place(listed)}
          {paged && (
            <PagingContainer
              total={FloorTotalPaging(total / 20)}
              currentPage={page}
              setCurrentPage={(next) => {
                setTurned({ asked, page: next, total });
                onTurn();
              }}
            />
          )}
        </Card>
      )}
    </>
  );
}

type BarsProps = NonNullable<Ranking['bars']> & { rows: FigureRow[]; names: string[] };

function Bars({ rows, names, kind, first, widthKey, color }: BarsProps) {
  if (kind === 'two') return <LineProgress data={largestProfits(rows).slice(0, first)} names={names} />;
  return (
    <SingleLineProgress
      data={rows.slice(0, first)}
      widthKey={widthKey}
      mainColor={color}
      format={widthKey ? thousands : formatAmount}
    />
  );
}

interface RankingChartProps {
  rows?: FigureRow[];
  titles: string[];
  chart: NonNullable<Ranking['chart']>;
}

function RankingChart({ rows, titles, chart }: RankingChartProps) {
  const [drawn, charted] = useMemo(() => {
    const shown = { ...chart, bars: chart.bars.filter((name) => titles.includes(name)) };
    return [chartOf(titles[0], shown, rows?.length), rows && chartRowsOf(rows, shown)];
  }, [rows, titles, chart]);
  return <Chart chart={drawn} rows={charted} height={chart.height} />;
}

/** The rows in the order that the table's titles have been tapped for. */
function useSorted(rows?: FigureRow[]) {
  const [sorted, sortData] = useState<SortEntry>();
  // The titles lose their arrows while there is nothing to list.
  if (sorted && !rows?.length) sortData(undefined);
  const ordered = useMemo(() => {
    if (!sorted || !rows) return rows;
    const sign = sorted.status === 'arrowup' ? 1 : -1;
    return [...rows].sort((one, other) => sign * (numberOf(one[sorted.key]) - numberOf(other[sorted.key])));
  }, [rows, sorted]);
  return { ordered, sortData };
}

const styles = StyleSheet.create({ place: { minHeight: 200, paddingTop: space.sm } });
