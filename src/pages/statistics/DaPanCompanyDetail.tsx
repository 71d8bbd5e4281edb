import { useMemo, useState } from 'react';
import type { FigureRow } from '@/components/figures/figureRows';
import { miniColumns } from '@/components/figures/MiniTable';
import { numbered } from '@/components/list/usePages';
import { useRecord } from '@/components/record/useRecord';
import { ScrolledTable, useTable, type SortEntry } from '@/components/table';
import { windowWidth } from '@/platform/windowWidth';
import { ask, formOf } from '@/services/ask';
import { periodOf, type PeriodCode } from '@/services/dashboards';
import { formEncode } from '@/services/endpoints';
import { numberOf } from '@/services/format';
import { usePageParams } from '@/services/navigation';
import { rowsOf } from '@/services/rows';

export interface CompanyDetailParams {
  VendorID: string;
  CompanyName: string;
  action: PeriodCode;
}

const columns = [
  { name: '型号', key: '型号' },
  { name: '金额', key: '金额' },
  { name: '出货数量', key: '出货数量' },
];

async function GetCompany_Detail(VendorID: string, action: PeriodCode): Promise<FigureRow[]> {
  const query = formEncode({ VendorID, action: 'Company_Detail' });
  const rows = rowsOf(await ask(`home/dapan_chuhuodan_${action}.ashx?${query}`, { body: formOf() }));
  return rows.map(({ PartNo, RMBAmount, HasSentQty }) => ({
    型号: PartNo,
    金额: RMBAmount,
    出货数量: HasSentQty,
  }));
}

const amountOf = (row: FigureRow) => numberOf(row.金额);

/** What one customer has got in a period, by part number. */
export default function DaPanCompanyDetail() {
  const { VendorID, action: asked } = usePageParams<CompanyDetailParams>();
  const action = periodOf(asked);

  const { content, retry, reload } = useRecord(VendorID, (id) => GetCompany_Detail(id, action), {
    changes: [],
    opening: action,
  });
  const [sorted, setSorted] = useState<SortEntry>();
  const rows = useMemo(() => {
    const all = content ?? [];
    if (!sorted) return all;
    const largestFirst = [...all].sort((one, other) => amountOf(other) - amountOf(one));
    return sorted.status === 'arrowdown' ? largestFirst : largestFirst.reverse();
  }, [content, sorted]);
  const table = useTable(
    useMemo(() => miniColumns({ columns, rows }, windowWidth), [rows]),
    useMemo(() => numbered(rows), [rows]),
    { containerItemHeight: 42, sortKey: ['金额'], sortData: setSorted },
  );
  return <ScrolledTable {...{ table, reload, retry }} isEmpty={!!content || !!retry} />;
}
