/*
 * Shows a table of four warehouse activities for today, this week and this month. One request
 * supplies the month's numbers for those operations that carry a `total`.
 */
import { MiniTable } from '@/components/figures/MiniTable';
import { Card } from '@/components/ui/Card';
import { Retry } from '@/components/ui/Retry';
import { BlockTitle } from '@/components/ui/Titles';
import { useRequest } from '@/components/useRequest';
import { textOf } from '@/services/format';
import { getHQHomeTotal } from '../logistics/totals';

const periods = ['今日', '本周', '本月'];
const columns = ['', ...periods].map((name) => ({ name, key: name, flex: 1 }));

/** The server counts some of them, and by the month only. */
const operations = [
  { name: '拣货次数' },
  { name: '验货次数' },
  { name: '拿货次数', total: 'NaHuo' },
  { name: '发快递次数', total: 'KuaiDi' },
] as const;

/** How often the warehouse has done what. */
export function HouQinAnalysis() {
  const { content, retry } = useRequest(getHQHomeTotal);
  // Rows exist before the reply does, so the table has its four lines from the start. A missing
  // `total`, a missing reply and an empty text all end as '--'.
  const rows = operations.map((operation) => ({
    '': operation.name,
    今日: '--',
    本周: '--',
    本月: ('total' in operation && textOf(content?.[operation.total])) || '--',
  }));
  return (
    <Card>
      <BlockTitle title="其他分析" />
      <MiniTable columns={columns} rows={rows} />
      <Retry onRetry={retry} />
    </Card>
  );
}
