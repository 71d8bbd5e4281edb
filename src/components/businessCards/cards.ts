import dayjs from 'dayjs';
import type { Criteria } from '@/components/list/criteria';
import { AppEvents } from '@/services/events';
import { textOf } from '@/services/format';
import { readItem, setItem_Ls } from '@/services/storage';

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

async function keep(cards: ContactCard[]) {
  await setItem_Ls(businessCards, cards);
  AppEvents.emit('Written', businessCards);
}

const pageSize = 20;

/** One page of the user's cards whose name, company or title holds the text. They stay on this phone. */
export async function cardsFound({ SearchTextID }: Criteria, page = 1) {
  const text = textOf(SearchTextID).trim();
  const found = (await allCards()).filter(({ name, company, remark = '' }) =>
    [name, company, remark].some((part) => part.includes(text)),
  );
  return { total: found.length, rows: found.slice((page - 1) * pageSize, page * pageSize) };
}

export const cardOf = async (id: number) => (await allCards()).find((card) => card.id === id);

/** Keeps a card, the newest first; one with an id takes the place of what it was. */
export async function keepCard(card: Partial<ContactCard>) {
  const cards = await allCards();
  if (card.id !== undefined) {
    await keep(cards.map((kept) => (kept.id === card.id ? { ...kept, ...card } : kept)));
    return;
  }
  const added = { name: '', company: '', ...card, id: Date.now(), addTime: dayjs().format('YYYY/MM/DD') };
  await keep([added, ...cards]);
}

export const dropCard = async (id: number) => keep((await allCards()).filter((card) => card.id !== id));
