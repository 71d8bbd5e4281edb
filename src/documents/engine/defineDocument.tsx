import { defineLayout } from '@/components/layout/layout';
import { lazyPage } from '@/components/lazyPage';
import { defineCriteria } from '@/components/list/criteria';
import { DocumentListPage, type DocumentListProps } from './DocumentListPage';
import { listRequests, viewRequest } from './requests';
import type { DocumentDefinition, ListDefinition } from './types';

const DocumentDetailPage = lazyPage(() => import('./DocumentDetailPage'));

/** Makes a list of its definition: requests, criteria and page. Its documents open on the page of another type. */
export function defineList(definition: ListDefinition) {
  const { store: name, defaults, first } = definition.criteria;
  const store = defineCriteria(name, defaults, first);
  const requests = listRequests(definition.endpoint);
  return {
    criteria: store,
    requests,
    List: (props: DocumentListProps) => (
      <DocumentListPage definition={definition} store={store} requests={requests} {...props} />
    ),
  };
}

/** Makes a document type of its definition: its list, its layouts and the page of one document. */
export function defineDocument(definition: DocumentDefinition) {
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
