import type { FeedbackFormProps } from '@/components/feedback/FeedbackForm';
import type { CardLayout, Row } from '@/components/list/cards/card';
import type { Criteria, Criterion } from '@/components/list/criteria';
import type { Drawer } from '@/components/list/filters/types';
import { getParams } from '@/components/list/listRequest';
import type { IconName } from '@/components/ui/Icon';
import { ask } from '@/services/ask';
import { AppEvents } from '@/services/events';
import type { BillParams } from '@/services/billPages';
import { textOf } from '@/services/format';
import type { PageTaking } from '@/services/navigation';
import { recordsOf } from '@/services/rows';
import type { PageLayout } from '../engine/types';
import type { Boards } from './boards';

/** What the page of a customer or a supplier leads to. */
interface Entry {
  name: string;
  icon: IconName;
  page: PageTaking<Pick<BillParams, 'BillID'>>;
}

/** Documents of one type that belong to a party. */
export interface RelatedDocuments {
  /** The server's name for the list. */
  key: string;
  label: string;
  /** The server's number for the count. */
  id: number;
  page: PageTaking<BillParams>;
  /** Names the document's page, where the label doesn't. */
  title?: string;
  /** The list has one row for each line, which shows these fields. */
  lineFields?: CardLayout['fields'];
}

/** A chart of the statistics: what its answer calls it, and what a label and a figure are called here. */
export interface Series {
  field: string;
  title: string;
  label: string;
  value: string;
  /** A table under the chart lists the same. */
  listed?: true;
}

export interface PartyDefinition<Key extends string = string> {
  word: '客户' | '供应商';
  BillPage: 'CusList' | 'SupList';
  /** Folder of the server's handlers. */
  folder: 'cus' | 'sup';
  list: {
    drawerName: string;
    create: PageTaking<undefined>;
    page: PageTaking<BillParams>;
    /** Labelled lines of a card. */
    fields: CardLayout['fields'];
  };
  /** With their defaults, in the order in which they are sent. */
  criteria: Readonly<Record<Key, Criterion>>;
  drawer: Drawer<NoInfer<Key>>;
  layout: PageLayout;
  entries: readonly Entry[];
  /** Ends the names of the lists of its documents. */
  side: 'Cus' | 'Sup';
  documents: readonly RelatedDocuments[];
  complaints: {
    page: PageTaking<ComplaintParams | undefined>;
    /** Picks whom a complaint is about. */
    picker: 'companyname' | 'supname';
    save: FeedbackFormProps['save'];
  };
  series: readonly Series[];
  boards: Boards;
}

/** A complaint that is to be read; none opens the form for a new one. */
export type ComplaintParams = Pick<BillParams, 'BillID'>;

const flat: readonly number[] = Array<number>(12).fill(0);

/** Makes customers or suppliers of their definition. What both have in common, the pages beside this file show. */
export function defineParty<Key extends string>(definition: PartyDefinition<Key>) {
  const { folder } = definition;
  /** Knows the parties themselves. */
  const handler = `${folder}/${folder}.ashx`;

  /** Those that have been read, for when reading them anew fails. */
  const known = new Map<string, readonly number[]>();
  AppEvents.addListener('UserChanged', () => known.clear());

  /** Gives each row of a page the curve of its last twelve months; a flat one where the server has none. */
  async function withCurves(reply: { rows?: Row[]; total?: unknown }) {
    const rows = recordsOf(reply);
    if (!rows.length) return reply;
    const BillID = rows.map((row) => textOf(row.BillID)).join(',');
    const curves = await ask<Record<string, number[]>>(
      `${folder}/${folder}_data.ashx?action=Line_RMBAmount`,
      { query: { BillID } },
    ).catch(() => undefined);
    if (curves) rows.map((row) => textOf(row.BillID)).forEach((id) => known.set(id, curves[id] ?? flat));
    return {
      ...reply,
      rows: rows.map((row) => ({ ...row, datasets: known.get(textOf(row.BillID)) ?? flat })),
    };
  }

  return {
    ...definition,
    criteria: definition.criteria as Criteria,
    drawer: definition.drawer as Drawer,
    handler,
    neighbours: handler,
    withCurves,
    requests: {
      list: (criteria: Criteria, pageindex: number) =>
        ask<{ total: number; rows: Row[] }>(`${handler}?action=List`, {
          query: { pageindex },
          body: getParams(criteria),
        }),
      view: (id: BillParams['BillID']) => ask(`${handler}?action=View_Comm`, { query: { id } }),
    },
  };
}

export type Party = ReturnType<typeof defineParty>;

/** What a page that customers and suppliers share is given. */
export interface PartyProps {
  party: Party;
}
