import type { ComponentType } from 'react';
import type { Load } from '@/components/routes';
import type { BillParams } from '@/services/billPages';
import type { PartyProps } from './party';

const parties = {
  customers: () => import('./customers'),
  suppliers: () => import('./suppliers'),
};

type Which = keyof typeof parties;

/** A page for customers and suppliers alike: a route table says of whom it is. */
const shared =
  (load: () => Promise<{ default: unknown }>) =>
  (which: Which) =>
  async (): Promise<{ default: unknown }> => {
    const [{ default: party }, screen] = await Promise.all([parties[which](), load()]);
    const Page = screen.default as ComponentType<PartyProps>;
    return { default: () => <Page party={party} /> };
  };

export const partyList: (which: Which) => Load<undefined> = shared(() => import('./PartyList'));
/** One customer or supplier, */
export const partyPage: (which: Which) => Load<BillParams> = shared(() => import('./PartyPage'));
/** and what belongs to him. */
export const partyDocuments: (which: Which) => Load<Pick<BillParams, 'BillID'>> = shared(
  () => import('./PartyDocuments'),
);
