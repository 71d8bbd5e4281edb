import type { LabelledKey } from '@/components/list/cards/card';
import type { Criteria } from '@/components/list/criteria';
import type { Drawer } from '@/components/list/filters/types';
import type { LayoutDefinition } from '@/components/bill/layout';
import type { TabName } from '@/components/bill/tabs';
import type { ListFamily } from '@/services/endpoints';
import type { PageKey } from '@/services/navigation';
import type { Role } from '@/services/state/login';

/** What is special about the list of a document type. */
export interface DocumentList {
  /** Names of the list and of its drawer inside the page. */
  name: string;
  drawerName: string;
  /** Names a document's page, followed by "单" when opened by document and by "明细" when opened by line. */
  word: string;
  /** Page of one document. */
  detail: PageKey;
  /** The form for a new document, which no list opens yet. */
  create?: PageKey;
  /** Criteria that the page is opened with take the place of the defaults. */
  takesCriteria?: boolean;
  /** A totals bar for everybody, for nobody, or for all but these roles. */
  totals?: boolean | { except: Role[] };
  /** Fields of a line on the card by line. */
  lineKeys?: string[];
  /** Title, number and amount of the card by line. */
  lineTop?: string[];
  /** Labelled fields of the card by document. */
  cardLines?: LabelledKey[];
  /** Title, date and amount of the card by document. */
  cardTop?: string[];
}

export interface DocumentDefinition {
  /** The server's code of the type. */
  billPage: string;
  /** Its list handler among the endpoints. */
  endpoint: ListFamily;
  list: DocumentList;
  criteria: {
    /** Label of the criteria store. */
    store: string;
    /** In the order in which they are sent. */
    defaults: Criteria;
    /** Where a criterion starts otherwise until the first reset. */
    first?: Criteria;
  };
  drawer: Drawer;
  layout: LayoutDefinition;
  detail: {
    /** In the order in which they stand. */
    tabs: TabName[];
  };
}
