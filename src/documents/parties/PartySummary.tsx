import { useCallback } from 'react';
import { useRequest } from '@/components/useRequest';
import { ask } from '@/services/ask';
import { textOf } from '@/services/format';
import { SummaryPanel } from '@/components/figures/SummaryPanel';

interface Definition {
  path: string;
  title: string;
  /** Title → its field in the answer; the change has "_pre" behind it. Both sides call them sales. */
  tiles: Record<string, string>;
}

const customer: Definition = {
  path: 'cus/fenxi.ashx?action=Count',
  title: '客户统计概括',
  tiles: {
    近12个月型号数: 'xiaoshou_partno',
    近12个月出货量: 'xiaoshou_qty',
    近1个月销售额: 'xiaoshou',
    近3个月销售额: 'xiaoshou2',
    近12个月销售额: 'xiaoshou3',
    近12个月利润: 'xiaoshou4',
    总计销售额: 'xiaoshou5',
  },
};
const supplier: Definition = {
  path: 'sup/fenxi.ashx?action=Count',
  title: '供应商统计概括',
  tiles: {
    近12个月型号数: 'xiaoshou_partno',
    近12个月入库量: 'xiaoshou_qty',
    近1个月采购额: 'xiaoshou',
    近3个月采购额: 'xiaoshou2',
    近12个月采购额: 'xiaoshou3',
    总计采购额: 'xiaoshou4',
  },
};

interface PartyProps {
  BillID: string | number;
}

/** What has been traded with one customer. */
export const CountCusHeader = (props: PartyProps) => <PartySummary {...props} definition={customer} />;
/** What has been traded with one supplier. */
export const CountSupHeader = (props: PartyProps) => <PartySummary {...props} definition={supplier} />;

function PartySummary({ BillID, definition }: PartyProps & { definition: Definition }) {
  const { path, title, tiles } = definition;
  const request = useCallback(
    () => ask<Record<string, unknown>>(path, { query: { BillID } }),
    [path, BillID],
  );
  const { content, retry } = useRequest(request);
  return (
    <SummaryPanel
      title={title}
      retry={retry}
      tiles={Object.entries(tiles).map(([name, field]) => ({
        title: name,
        count: textOf(content?.[field]) || '--',
        compare: content?.[`${field}_pre`],
      }))}
    />
  );
}
