import type { ComponentType } from 'react';
import type { DslColumn, LayoutDefinition, Layout } from '@/components/layout/layout';
import type { BillList } from '@/components/list/BillListRoot';
import type { Criteria, Criterion } from '@/components/list/criteria';
import type { Drawer } from '@/components/list/filters/types';
import type { ListRequest } from '@/components/list/listRequest';
import type { BillPage } from '@/services/billPages';
import type { PageKey } from '@/services/navigation';
import type { TabName } from '../page/billTabs';
import type { BillQuery } from '../page/requests';
import type { ListHandler } from './requests';

export interface DocumentListProps {
  /** Without it there is neither a totals request nor a totals bar. */
  isNeedStatistics?: boolean;
  /** Where the list is a page of its own. */
  route?: { params?: Criteria };
}

/** What is special about the list of a document type. */
export interface DocumentList<Takes extends boolean = boolean> extends BillList {
  /** Names of the list and of its drawer inside the page. */
  name: string;
  drawerName: string;
  /** Has a button for a new document, which no list lets through yet. Names its form, if there is one. */
  create?: PageKey | true;
  /** The drawer can't be opened yet. */
  filterOpen?: false;
  /** Criteria that the page is opened with take the place of the defaults. The catalogue names such types. */
  takesCriteria?: Takes;
}

export interface ListDefinition<Key extends string = string, Takes extends boolean = boolean> {
  handler: ListHandler;
  list: DocumentList<Takes>;
  /** With their defaults, in the order in which they are sent. */
  criteria: Readonly<Record<Key, Criterion>>;
  /** A cell names one of the criteria. */
  drawer: Drawer<NoInfer<Key>>;
}

/** A document type. Everything that is special about it stands here. */
export interface DocumentDefinition<
  Key extends string = string,
  Takes extends boolean = boolean,
> extends ListDefinition<Key, Takes> {
  BillPage: BillPage;
  /** Its own layout, or that of the type whose arrangement it shares. */
  layout: LayoutDefinition | Layout;
  /** In the order in which they stand. */
  tabs: TabName[];
  /** The lines end with their sum. */
  summed?: true;
  /** Asks where the goods go, for a type whose address the server keeps apart from the document. */
  shipTo?: (bill: BillQuery) => Promise<string | null>;
  /** Asks for one document, where it isn't the common handler that has it. */
  view?: (id: string | number) => Promise<unknown>;
}

/** The fields and columns of a page. The user arranges the fields where there is a key to keep them under. */
export type PageLayout = Pick<Layout, 'HeadDSLView' | 'TableDsl'> &
  Partial<Pick<Layout, 'HEADDSLVIEW'>> & {
    /** The same for everybody: nobody arranges them. */
    fixedColumns?: boolean;
    /** Keep the server's columns, for when they can't be read. */
    saveDSLTable?: (columns: DslColumn[]) => void;
    getDSLTable?: () => Promise<DslColumn[] | null>;
  };

/** What is made of a definition, as other pages use it. */
export interface DocumentType<Takes extends boolean = boolean> extends Pick<
  DocumentDefinition<string, Takes>,
  'BillPage' | 'list' | 'tabs' | 'summed' | 'shipTo'
> {
  criteria: Criteria;
  layout: Layout;
  requests: Record<'list' | 'lines' | 'totals', ListRequest> & {
    view: NonNullable<DocumentDefinition['view']>;
  };
  /** The page with its list, and that of one document. */
  List: ComponentType<DocumentListProps>;
  Detail: ComponentType;
}
