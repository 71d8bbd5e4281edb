/*
 * Turns definitions into page components with their requests, and gives each page an `ahead`
 * function that can start its requests from the route alone, before the page is rendered.
 * `defineDocument` builds on `defineList` and adds the view request, the layout and the detail
 * page. The requests started ahead and those handed to the pages are the same objects.
 */
import { GetCell } from '@/components/layout/columnRequests';
import { defineLayout, type Layout } from '@/components/layout/layout';
import type { PageScreen } from '@/components/lazyPage';
import { firstCriteria, knownParams, savedUnder } from '@/components/list/listRequest';
import type { BillParams } from '@/services/billPages';
import { withHeadStart } from '@/services/headStart';
import { mayView } from '@/services/mayView';
import { DocumentPage } from '../page';
import { DocumentListPage } from './DocumentListPage';
import { listRequests, viewRequest } from './requests';
import type { DocumentDefinition, DocumentListProps, DocumentType, ListDefinition } from './types';

/** Makes a list of its definition. Its documents open on the page of another type. */
export function defineList<Key extends string, Takes extends boolean = boolean>(
  definition: ListDefinition<Key, Takes>,
) {
  const { handler, list, criteria, drawer } = definition;
  const requests = listRequests(handler);
  const List: PageScreen<DocumentListProps> = (props) => (
    <DocumentListPage definition={definition} requests={requests} {...props} />
  );
  List.ahead = ({ route }) => {
    const given = list.takesCriteria ? route?.params : undefined;
    // Toggles that have to be read first delay the page itself as much.
    const params = knownParams(firstCriteria(criteria, given), savedUnder(drawer, given));
    // Nothing is sent while the parameters aren't known yet. A list that has only lines asks for
    // these instead of the documents.
    if (params) void requests[list.only === 'lines' ? 'lines' : 'list'].ahead(params, 1);
  };
  return { ...definition, requests, List };
}

/**
 * Tells a finished layout, which is used as it is, from a description that `defineLayout` still
 * has to turn into one.
 */
const isMade = (layout: DocumentDefinition['layout']): layout is Layout => 'HeadDSLView' in layout;

/** Makes a document type of its definition: its list, its requests, its layouts and the page of one document. */
export function defineDocument<Key extends string, Takes extends boolean = boolean>(
  definition: DocumentDefinition<Key, Takes>,
): DocumentType<Takes> {
  // `layout` and `view` are taken out here, so `defineList` gets neither. A definition without a
  // `view` of its own gets the request made from its `BillPage`.
  const { layout, view: request = viewRequest(definition.BillPage), ...own } = definition;
  const view = withHeadStart(request);
  const { requests, ...list } = defineList(own);
  // `type` is declared further down. That works because this function first runs when the page is
  // rendered, after `defineDocument` has returned.
  const Detail: PageScreen<{ route?: { params?: Partial<BillParams> } }> = () => <DocumentPage type={type} />;
  Detail.ahead = ({ route }) => {
    const id = route?.params?.BillID;
    if (!id) return;
    const admitted = mayView.ahead(own.BillPage, id);
    void GetCell.ahead(own.BillPage);
    // The pending admission goes along with the identifier, so this doesn't wait for it here.
    view.aheadOnce(admitted, id);
  };
  const type: DocumentType<Takes> = {
    ...own,
    ...list,
    requests: { ...requests, view },
    layout: isMade(layout) ? layout : defineLayout(layout),
    Detail,
  };
  return type;
}
