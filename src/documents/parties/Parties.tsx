import { useCallback, useMemo, type ComponentType } from 'react';
import { BillListNewRootCus } from '@/components/list/cards/BillListNewRootCus';
import type { CardLayout, Row } from '@/components/list/cards/card';
import type { Criteria } from '@/components/list/criteria';
import { TabList, type CardProps } from '@/components/list/TabList';
import { usePages } from '@/components/list/usePages';
import type { BillParams } from '@/services/billPages';
import { openPage, type PageTaking } from '@/services/navigation';
import type { PartyProps } from './party';

interface PartiesProps extends PartyProps {
  params: Criteria;
  card?: ComponentType<CardProps<Row> & { onPress: () => void }>;
  /** What a tap opens, where that isn't the party's own page. */
  page?: PageTaking<BillParams>;
  title?: string;
}

/** Customers or suppliers, each with its curve of the year. */
export function Parties({
  party: { word, list, requests, withCurves },
  params,
  card: PartyCard = BillListNewRootCus,
  page = list.page,
  title = word,
}: PartiesProps) {
  const request = useCallback(
    async (pageindex: number) => withCurves(await requests.list(params, pageindex)),
    [withCurves, requests, params],
  );
  const pages = usePages(request, { changes: [] });
  const card = useMemo(
    () =>
      function OpeningCard(props: CardProps<Row>) {
        const BillID = props.row.BillID as BillParams['BillID'];
        return <PartyCard {...props} onPress={() => openPage(page, { BillID, title })} />;
      },
    [PartyCard, page, title],
  );
  const layout = useMemo(
    (): CardLayout => ({ top: ['CompanyName', 'CreateTime', 'RMBAmount'], fields: list.fields }),
    [list],
  );
  return <TabList {...{ pages, card, layout }} />;
}
