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
import { TabList, type CardProps } from './TabList';
import type { TabPosition } from './tabPosition';
import { usePages } from './usePages';

type Fetcher = (call: { Query?: Fields; formData: FormData }) => Promise<unknown>;

export interface BillListRootProps {
  params: Criteria;
  offset: TabPosition;
  GetLeftGetDate: Fetcher;
  /** None where the server has no list by line: then there are no tabs either. */
  GetRightGetDate?: Fetcher;
  GetStatisticsTotal?: Fetcher;
  isNeedStatistics?: boolean;
  /** Page of one document. */
  Path: PageKey;
  title?: string;
  /** The page's title by document, where it isn't `title` with "单". */
  docTitle?: string;
  TypeDanField?: LabelledKey[];
  TypeDanTopField?: string[];
  TypeMXField?: string[];
  TypeMXTopField?: string[];
  /** Changes the groups by line before they are shown. */
  customMxFormattr?: (groups: LineGroup[]) => void;
}

const pagesBy = (fetcher: Fetcher | undefined, params: Criteria) => async (pageindex: number) =>
  fetcher?.({ Query: { pageindex }, formData: getParams(params) });

const numbered = (rows: Row[]): Row[] => rows.map((row, index) => ({ ...row, id: index + 1 }));

/** The documents that match the criteria, by document and by line. */
export function BillListRoot({
  params,
  GetLeftGetDate,
  GetRightGetDate,
  Path,
  title = '',
  docTitle = title && `${title}单`,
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
    const open = (BillID: unknown, name: string) => openPage(Path, { BillID, title: name });
    return {
      DocumentCard: ({ Data, field, topField }: CardProps<Row, LabelledKey>) => (
        <BillListNewRoot
          data={Data}
          title={Data.CompanyName as string}
          field={field}
          topField={topField}
          onPress={() => open(Data.BillID, docTitle)}
        />
      ),
      LineCard: ({ Data, field, topField }: CardProps<LineGroup, string>) => (
        <BillListNewMx
          DataDan={Data.dataDan}
          DataMx={Data.dataMx}
          field={field}
          topField={topField}
          onPress={() => open(Data.dataDan.BillID, title && `${title}明细`)}
        />
      ),
    };
  }, [Path, title, docTitle]);

  if (!GetRightGetDate) {
    return <TabList pages={documents} Card={DocumentCard} field={TypeDanField} topField={TypeDanTopField} />;
  }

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
