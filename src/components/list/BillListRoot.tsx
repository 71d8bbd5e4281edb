import { useCallback, useMemo } from 'react';
import type { Fields } from '@/services/endpoints';
import { openPage, type PageKey } from '@/services/navigation';
import { filterMxDate, type LineGroup } from '@/services/rows';
import { BillListFrame } from './BillListFrame';
import { BillListNewMx } from './cards/BillListNewMx';
import { BillListNewRoot } from './cards/BillListNewRoot';
import type { LabelledKey, Row } from './cards/card';
import type { Criteria } from './criteria';
import { getParams } from './listRequest';
import type { CardProps } from './TabList';
import type { TabPosition } from './tabPosition';
import { usePages } from './usePages';

type Fetcher = (call: { Query?: Fields; formData: FormData }) => Promise<unknown>;

export interface BillListRootProps {
  params: Criteria;
  offset: TabPosition;
  GetLeftGetDate: Fetcher;
  GetRightGetDate: Fetcher;
  GetStatisticsTotal?: Fetcher;
  isNeedStatistics?: boolean;
  /** Page of one document. */
  Path: PageKey;
  title?: string;
  TypeDanField?: LabelledKey[];
  TypeDanTopField?: string[];
  TypeMXField?: string[];
  TypeMXTopField?: string[];
  /** Changes the groups by line before they are shown. */
  customMxFormattr?: (groups: LineGroup[]) => void;
}

const pagesBy = (fetcher: Fetcher, params: Criteria) => (pageindex: number) =>
  fetcher({ Query: { pageindex }, formData: getParams(params) });

const numbered = (rows: Row[]): Row[] => rows.map((row, index) => ({ ...row, id: index + 1 }));

/** The documents that match the criteria, by document and by line. */
export function BillListRoot({
  params,
  GetLeftGetDate,
  GetRightGetDate,
  Path,
  title = '',
  TypeDanField = defaults.TypeDanField,
  TypeDanTopField = defaults.TypeDanTopField,
  TypeMXField = defaults.TypeMXField,
  TypeMXTopField = defaults.TypeMXTopField,
  customMxFormattr,
  ...frame
}: BillListRootProps) {
  const grouped = useCallback(
    (rows: Row[]) => {
      const groups = filterMxDate(rows);
      customMxFormattr?.(groups);
      return groups;
    },
    [customMxFormattr],
  );
  const documents = usePages(
    useMemo(() => pagesBy(GetLeftGetDate, params), [GetLeftGetDate, params]),
    numbered,
  );
  const lines = usePages(
    useMemo(() => pagesBy(GetRightGetDate, params), [GetRightGetDate, params]),
    grouped,
  );

  const { DocumentCard, LineCard } = useMemo(() => {
    const open = (BillID: unknown, kind: string) => openPage(Path, { BillID, title: title && title + kind });
    return {
      DocumentCard: ({ Data, field, topField }: CardProps<Row, LabelledKey>) => (
        <BillListNewRoot
          data={Data}
          title={Data.CompanyName as string}
          field={field}
          topField={topField}
          onPress={() => open(Data.BillID, '单')}
        />
      ),
      LineCard: ({ Data, field, topField }: CardProps<LineGroup, string>) => (
        <BillListNewMx
          DataDan={Data.dataDan}
          DataMx={Data.dataMx}
          field={field}
          topField={topField}
          onPress={() => open(Data.dataDan.BillID, '明细')}
        />
      ),
    };
  }, [Path, title]);

  return (
    <BillListFrame
      {...frame}
      params={params}
      left={documents}
      right={lines}
      TypeDan={DocumentCard}
      TypeMx={LineCard}
      TypeDanField={TypeDanField}
      TypeDanTopField={TypeDanTopField}
      TypeMXField={TypeMXField}
      TypeMXTopField={TypeMXTopField}
    />
  );
}

const defaults = {
  TypeDanField: [
    { name: '单号:', key: 'PENO' },
    { name: '业务员:', key: 'OwnerID' },
  ],
  TypeDanTopField: ['CompanyName', 'PEDate', 'SubTotalAddTax'],
  TypeMXField: ['PartNo', 'Brand', 'HasSentQty', 'Amount'],
  TypeMXTopField: ['CompanyName', 'PENO', 'SubTotalAddTax'],
};
