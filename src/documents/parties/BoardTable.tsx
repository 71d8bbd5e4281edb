/*
 * Shows the rows behind one card, page by page, under an option that the user chooses. The work
 * passes through three components: BoardTable finds the party and card from the page parameters,
 * Options loads the card's options, and Rows starts only once there is at least one, because its
 * first choice is `options[0]`. Each page of rows goes through the party's `withCurves` before it
 * is listed.
 */
import { useCallback, useMemo, useState } from 'react';
import { BillListTemplateCustomer } from '@/components/list/cards/BillListTemplateCustomer';
import type { CardLayout, Row } from '@/components/list/cards/card';
import { FilterMainRoute } from '@/components/list/FilterMainRoute';
import { TabList, type CardProps } from '@/components/list/TabList';
import { rowCountOf, usePages } from '@/components/list/usePages';
import { useRecord } from '@/components/record/useRecord';
import { once } from '@/components/useLoader';
import { EmptyState } from '@/components/ui/EmptyState';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import type { BillParams } from '@/services/billPages';
import { textOf } from '@/services/format';
import { openPage, usePageParams } from '@/services/navigation';
import { optionsOf, requestRows, type BoardCard } from './boards';
import { HighSearch, type HighSearchOption } from './HighSearch';
import type { Party, PartyProps } from './party';

export interface BoardTableParams {
  /** Page of the board, and the name of its card. */
  board: string;
  name: string;
}

/** The parties behind one card of a board. */
export default function BoardTable({ parties }: { parties: readonly Party[] }) {
  const { board = '', name = '' } = usePageParams<BoardTableParams>();
  // The first party that has the board wins, so board names must differ between parties.
  // `Object.hasOwn` ignores inherited names: 'constructor' matches no party unless one defines
  // such a board.
  const party = parties.find(({ boards }) => Object.hasOwn(boards, board));
  const card = party?.boards[board].find((other) => other.name === name);
  if (!party || !card) return <EmptyState />;
  // The key mounts Options anew for a card with another `BillPage`, so the option chosen for one
  // isn't carried over to the other.
  return (
    <FilterMainRoute
      name="客户跟进"
      drawerName="CusListBottomDrawer"
      list={<Options key={card.BillPage} {...{ party, card }} />}
      drawer={<></>}
    />
  );
}

/**
 * Blank text needs its own test because `Number('')` is 0 and would show as "0%". A value of 12.5
 * becomes "12.5%", while words give NaN and stay as they are.
 */
const isNumber = (value: unknown) => textOf(value).trim() !== '' && Number.isFinite(Number(value));

/** A change against the period before comes as a number of percent, or in words. */
const arrange = (rows: Row[]) =>
  rows.map((row) => (isNumber(row.HuanBi) ? { ...row, HuanBi: `${Number(row.HuanBi)}%` } : row));

interface TableProps extends PartyProps {
  card: BoardCard;
}

function Options({ party, card }: TableProps) {
  const { content, retry } = useRecord(card.BillPage, () => optionsOf(party.folder, card), once);
  if (!content) return <LoadingPlaceholder onRetry={retry} />;
  if (!content.length) return <EmptyState />;
  return <Rows {...{ party, card }} options={content} />;
}

function Rows({ party, card, options }: TableProps & { options: HighSearchOption[] }) {
  const { folder, withCurves, list, word } = party;
  const [chosen, setChosen] = useState(options[0]);
  const request = useCallback(
    async (pageindex: number) => withCurves(await requestRows(folder, card, chosen, pageindex)),
    [folder, withCurves, card, chosen],
  );
  const pages = usePages(request, { arrange, changes: [] });
  // Setting the option that is already chosen would change no state and so leave `request` as it
  // was; that case calls `showFirst` instead.
  const choose = (option: HighSearchOption) => (option === chosen ? pages.showFirst() : setChosen(option));

  const layout = useMemo((): CardLayout => {
    // A card may name its own date and amount fields; these defaults apply where it leaves them
    // undefined.
    const { fields, date = 'ChuHuoDanPEDate', amount = 'RMBAmount' } = card;
    return { top: ['CompanyName', date, amount], fields };
  }, [card]);
  // React tells components apart by function identity. Without the memo each render would make a
  // new card type, and the cards on screen would be unmounted and built again.
  const Party = useMemo(
    () =>
      function PartyCard(props: CardProps<Row>) {
        const BillID = props.row.BillID as BillParams['BillID'];
        const open = () => openPage(list.page, { BillID, title: word });
        return <BillListTemplateCustomer {...props} onPress={open} />;
      },
    [list, word],
  );
  return (
    <HighSearch {...{ options, chosen }} onChoose={choose} total={rowCountOf(pages)}>
      <TabList {...{ pages, layout }} card={Party} />
    </HighSearch>
  );
}
