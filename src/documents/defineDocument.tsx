import { defineLayout } from '@/components/bill/layout';
import { defineCriteria } from '@/components/list/criteria';
import { DocumentListPage, type DocumentListProps } from './DocumentListPage';
import { documentRequests } from './requests';
import type { DocumentDefinition } from './types';

/** Makes a document type of its definition: requests, criteria and pages. */
export function defineDocument(definition: DocumentDefinition) {
  const { store: name, defaults, first } = definition.criteria;
  const store = defineCriteria(name, defaults, first);
  const requests = documentRequests(definition.endpoint, definition.billPage);
  return {
    definition,
    criteria: store,
    requests,
    layout: defineLayout(definition.layout),
    List: (props: DocumentListProps) => (
      <DocumentListPage definition={definition} store={store} requests={requests} {...props} />
    ),
  };
}
