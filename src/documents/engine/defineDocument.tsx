import { GetCell } from '@/components/layout/columnRequests';
import { defineLayout, type Layout } from '@/components/layout/layout';
import type { Criteria } from '@/components/list/criteria';
import type { Page } from '@/components/lazyPage';
import { diffStorageParams, firstCriteria, knownParams } from '@/components/list/listRequest';
import type { BillParams } from '@/services/billPages';
import { withHeadStart } from '@/services/headStart';
import { mayView } from '@/services/mayView';
import { DocumentPage } from '../page';
import { DocumentListPage } from './DocumentListPage';
import { listRequests, viewRequest } from './requests';
import type { DocumentDefinition, DocumentListProps, DocumentType, ListDefinition } from './types';

/** Makes a list of its definition. Its documents open on the page of another type. */
export function defineList<Key extends string>(definition: ListDefinition<Key>) {
  const { handler, list, criteria, drawer } = definition;
  const requests = listRequests(handler);
  const List: Page<DocumentListProps> = (props) => (
    <DocumentListPage definition={definition} requests={requests} {...props} />
  );
  List.ahead = ({ route }) => {
    const given = list.takesCriteria ? route?.params : undefined;
    const start = [firstCriteria(criteria, given), drawer.sqliteName] as const;
    const ask = (params: Criteria) =>
      void requests[list.only === 'lines' ? 'lines' : 'list'].ahead(params, 1);
    const params = knownParams(...start);
    if (params) ask(params);
    else diffStorageParams(...start).then(ask);
  };
  return { ...definition, requests, List };
}

const isMade = (layout: DocumentDefinition['layout']): layout is Layout => 'HeadDSLView' in layout;

/** Makes a document type of its definition: its list, its requests, its layouts and the page of one document. */
export function defineDocument<Key extends string>(definition: DocumentDefinition<Key>): DocumentType {
  const { layout, view: request = viewRequest(definition.BillPage), ...own } = definition;
  const view = withHeadStart(request);
  const { requests, ...list } = defineList(own);
  const Detail: Page<{ route?: { params?: Partial<BillParams> } }> = () => <DocumentPage type={type} />;
  Detail.ahead = ({ route }) => {
    const id = route?.params?.BillID;
    if (!id) return;
    const admitted = mayView.ahead(own.BillPage, id);
    void GetCell.ahead(own.BillPage);
    view.aheadOnce(admitted, id);
  };
  const type: DocumentType = {
    ...own,
    ...list,
    requests: { ...requests, view },
    layout: isMade(layout) ? layout : defineLayout(layout),
    Detail,
  };
  return type;
}
