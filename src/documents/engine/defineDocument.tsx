import { defineLayout } from '@/components/layout/layout';
import { lazyPage } from '@/components/lazyPage';
import { DocumentListPage, type DocumentListProps } from './DocumentListPage';
import { listRequests, viewRequest } from './requests';
import type { DocumentDefinition, ListDefinition } from './types';

const DocumentDetailPage = lazyPage(() => import('./DocumentDetailPage'));

/** Makes a list of its definition: requests, criteria and page. Its documents open on the page of another type. */
export function defineList<Key extends string>(definition: ListDefinition<Key>) {
  const requests = listRequests(definition.endpoint);
  return {
    requests,
    List: (props: DocumentListProps) => (
      <DocumentListPage definition={definition} requests={requests} {...props} />
    ),
  };
}

/** Makes a document type of its definition: its list, its layouts and the page of one document. */
export function defineDocument<Key extends string>(definition: DocumentDefinition<Key>) {
  const { requests, ...list } = defineList(definition);
  const layout = defineLayout(definition.layout);
  const view = viewRequest(definition.billPage);
  return {
    ...list,
    definition,
    requests: { ...requests, view },
    layout,
    Detail: () => <DocumentDetailPage definition={definition} layout={layout} view={view} />,
  };
}
