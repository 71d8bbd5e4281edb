import { useCallback, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BillListNewMx } from '@/components/list/cards/BillListNewMx';
import { BillListNewRoot } from '@/components/list/cards/BillListNewRoot';
import type { CardLayout, Row } from '@/components/list/cards/card';
import { TabList, type CardProps } from '@/components/list/TabList';
import { TabStrip, useTabPosition } from '@/components/list/TabStrip';
import { usePages } from '@/components/list/usePages';
import { useRecord } from '@/components/record/useRecord';
import { once } from '@/components/useLoader';
import { AppColor } from '@/components/ui/theme';
import { useRead } from '@/platform/held';
import { ask, formOf } from '@/services/ask';
import type { BillParams } from '@/services/billPages';
import { numberOf } from '@/services/format';
import { openPage, usePageParams } from '@/services/navigation';
import type { LineGroup } from '@/services/rows';
import { t } from '@/services/translation';
import type { PartyProps, RelatedDocuments } from './party';

type Id = BillParams['BillID'];

/** The documents of one customer or supplier, type by type. */
export default function PartyDocuments({ party }: PartyProps) {
  const { BillID } = usePageParams<BillParams>();
  const position = useTabPosition();
  const inFront = useRead(position);
  const counts = useCounts(party.documents, BillID);
  const documents = party.documents[inFront];
  return (
    <View style={styles.page}>
      <TabStrip position={position} titles={party.documents.map(({ label }) => label)} counts={counts} />
      {BillID !== undefined && (
        <Documents key={`${documents.key} ${BillID}`} {...{ party, documents, BillID }} />
      )}
    </View>
  );
}

/** How many documents of each type there are, as soon as the server has told. One that can't be counted keeps its number. */
function useCounts(types: readonly RelatedDocuments[], BillID: Id | undefined): (number | undefined)[] {
  const [counted, setCounted] = useState<{ of?: Id; counts: Record<number, number> }>({ counts: {} });
  const newest = useRef({});
  useRecord(
    BillID,
    (party) => {
      const reading = (newest.current = {});
      return Promise.all(
        types.map(async ({ id }) => {
          // The server counts for suppliers under the same name.
          const query = { tabs: id, BillPage: 'CusList', id: party };
          const call = { query, body: formOf(), quiet: true };
          const count = numberOf((await ask<Row>('stock/select.ashx?action=Count', call))[id]);
          if (newest.current !== reading) return;
          setCounted((now) => ({
            of: party,
            counts: { ...(now.of === party && now.counts), [id]: count },
          }));
        }),
      );
    },
    once,
  );
  return types.map(({ id }) => (counted.of === BillID ? counted.counts[id] : undefined));
}

/** The server reckons these amounts in RMB, whatever the document's currency is. */
const documentCard = (owner: string): CardLayout => ({
  top: ['PENO', 'PEDate', 'RMBAmount'],
  titleElse: 'CompanyName',
  fields: [{ name: owner, key: 'OwnerID' }],
});
const documentCards = { Cus: documentCard('业务员:'), Sup: documentCard('采购员:') };

interface DocumentsProps extends PartyProps {
  documents: RelatedDocuments;
  BillID: Id;
}

function Documents({ party: { BillPage, side }, documents, BillID }: DocumentsProps) {
  const { key, page, label, title = label, lineFields } = documents;
  const request = useCallback(
    (pageindex: number) =>
      ask(`stock/select.ashx?action=Stock_${key}_${side}`, {
        query: { para: BillID, BillPage, pageindex, pagesize: 20 },
        body: formOf({ formData: '' }),
      }),
    [key, side, BillID, BillPage],
  );
  const pages = usePages(request, { changes: [] });
  const card = useMemo(
    () =>
      function RelatedCard({ row, layout }: CardProps<Row>) {
        const open = () => openPage(page, { BillID: row.BillID as Id, title: t(title) });
        if (!lineFields) return <BillListNewRoot {...{ row, layout }} onPress={open} />;
        const group = { dataDan: row, dataMx: [row] } as unknown as LineGroup;
        return <BillListNewMx {...{ group, layout }} onPress={open} />;
      },
    [page, title, lineFields],
  );
  const layout = useMemo(
    () => (lineFields ? { top: ['PENO', '', 'Amount'], fields: lineFields } : documentCards[side]),
    [lineFields, side],
  );
  return <TabList {...{ pages, card, layout }} />;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: AppColor.MainGrey } });
