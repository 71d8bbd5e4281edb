import { useCallback, useMemo } from 'react';
import type { BillParams } from '@/services/billPages';
import { documentMoves } from '@/services/endpoints';
import { openPage, type PageTaking } from '@/services/navigation';
import { belongsTo } from '@/services/roleGroups';
import { filterMxDate, type LineGroup } from '@/services/rows';
import { useUser } from '@/services/state';
import type { Role } from '@/services/state/login';
import { useRequest } from '../useRequest';
import { BillListFrame } from './BillListFrame';
import { ButtonStatistics, type StatisticsTotals } from './ButtonStatistics';
import { BillListNewMx } from './cards/BillListNewMx';
import { BillListNewRoot } from './cards/BillListNewRoot';
import type { CardLayout, Row } from './cards/card';
import type { Criteria } from './criteria';
import type { ListRequest } from './listRequest';
import { TabList, type CardProps } from './TabList';
import type { TabPosition } from './TabStrip';
import { numbered, usePages } from './usePages';

/** What a document type says about its lists. */
export interface BillList {
  /** Page of one document. */
  page: PageTaking<BillParams>;
  /** Names a document's page, followed by "单" when opened by document and by "明细" when opened by line. */
  word?: string;
  /** The name by document, where it isn't made so. */
  docTitle?: string;
  /** The card of a document: title, date and amount, and labelled fields. What is given here takes the place of the usual. */
  documentCard?: CardLayout;
  /** The card of a document's lines: title, number and amount, and the fields of each line. */
  lineCard?: CardLayout;
  /** What cards call the colleague who sees to the documents. */
  owner?: '业务员' | '采购员' | '拥有人';
  /** Which amount the first of these cards shows, and which quantity the second. */
  amount?: string;
  quantity?: string;
  /** Makes the cards of the lines, where they aren't one for each document number. */
  groups?: (rows: Row[]) => LineGroup[];
  /** The server has one of the two lists only. */
  only?: 'documents' | 'lines';
  /** A totals bar for everybody, for nobody, or for all but these roles. */
  totals?: boolean | { except: readonly Role[] };
}

interface BillListRootProps extends BillList {
  requests: Record<'list' | 'lines', ListRequest> & { totals?: ListRequest };
  params: Criteria;
  position: TabPosition;
  /** Without it there is neither a totals request nor a totals bar. */
  isNeedStatistics?: boolean;
}

const freshness = { changes: documentMoves };

const defaultDocumentCard = (amount: string, owner: string): CardLayout => ({
  top: ['CompanyName', 'PEDate', amount],
  fields: [
    { name: '单号:', key: 'PENO' },
    { name: `${owner}:`, key: 'OwnerID' },
  ],
});
const defaultLineCard = (quantity: string): CardLayout => ({
  top: ['CompanyName', 'PENO', 'SubTotalAddTax'],
  fields: ['PartNo', 'Brand', quantity, 'Amount'],
});

/** The documents that match the criteria, by document and by line. */
export function BillListRoot({
  page,
  word = '',
  docTitle = word && `${word}单`,
  documentCard,
  lineCard,
  owner = '业务员',
  amount = 'SubTotalAddTax',
  quantity = 'HasSentQty',
  groups = filterMxDate,
  only,
  totals = true,
  requests,
  params,
  position,
  isNeedStatistics = true,
}: BillListRootProps) {
  const { role } = useUser();
  const { list, lines } = requests;
  const documentPages = usePages(
    useCallback((pageindex) => list(params, pageindex), [list, params]),
    { arrange: numbered, ...freshness },
  );
  const linePages = usePages(
    useCallback((pageindex) => lines(params, pageindex), [lines, params]),
    { arrange: groups, ...freshness },
  );

  const { DocumentCard, LinesCard } = useMemo(() => {
    const open = (BillID: unknown, title: string) =>
      openPage(page, { BillID: BillID as BillParams['BillID'], title });
    return {
      DocumentCard: (card: CardProps<Row>) => (
        <BillListNewRoot {...card} onPress={() => open(card.row.BillID, docTitle)} />
      ),
      LinesCard: ({ row: group, layout }: CardProps<LineGroup>) => (
        <BillListNewMx
          {...{ group, layout }}
          onPress={() => open(group.dataDan.BillID, word && `${word}明细`)}
        />
      ),
    };
  }, [page, word, docTitle]);
  const layouts = useMemo(
    () => ({
      document: { ...defaultDocumentCard(amount, owner), ...documentCard },
      lines: { ...defaultLineCard(quantity), ...lineCard },
    }),
    [documentCard, lineCard, owner, amount, quantity],
  );

  if (only === 'documents')
    return <TabList pages={documentPages} card={DocumentCard} layout={layouts.document} />;
  if (only === 'lines') return <TabList pages={linePages} card={LinesCard} layout={layouts.lines} />;

  const hasTotals = typeof totals === 'boolean' ? totals : !belongsTo(totals.except, role);
  return (
    <BillListFrame
      position={position}
      tabs={[
        { title: '按单', pages: documentPages, card: DocumentCard, layout: layouts.document },
        { title: '按明细', pages: linePages, card: LinesCard, layout: layouts.lines },
      ]}
      totals={
        isNeedStatistics && <Totals request={hasTotals ? requests.totals : undefined} params={params} />
      }
    />
  );
}

function Totals({ request, params }: { request?: ListRequest; params: Criteria }) {
  const load = useMemo(() => request && (async () => totalsOf(await request(params))), [request, params]);
  const { content = none, retry } = useRequest(load, freshness);
  return <ButtonStatistics data={content} retry={retry} />;
}

const none = {};

/** Amounts only: an error text is no total. */
const totalsOf = (reply: unknown): StatisticsTotals =>
  typeof reply === 'object' && reply !== null && !Array.isArray(reply) ? (reply as StatisticsTotals) : {};
