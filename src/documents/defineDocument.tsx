/*
 * Builds the criteria store, the requests and the layout once for each definition, and closes the
 * two page components over them. The list and its drawer therefore work on one store, and both
 * pages on one set of requests.
 */
import { lazy } from 'react';
import { defineLayout } from '@/components/bill/layout';
import { defineCriteria } from '@/components/list/criteria';
import { DocumentListPage, type DocumentListProps } from './DocumentListPage';
import { documentRequests } from './requests';
import type { DocumentDefinition } from './types';

/**
 * Its code is loaded at the first rendering, which suspends until then.
 */
const DocumentDetailPage = lazy(() => import('./DocumentDetailPage'));

/** Makes a document type of its definition: requests, criteria, layouts and pages. */
export function defineDocument(definition: DocumentDefinition) {
  const { store: name, defaults, first } = definition.criteria;
  const store = defineCriteria(name, defaults, first);
  const requests = documentRequests(definition.endpoint, definition.billPage);
  const layout = defineLayout(definition.layout);
  return {
    definition,
    criteria: store,
    requests,
    layout,
    // Each call makes new component types, so calling this while rendering would remount the page
    // every time.
    List: (props: DocumentListProps) => (
      <DocumentListPage definition={definition} store={store} requests={requests} {...props} />
    ),
    Detail: () => <DocumentDetailPage definition={definition} layout={layout} requests={requests} />,
  };
}
