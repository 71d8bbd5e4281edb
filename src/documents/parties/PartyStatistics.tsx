import { useCallback, useMemo } from 'react';
import { Chart } from '@/components/chart/Chart';
import { chartColors, type F2ChartConfig } from '@/components/chart/config';
import { FigurePage } from '@/components/figures/FigurePage';
import { MiniTable } from '@/components/figures/MiniTable';
import { CountCusHeader, CountSupHeader } from './PartySummary';
import { amountCell } from '@/components/table';
import { Card } from '@/components/ui/Card';
import { EmptyState } from '@/components/ui/EmptyState';
import { BlockTitle } from '@/components/ui/Titles';
import { useRequest } from '@/components/useRequest';
import { ask } from '@/services/ask';
import type { BillParams } from '@/services/billPages';
import { numberOf } from '@/services/format';
import { usePageParams } from '@/services/navigation';
import type { PartyProps, Series } from './party';

const summaries = { CusList: CountCusHeader, SupList: CountSupHeader };

/** What has been traded with one customer or supplier in the last twelve months. */
export default function PartyStatistics({ party }: PartyProps) {
  const { BillID } = usePageParams<BillParams>();
  const Summary = summaries[party.BillPage];
  if (BillID === undefined) return <EmptyState />;
  return (
    <FigurePage>
      <Summary BillID={BillID} />
      <Charts {...{ party, BillID }} />
    </FigurePage>
  );
}

/** Pairs of a label and a figure. */
type Pairs = readonly (readonly [string, unknown])[];

function Charts({ party: { folder, series }, BillID }: PartyProps & Pick<BillParams, 'BillID'>) {
  const request = useCallback(
    () =>
      ask<Record<string, Pairs>>(`${folder}/fenxi.ashx?action=Charts`, { query: { type: 'month', BillID } }),
    [folder, BillID],
  );
  const { content, retry } = useRequest(request);
  if (retry) return <EmptyState onPress={retry} />;
  return series.map((one) => (
    <SeriesCard key={one.field} series={one} pairs={content && (content[one.field] ?? [])} />
  ));
}

const { blue } = chartColors;

interface SeriesCardProps {
  series: Series;
  /** Absent until they have arrived. */
  pairs?: Pairs;
}

function SeriesCard({ series: { title, label, value, listed }, pairs }: SeriesCardProps) {
  const chart = useMemo(
    (): F2ChartConfig => ({
      type: 'DanZhuZhuang',
      position: `${label}*${value}`,
      legendItems: [{ name: value, fill: blue }],
      // Part numbers are too long to stand side by side, and the table tells them.
      axis: listed,
    }),
    [label, value, listed],
  );
  const rows = useMemo(
    () =>
      Array.isArray(pairs)
        ? pairs.map(([name, figure]) => ({ [label]: name, [value]: numberOf(figure) }))
        : pairs && [],
    [pairs, label, value],
  );
  const columns = [
    { name: label, key: label },
    { name: value, key: value, width: 120, cell: amountCell(value) },
  ];
  return (
    <Card>
      <BlockTitle title={title} />
      <Chart chart={chart} rows={rows} height={280} />
      {listed && !!rows?.length && <MiniTable columns={columns} rows={rows} fileName={title} />}
    </Card>
  );
}
