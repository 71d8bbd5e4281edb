import type { BillTemplateProps } from '@/documents/page/BillTemplate';
import type { LayoutDefinition } from '@/components/layout/layout';
import type { TabName } from '@/documents/page/tabs';
import type { LabelledKey } from '@/components/list/cards/card';
import type { Criteria } from '@/components/list/criteria';
import type { Drawer } from '@/components/list/filters/types';
import type { PageKey } from '@/services/navigation';
import type { LineGroup } from '@/services/rows';
import type { Role } from '@/services/state/login';
import type { ListHandler } from './requests';

/** What is special about the list of a document type. */
export interface DocumentList {
  /** Names of the list and of its drawer inside the page. */
  name: string;
  drawerName: string;
  /** Names a document's page, followed by "单" when opened by document and by "明细" when opened by line. */
  word: string;
  /** The name by document, where it isn't made so. */
  docTitle?: string;
  /** Page of one document. */
  detail: PageKey;
  /** The button for a new document, which no list has open yet: its form, if there is one. */
  create?: PageKey | true;
  /** The drawer can't be opened yet. */
  filterOpen?: false;
  /** Criteria that the page is opened with take the place of the defaults. */
  takesCriteria?: boolean;
  /** A totals bar for everybody, for nobody, or for all but these roles. */
  totals?: boolean | { except: Role[] };
  /** The server has no list by line. */
  documentsOnly?: boolean;
  /** Fields of a line on the card by line. */
  lineKeys?: string[];
  /** Title, number and amount of the card by line. */
  lineTop?: string[];
  /** Changes the cards by line before they are shown. */
  adjustGroups?: (groups: LineGroup[]) => void;
  /** Labelled fields of the card by document. */
  cardLines?: LabelledKey[];
  /** Title, date and amount of the card by document. */
  cardTop?: string[];
}

export interface ListDefinition {
  endpoint: ListHandler;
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
}

export interface DocumentDefinition extends ListDefinition {
  /** The server's code of the type. */
  billPage: string;
  layout: LayoutDefinition;
  /** The tabs in the order in which they stand, and what else the type's page does otherwise. */
  detail: { tabs: TabName[] } & Partial<BillTemplateProps>;
}
