import type { ComponentType } from 'react';
import type { Load } from '@/components/routes';
import type { BillParams } from '@/services/billPages';
import type { BoardTableParams } from './BoardTable';
import type { ComplaintParams, PartyProps } from './party';

const parties = {
  customers: () => import('./customers'),
  suppliers: () => import('./suppliers'),
};

type Which = keyof typeof parties;
/** The page of one side. The type is written out, since route tables tell what every page is opened with. */
type PageOfParty<Params = undefined> = (which: Which) => Load<Params>;

/** A page for customers and suppliers alike: a route table says of whom it is. */
const shared =
  (load: () => Promise<{ default: unknown }>) =>
  (which: Which) =>
  async (): Promise<{ default: unknown }> => {
    const [{ default: party }, screen] = await Promise.all([parties[which](), load()]);
    const Screen = screen.default as ComponentType<PartyProps>;
    return { default: () => <Screen party={party} /> };
  };

export const partyList: PageOfParty = shared(() => import('./PartyList'));
/** One customer or supplier, */
export const partyPage: PageOfParty<BillParams> = shared(() => import('./PartyPage'));
/** and what belongs to him. */
export const partyDocuments: PageOfParty<Pick<BillParams, 'BillID'>> = shared(
  () => import('./PartyDocuments'),
);
export const partyStatistics: PageOfParty<Pick<BillParams, 'BillID'>> = shared(
  () => import('./PartyStatistics'),
);
export const partyRating: PageOfParty = shared(() => import('./PartyRating'));
/** What staff complain about, */
export const partyComplaints: PageOfParty = shared(() => import('./ComplaintList'));
/** and one complaint, to write or to read. */
export const partyComplaint: PageOfParty<ComplaintParams | undefined> = shared(() => import('./Complaint'));

/** Cards that lead to parties by level, category or warning. The board is that of the page's key. */
export const partyBoard: PageOfParty = shared(() => import('./Board'));
/** What is behind such a card, whoever it lists. */
export const boardTable: Load<BoardTableParams> = async () => {
  const [screen, ...loaded] = await Promise.all([
    import('./BoardTable'),
    parties.customers(),
    parties.suppliers(),
  ]);
  const Table = screen.default;
  const known = loaded.map((module) => module.default);
  return { default: () => <Table parties={known} /> };
};
