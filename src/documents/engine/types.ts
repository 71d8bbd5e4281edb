import type { BillTemplateProps } from '@/documents/page/BillTemplate';
import type { LayoutDefinition } from '@/components/layout/layout';
import type { TabName } from '@/documents/page/tabs';
import type { BillList } from '@/components/list/BillListRoot';
import type { Criteria, Criterion } from '@/components/list/criteria';
import type { Drawer } from '@/components/list/filters/types';
import type { PageKey } from '@/services/navigation';
import type { ListHandler } from './requests';

/** What is special about the list of a document type. */
export interface DocumentList extends BillList {
  /** Names of the list and of its drawer inside the page. */
  name: string;
  drawerName: string;
  /** The button for a new document, which no list has open yet: its form, if there is one. */
  create?: PageKey | true;
  /** The drawer can't be opened yet. */
  filterOpen?: false;
  /** Criteria that the page is opened with take the place of the defaults. */
  takesCriteria?: boolean;
}

export interface ListDefinition<Key extends string = string> {
  endpoint: ListHandler;
  list: DocumentList;
  criteria: {
    /** Label of the criteria store. */
    store: string;
    /** In the order in which they are sent. */
    defaults: Readonly<Record<Key, Criterion>>;
    /** Where a criterion starts otherwise until the first reset. */
    first?: Criteria;
  };
  /** A cell names one of the criteria. */
  drawer: Drawer<NoInfer<Key>>;
}

export interface DocumentDefinition<Key extends string = string> extends ListDefinition<Key> {
  /** The server's code of the type. */
  billPage: string;
  layout: LayoutDefinition;
  /** The tabs in the order in which they stand, and what else the type's page does otherwise. */
  detail: { tabs: TabName[] } & Partial<BillTemplateProps>;
}
