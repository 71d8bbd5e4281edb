import { useCallback, useMemo } from 'react';
import { BillListNewRootCus } from '@/components/list/cards/BillListNewRootCus';
import type { CardLayout, Row } from '@/components/list/cards/card';
import type { Criteria } from '@/components/list/criteria';
import { FilteredList } from '@/components/list/FilteredList';
import { TabList, type CardProps } from '@/components/list/TabList';
import { usePages } from '@/components/list/usePages';
import type { BillParams } from '@/services/billPages';
import { openPage } from '@/services/navigation';
import type { PartyProps } from './party';

/** All customers or suppliers, each with its curve of the year. */
export default function PartyList({ party }: PartyProps) {
  const { word, list, criteria, drawer } = party;
  return (
    <FilteredList
      {...{ criteria, drawer }}
      name={word}
      drawerName={list.drawerName}
      more={() => openPage(list.create)}
    >
      {(params) => <Parties {...{ party, params }} />}
    </FilteredList>
  );
}

function Parties({ party, params }: PartyProps & { params: Criteria }) {
  const { word, list, requests, withCurves } = party;
  const request = useCallback(
    async (pageindex: number) => withCurves(await requests.list(params, pageindex)),
    [withCurves, requests, params],
  );
  const pages = usePages(request, { keepsRows: true });
  const card = useMemo(
    () =>
      function PartyCard(props: CardProps<Row>) {
        const BillID = props.row.BillID as BillParams['BillID'];
        return <BillListNewRootCus {...props} onPress={() => openPage(list.page, { BillID, title: word })} />;
      },
    [list, word],
  );
  const layout = useMemo(
    (): CardLayout => ({ top: ['CompanyName', 'CreateTime', 'RMBAmount'], fields: list.fields }),
    [list],
  );
  return <TabList {...{ pages, card, layout }} />;
}
