import { defineLayout, type Layout } from '@/components/layout/layout';
import { lazyPage } from '@/components/lazyPage';
import { DocumentListPage } from './DocumentListPage';
import { listRequests, viewRequest } from './requests';
import type { DocumentDefinition, DocumentListProps, DocumentType, ListDefinition } from './types';

const BillTemplate = lazyPage(async () => ({ default: (await import('../page/BillTemplate')).BillTemplate }));

/** Makes a list of its definition. Its documents open on the page of another type. */
export function defineList<Key extends string>(definition: ListDefinition<Key>) {
  const requests = listRequests(definition.handler);
  return {
    ...definition,
    requests,
    List: (props: DocumentListProps) => (
      <DocumentListPage definition={definition} requests={requests} {...props} />
    ),
  };
}

const isMade = (layout: DocumentDefinition['layout']): layout is Layout => 'HeadDSLView' in layout;

/** Makes a document type of its definition: its list, its requests, its layouts and the page of one document. */
export function defineDocument<Key extends string>(definition: DocumentDefinition<Key>): DocumentType {
  const { layout, view = viewRequest(definition.BillPage), ...own } = definition;
  const { requests, ...list } = defineList(own);
  const type: DocumentType = {
    ...own,
    ...list,
    requests: { ...requests, view },
    layout: isMade(layout) ? layout : defineLayout(layout),
    Detail: () => <BillTemplate type={type} />,
  };
  return type;
}
