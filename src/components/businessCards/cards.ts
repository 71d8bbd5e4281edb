import dayjs from 'dayjs';
import type { Criteria } from '@/components/list/criteria';
import { pageOfOwn } from '@/components/list/useOwnRows';
import { AppEvents } from '@/services/events';
import { changeItem, readItem } from '@/services/storage';

/** Somebody's business card, as its form names the texts. */
export interface ContactCard {
  id: number;
  name: string;
  company: string;
  /** "2026/12/25" */
  addTime: string;
  /** The job title. */
  remark?: string;
  tel_cell?: string;
  tel_work?: string;
  email?: string;
  addr?: string;
  /** What the person does business in. */
  introduction?: string;
}

/** Leads a card: a company may have given no person. */
export const headingOf = ({ name, company }: ContactCard) => name || company;

/** Stands for a path where the cards have changed. */
export const businessCards = 'BusinessCards';

const allCards = async () => (await readItem<ContactCard[]>(businessCards)) ?? [];

async function change(edit: (cards: ContactCard[]) => ContactCard[], creates = false) {
  await changeItem<ContactCard[]>(businessCards, (cards) => edit(cards ?? []));
  AppEvents.emit(creates ? 'Created' : 'Written', businessCards);
}

/** One page of the user's cards whose name, company or title holds the text. They stay on this phone. */
export const cardsFound = async (criteria: Criteria, page?: number) =>
  pageOfOwn(await allCards(), ['name', 'company', 'remark'], criteria, page);

/** An address gives it as a text. */
export type CardId = string | number;

const hasId = (id: CardId) => (card: ContactCard) => String(card.id) === String(id);

/** Null when it has been deleted. */
export const cardOf = async (id: CardId) => (await allCards()).find(hasId(id)) ?? null;

/** Keeps a card, the newest first. Of one that is there, it changes what is no longer as it was. */
export const keepCard = (card: Partial<ContactCard>, was: Partial<ContactCard> = {}) =>
  change((cards) => {
    const { id } = card;
    if (id !== undefined && cards.some(hasId(id))) {
      const edits = Object.entries(card).filter(([key, text]) => text !== was[key as keyof ContactCard]);
      return cards.map((kept) => (kept.id === id ? { ...kept, ...Object.fromEntries(edits) } : kept));
    }
    const addTime = dayjs().format('YYYY/MM/DD');
    return [{ name: '', company: '', ...card, id: id ?? Date.now(), addTime }, ...cards];
  }, card.id === undefined);

export const dropCard = (id: CardId) => change((cards) => cards.filter((card) => !hasId(id)(card)));
