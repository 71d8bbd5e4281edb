import { useMemo } from 'react';
import { View } from 'react-native';
import { Chart } from '@/components/chart/Chart';
import type { ChartRow, F2ChartConfig } from '@/components/chart/config';
import { EmptyState } from '@/components/ui/EmptyState';
import { useRequest } from '../useRequest';
import type { FigureRow } from './figureRows';
import { MiniTable, type MiniColumn } from './MiniTable';

/** What is special about a chart with its table. */
export interface ChartDefinition {
  chart: F2ChartConfig;
  /** Makes the chart's rows of the server's, where they aren't the same. */
  chartRows?: (rows: FigureRow[]) => ChartRow[];
  table?: {
    columns: readonly MiniColumn[];
    /** Makes the table's rows of the server's. */
    rows?: (rows: FigureRow[]) => FigureRow[];
    fileName?: string;
  };
  height?: number;
}

interface ChartBlockProps extends ChartDefinition {
  /** Gives the server's rows, as `askForRows` does. */
  request: () => Promise<FigureRow[]>;
}

const asTheyAre = (rows: FigureRow[]) => rows;

/** A chart of what a request brings, over a table of the same. */
export function ChartBlock({ request, chart, chartRows = asTheyAre, table, height = 280 }: ChartBlockProps) {
  const { content, retry } = useRequest(request);
  const charted = useMemo(() => content && chartRows(content), [content, chartRows]);
  const { rows: tableRows = asTheyAre } = table ?? {};
  const listed = useMemo(() => (content ? tableRows(content) : []), [content, tableRows]);

  if (retry)
    return (
      <View style={{ height }}>
        <EmptyState onPress={retry} />
      </View>
    );
  return (
    <>
      <Chart chart={chart} rows={charted} height={height} />
      {table && listed.length > 0 && (
        <MiniTable columns={table.columns} rows={listed} fileName={table.fileName} />
      )}
    </>
  );
}
