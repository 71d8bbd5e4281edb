import { useCallback, useMemo } from 'react';
import { BillListTemplateCustomer } from '@/components/list/cards/BillListTemplateCustomer';
import type { Row } from '@/components/list/cards/card';
import type { Criteria } from '@/components/list/criteria';
import { TabList, type CardProps } from '@/components/list/TabList';
import { numbered, usePages } from '@/components/list/usePages';
import type { Party } from '@/documents/parties/party';
import type { BillParams } from '@/services/billPages';
import { openPage, type PageTaking } from '@/services/navigation';

interface PartiesProps {
  party: Party;
  params: Criteria;
  /** What a tap opens. */
  page: PageTaking<BillParams>;
  title: string;
}

/** Customers or suppliers as dense cards. */
export function Parties({ party: { list, requests, withCurves }, params, page, title }: PartiesProps) {
  const request = useCallback(
    async (pageindex: number) => withCurves(await requests.list(params, pageindex)),
    [withCurves, requests, params],
  );
  const pages = usePages(request, { arrange: numbered, keepsRows: true });
  const card = useMemo(
    () =>
      function PartyCard({ row }: CardProps<Row>) {
        const BillID = row.BillID as BillParams['BillID'];
        return (
          <BillListTemplateCustomer
            row={row}
            layout={{ fields: list.fields }}
            onPress={() => openPage(page, { BillID, title })}
          />
        );
      },
    [list, page, title],
  );
  return <TabList {...{ pages, card }} />;
}
